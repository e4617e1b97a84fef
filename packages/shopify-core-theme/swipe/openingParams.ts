import type { SwipeRoute } from '@plovista/app/swipe/SwipeNavigationScreen';
import type { DataSourceRecord, UnknownRecord } from '@plovista/core/types';
import type { ProductEdge, ProductRecord } from '@plovista/shopify/data/catalogue/productRecord';

/** What the action that opens the swipe page says. Each product's page gets all of it too. */
export interface OpeningParams extends UnknownRecord {
  /** Shows at once, without a request. */
  initialItem?: ProductEdge | ProductRecord;
  /** Its place in the list. */
  initialItemIndex?: number;
  /** What to load where the product is not at hand. */
  initialItemQuery?: { productId?: string; productHandle?: string };
  listDataSource?: DataSourceRecord;
  filterParams?: UnknownRecord;
}

export const openingParams = (route?: SwipeRoute): OpeningParams | undefined => route?.params?.action?.params;

/** Nothing when the product must be loaded. An action that says nothing at all leads to the page of no product. */
export function getInitialItem({ route }: { route: SwipeRoute }): unknown {
  const params = openingParams(route);
  return params ? params.initialItem : {};
}
