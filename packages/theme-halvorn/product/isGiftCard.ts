import { readProduct } from '@plovista/shopify/data/catalogue/productRecord';

/** Whether a page is about a gift card, by the data that its blocks are given. */
export const isGiftCard = (blockData: unknown): boolean =>
  readProduct(blockData)?.node?.productType === 'Gift Card';
