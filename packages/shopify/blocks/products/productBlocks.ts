import type { BlockTable } from '@plovista/core/types';
import { ProductDescriptionV2, ProductDescriptionWrapper } from './loadedDescription';
import { ProductOptionsBlock } from './ProductOptionsBlock';
import { ProductRecommendation } from './ProductRecommendation';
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
export const productBlocks: BlockTable = {
  'plovista/ShopifyVariationListner': () => ShopifyVariationListner,
  'plovista/productscroller': () => ShopifyCustomProductScroller,
  'plovista/shopify-prebuild-product-scroller': () => ShopifyProductScroller,
  'plovista/shopify-product-customize-buttons': () => ShopifyProductCustomizeButtons,
  'plovista/shopify-product-data': () => ShopifyProductData,
  'plovista/shopify-product-description': () => ShopifyProductDescription,
  'plovista/shopify-product-list': () => ShopifyProductList,
  'plovista/shopify-product-list-slot': () => ShopifyProductListSlot,
  'plovista/shopify-product-pbp-buttons': () => ShopifyProductPDPButtons,
  'plovista/shopify-related-product-scroller': () => ShopifyRelatedProductScroller,
  'plovista/shopify-variation-listner': () => ShopifyVariationListner,
  'shopify/product-description-v2': () => ProductDescriptionV2,
  'shopify/product-description-wrapper': () => ProductDescriptionWrapper,
  'shopify/product-options': () => ProductOptionsBlock,
  'shopify/product-recommendation': () => ProductRecommendation,
};
