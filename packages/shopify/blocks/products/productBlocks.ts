import type { BlockView } from '@plovista/core/types';
import { ProductOptionsBlock } from './ProductOptionsBlock';
import { ShopifyProductCustomizeButtons, ShopifyProductPDPButtons } from './productButtons';
import { ShopifyProductData, ShopifyProductListSlot } from './productParts';
import {
  ShopifyCustomProductScroller,
  ShopifyProductScroller,
  ShopifyRelatedProductScroller,
} from './productScrollers';
import { ShopifyProductDescription } from './ShopifyProductDescription';
import { ShopifyProductList } from './ShopifyProductList';
import { ShopifyVariationListner } from './ShopifyVariationListner';

/** Products in lists and strips, and the parts of a product's page. */
export const productBlocks: Record<string, BlockView> = {
  'plovista/ShopifyVariationListner': ShopifyVariationListner,
  'plovista/productscroller': ShopifyCustomProductScroller,
  'plovista/shopify-prebuild-product-scroller': ShopifyProductScroller,
  'plovista/shopify-product-customize-buttons': ShopifyProductCustomizeButtons,
  'plovista/shopify-product-data': ShopifyProductData,
  'plovista/shopify-product-description': ShopifyProductDescription,
  'plovista/shopify-product-list': ShopifyProductList,
  'plovista/shopify-product-list-slot': ShopifyProductListSlot,
  'plovista/shopify-product-pbp-buttons': ShopifyProductPDPButtons,
  'plovista/shopify-related-product-scroller': ShopifyRelatedProductScroller,
  'plovista/shopify-variation-listner': ShopifyVariationListner,
  'shopify/product-options': ProductOptionsBlock,
};
