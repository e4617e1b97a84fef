/*
 * Asks the Nosto data source for recommendations and hands the products' ids to the shop's custom
 * product scroller, which draws them.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { useDataSourceV2 } from '@plovista/core/dataSources/queries';
import type { ScrollerAttributes } from '@plovista/shopify/blocks/products/ProductScroller';
import { ShopifyCustomProductScroller } from '@plovista/shopify/blocks/products/productScrollers';
import type { Recommendations } from './NostoDataSource';

/** What the service recommends to this shopper. */
export function NostoProductRecommenation(block: BlockViewProps<ScrollerAttributes>) {
  const [, { item }] = useDataSourceV2<Recommendations>({
    dataSource: { source: 'nosto', methodName: 'getRecommenations' },
  });
  // Every step may be missing, as it is before an answer arrives; only the first slot is used.
  const [slot] = item?.session?.pages?.forFrontPage ?? [];
  const ids = (slot?.primary ?? []).map(({ productId }) => `gid://shopify/Product/${productId}`);
  // Leaves out the title as well, instead of heading an empty row.
  if (ids.length === 0) return null;
  // After the spread, so these win over the block's own `ids` and style.
  const attributes = { ...block.attributes, ids, childContainerStyle: { paddingBottom: 12 } };
  return <ShopifyCustomProductScroller {...block} attributes={attributes} />;
}
