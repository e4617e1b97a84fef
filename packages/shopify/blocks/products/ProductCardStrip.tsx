import type { BlockViewProps } from '@plovista/app/types';
import { useFilter } from '@plovista/core/hooks/drawing';
import type { UnknownRecord } from '@plovista/core/types';
import { shopifySource } from '../../data/requests/shopifySource';

interface ProductCardStripProps extends Omit<BlockViewProps, 'attributes'> {
  ids: string[];
  /** More of the cards' own. */
  attributes: UnknownRecord;
}

/** The first ten of some products, side by side. They come with the card's data source, which is repeated over them. */
export function ProductCardStrip({
  ids,
  attributes: own,
  innerBlocks,
  BlockItem,
  BlocksView,
  currentAction,
  onAction,
}: ProductCardStripProps) {
  const attributes = useFilter('shopify-product-scroller-attributes', {
    horizontal: true,
    dataSource: shopifySource('products', 'data.data.products.edges', {
      attributes: { params: { ids, productsLimit: 10 } },
    }),
    plovistaAction: { action: 'OPEN_PRODUCT_DETAIL', params: { pageData: '{{ blockItem }}' } },
    ...own,
  });
  return (
    <BlockItem
      block={{
        name: 'plovista/product-grid-item',
        clientId: 'product-list',
        isValid: true,
        innerBlocks,
        attributes,
      }}
      BlocksView={BlocksView}
      currentAction={currentAction}
      onAction={onAction}
    />
  );
}
