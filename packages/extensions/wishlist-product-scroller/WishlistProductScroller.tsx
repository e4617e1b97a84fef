import type { BlockViewProps } from '@plovista/app/types';
import { useFilter } from '@plovista/core/hooks/drawing';
import type { UnknownRecord } from '@plovista/core/types';
import { useWishlistProductIds } from '@plovista/shopify/data/wishlist/wishlistStore';
import { BagStrip, stripOfCards } from '../BagStrip';

/** The products come with the data source of the card, which is repeated over them. */
const cardOf = (ids: string[]): UnknownRecord => ({
  isInsideCartPage: true,
  horizontal: true,
  __plovistaFlatListProps: { contentContainerStyle: stripOfCards },
  dataSource: {
    source: 'shopify',
    attributes: {
      methodName: 'products',
      params: { ids, productsLimit: 10 },
      mapping: { items: 'data.data.products.edges' },
    },
    repeatable: 'Yes',
    repeatItem: 'DataSource',
  },
  plovistaAction: { action: 'OPEN_PRODUCT_DETAIL', params: { pageData: '{{ blockItem }}' } },
});

/** What the shopper has saved, beside what is in the bag. */
export function WishlistProductScroller({
  innerBlocks,
  BlockItem,
  BlocksView,
  currentAction,
  onAction,
}: BlockViewProps) {
  const { productIds } = useWishlistProductIds();
  const attributes = useFilter('shopify-product-scroller-attributes', cardOf(productIds.slice(0, 10)));
  if (productIds.length === 0) return null;
  return (
    <BagStrip extension="wishlist-product-scroller" title="From your Wishlist">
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
    </BagStrip>
  );
}
