/*
 * Points the shop's product grid at this plugin's data source, whose getAllProducts reads the
 * saved ids from the phone itself and uses only the key.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { Wishlist as ProductGrid } from '@plovista/shopify/blocks/wishlist/Wishlist';
import { useWishlistProductIds } from '@plovista/shopify/data/wishlist/wishlistStore';

/** The products on this phone's list. */
export function Wishlist(props: BlockViewProps) {
  const { productIds } = useWishlistProductIds();
  const customDataSource = {
    source: 'plovista-shopify-wishlist',
    repeatable: 'Yes',
    repeatItem: 'DataSource',
    attributes: {
      methodName: 'getAllProducts',
      mapping: { items: 'data.data.products.edges' },
      // The grid asks again whenever its parameters change.
      params: { key: 'default', productIds },
    },
  };
  // Attributes of the block come last, so a page can bring another data source.
  return <ProductGrid {...props} attributes={{ customDataSource, ...props.attributes }} />;
}
