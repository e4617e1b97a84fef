import type { BlockTable } from '@plovista/core/types';
import { AccessTokenChecker } from './AccessTokenChecker';
import { LanguageChooser } from './LanguageChooser';
import { LayoutBlock } from './LayoutBlock';
import { PageNotFound } from './PageNotFound';
import { ShopifyWebView } from './ShopifyWebView';
import { VideoFullScreen } from './VideoFullScreen';

/** Small blocks that the shop's default pages are made of. */
export const utilityBlocks: BlockTable = {
  'plovista/LanguageChooser': () => LanguageChooser,
  'plovista/layout': () => LayoutBlock,
  'plovista/shopify-access-token-checker': () => AccessTokenChecker,
  'plovista/shopify-webview': () => ShopifyWebView,
  'shopify/page-not-found': () => PageNotFound,
  'shopify/video-full-screen': () => VideoFullScreen,
};
