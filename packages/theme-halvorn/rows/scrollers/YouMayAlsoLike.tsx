/*
 * Asks for recommendations by the id of the page's product and shows them in a ProductRow.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { readProduct } from '@plovista/shopify/data/catalogue/productRecord';
import { ProductRow } from './ProductRow';

/** What the shop recommends with the product of the page. */
export function YouMayAlsoLike({ blockData, onAction, BlockItemRender }: BlockViewProps) {
  const id = readProduct(blockData)?.node.id;
  // Without a product there is nothing to recommend from, so the title is left out along with the
  // strip.
  if (!id) return null;
  return (
    <ProductRow
      productRecommendationId={id}
      title="You May Also Like"
      face="medium"
      name="hvn-you-may-also-like-product-scroller"
      surface="you-may-also-like-product-scroller"
      onAction={onAction}
      BlockItemRender={BlockItemRender}
    />
  );
}
