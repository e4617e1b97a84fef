import { analytics } from '@plovista/core/analytics/analytics';
import { valueAt } from '@plovista/core/dataSources/values';
import type { UnknownRecord } from '@plovista/core/types';
import { multipleProductParams } from '@plovista/shopify/data/analytics/productParams';
import type { ProductEdge } from '@plovista/shopify/data/catalogue/productRecord';
import { shopifyIdHelper } from '@plovista/shopify/data/format/shopifyId';

interface ListRequest extends UnknownRecord {
  headless?: unknown;
  surface?: unknown;
  search?: unknown;
}

interface ListedCollection {
  id?: string;
  handle?: string;
  title?: string;
}

/** What shows a few products beside something else is no list that a shopper views. */
const sideSurfaces: unknown[] = ['product-scroller', 'product-detail-swipe-nav'];

/** Reports the first page of a list of products. The answer stays as it is; search services may still be at work on it. */
export async function trackProductListView<Answer>(
  response: Answer | Promise<Answer>,
  params: ListRequest = {},
  { page = 1 }: { page?: unknown } = {},
): Promise<Answer> {
  const answer = await response;
  if (params.headless === true || page !== 1 || sideSurfaces.includes(params.surface)) return answer;
  try {
    const products = valueAt(answer, 'data.data.products.edges') as ProductEdge[] | undefined;
    if (!products) return answer;
    const collection = valueAt(answer, 'data.data.collection') as ListedCollection | null | undefined;
    const list = {
      item_list_name: collection?.title,
      item_list_id: shopifyIdHelper(collection?.id, true) || collection?.handle,
      item_list_handle: collection?.handle,
    };
    const data = valueAt(answer, 'data.data');
    analytics.track('view_item_list', multipleProductParams(products, list), {
      data,
      query: params.search,
      extraParams: params,
    });
  } catch (error) {
    console.log('analytics error ', error);
  }
  return answer;
}
