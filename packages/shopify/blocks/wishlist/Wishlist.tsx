/*
 * Shows the saved products by handing a data source to a product grid item block, which it renders
 * through `BlockItem`. The ids come from the wishlist store, so saving or removing a product
 * renders this again with a new source. Filters let plug-ins change the number of columns and the
 * block that draws a product.
 */
import { useMissedTaps } from '@plovista/app/navigation/SecondTapShield';
import type { BlockViewProps } from '@plovista/app/types';
import { useFilter } from '@plovista/core/hooks/drawing';
import type { DataSourceRecord } from '@plovista/core/types';
import { shopifySource } from '../../data/requests/shopifySource';
import { useWishlistProductIds } from '../../data/wishlist/wishlistStore';
import { innerAttributes } from '../products/innerAttributes';
import { useListItem } from '../products/useListItem';

/**
 * Describes the request without sending it; the second argument is the path to the rows in the
 * response.
 */
const savedProducts = (ids: string[]) =>
  shopifySource('products', 'data.data.products.edges', {
    attributes: { params: { surface: 'wishlist', ids } },
  });

interface WishlistAttributes {
  /** Takes the place of the saved products. */
  customDataSource?: DataSourceRecord;
}

/**
 * Merges into the core's `Filters`, which gives the two `useFilter` calls below their names and
 * value types.
 */
declare module '@plovista/core/hooks/points' {
  interface Filters {
    'wishlist-product-column-number': (count: number) => number;
    'wishlist-product-grid-item-name': (blockName: string) => string;
  }
}

/** The products that the shopper has saved. */
export function Wishlist({
  attributes,
  innerBlocks,
  BlockItem,
  BlocksView,
  currentAction,
  onAction,
}: BlockViewProps<WishlistAttributes>) {
  const { productIds } = useWishlistProductIds();
  useMissedTaps(productIds.length);
  const defaults = {
    ...useListItem(),
    contextValues: true,
    isWishlist: true,
    surface: 'wishlist',
    referrer: { name: 'wishlist', type: 'product-list', title: 'Wishlist' },
    hasPages: false,
    numColumnsDefault: useFilter('wishlist-product-column-number', 2),
  };
  // Spread after `attributes` below, so this choice replaces any `dataSource` that the page itself
  // has set.
  const dataSource = attributes.customDataSource || savedProducts(productIds);
  return (
    <BlockItem
      block={{
        name: useFilter('wishlist-product-grid-item-name', 'plovista/product-grid-item'),
        clientId: 'product-list',
        isValid: true,
        innerBlocks,
        attributes: innerAttributes(defaults, { ...attributes, dataSource }),
      }}
      BlocksView={BlocksView}
      currentAction={currentAction}
      onAction={onAction}
    />
  );
}
