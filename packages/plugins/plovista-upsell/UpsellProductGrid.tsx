import type { BlockViewProps } from '@plovista/app/types';
import { pageProducts, ShopifyProductList } from '@plovista/shopify/blocks/products/ShopifyProductList';

const inBag = {
  isInsideCartPage: true,
  cartActionParams: { fromCart: true },
  customDataSource: pageProducts,
};

/** The products that the page was opened for, each with the way into the bag. */
export const UpsellProductGrid = (block: BlockViewProps) => (
  <ShopifyProductList {...block} attributes={{ ...inBag, ...block.attributes }} />
);
