import type { SwipePage } from '@plovista/app/swipe/SwipeNavigationScreen';
import { analytics } from '@plovista/core/analytics/analytics';
import {
  firstVariant,
  type OrEdge,
  singleProductContext,
  singleProductParams,
  type TrackedProduct,
} from '@plovista/shopify/data/analytics/productParams';
import { fetchFirstPicture } from './fetchFirstPicture';
import { getInitialItem, openingParams } from './openingParams';
import { ProductSwipeInitialItem } from './ProductSwipeInitialItem';
import { ProductSwipeItem } from './ProductSwipeItem';

/** Leads through the products of a list, each on its whole page. */
export const ProductNavigatorPage = {
  getInitialItem,
  getInitialItemIndex: ({ route }) => openingParams(route)?.initialItemIndex ?? 0,
  renderInitialItem: ProductSwipeInitialItem,
  renderItem: ({ item }: { item: unknown }) => <ProductSwipeItem product={item} />,
  getDataSourceConfig: (route) => openingParams(route)?.listDataSource,
  prepareItem: fetchFirstPicture,
  getFilterParams: (route) => openingParams(route)?.filterParams ?? {},
  onItemChange({ currentItem, direction, index }) {
    if (!currentItem) return;
    const product: OrEdge<TrackedProduct> = currentItem;
    analytics.track(
      'product_swiped',
      singleProductParams(product, firstVariant(product)),
      singleProductContext(product, undefined, { pageId: '', direction, index }),
    );
  },
} satisfies SwipePage & Record<string, unknown>;
