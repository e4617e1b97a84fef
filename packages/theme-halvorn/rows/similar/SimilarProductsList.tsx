/*
 * Lists the products of the collection named in the action that opened the page, and reports them
 * under a fixed referrer.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { valueAt } from '@plovista/core/dataSources/values';
import { ProductList } from '@plovista/shopify/blocks/products/ProductList';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';

/** The products of the collection that the page was opened for. */
export function SimilarProductsList({ currentAction, onAction, BlockItemRender }: BlockViewProps) {
  // The path follows the shape of a collection field, whose reference holds the id. A value that
  // isn't a string becomes undefined.
  const id = valueAt(currentAction, 'params.collection.reference.id');
  return (
    <ProductList
      collectionQuery={{ id: typeof id === 'string' ? id : undefined }}
      surface="product-scroller"
      referrer={{
        name: 'hvn-similiar-product-scroller',
        type: 'product-scroller',
        title: 'Similar Products',
      }}
      flashListProps={{ contentContainerStyle: { paddingBottom: HvnStyleTokens.spacing.md } }}
      onAction={onAction}
      BlockItemRender={BlockItemRender}
    />
  );
}
