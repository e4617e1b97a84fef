import type { BlockTable } from '@plovista/core/types';
import { ProductVariation } from './options/ProductVariation';
import { ProductButtons } from './ProductButtons';
import { ProductData } from './ProductData';
import { ProductImageSwiper } from './pictures/ProductImageSwiper';
import { ZoomableImage } from './zoom/ZoomableImage';

/** The parts of a product's page. */
export const productBlocks: BlockTable = {
  'plovista/shopify-product-image': () => ProductImageSwiper,
  'plovista/product-image': () => ProductImageSwiper,
  'plovista/product-data': () => ProductData,
  'plovista/shopify-product-variation': () => ProductVariation,
  'plovista/buttons': () => ProductButtons,
  'shopify/zoomable-image': () => ZoomableImage,
};
