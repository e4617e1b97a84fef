/*
 * Turns the collections in the page state into an endless query that brings one collection a page.
 * A chosen collection goes along as a filter and cuts the query down to a single page.
 */
import { useInfiniteDataSource } from '@plovista/core/dataSources/queries';
import { valueAt } from '@plovista/core/dataSources/values';
import { usePageState } from '@plovista/core/state/pageState';
import type { BannerCollection } from './bannerList';

const productsCount = 8;

/** The collections of the page's promotion with their first products, one a page; only the chosen one if there is one. */
export function useBannerCollections() {
  const listed = usePageState((state) => state.collectionList) ?? [];
  const selected = usePageState((state) => state.selectedCollectionItem);
  // Counts pages as well as collections, because `limit` is 1.
  const total = selected?.id ? 1 : listed.length;
  const [query, { list }] = useInfiniteDataSource<BannerCollection>({
    dataSource: {
      source: 'shopify',
      methodName: 'collectionsWithProducts',
      params: { collections: listed.map(({ id }) => ({ id, productsCount })), limit: 1 },
      // The answer is an object with one key per collection, so its values are the rows.
      dataExtractor: (page) => Object.values(valueAt(page, 'data.data') ?? {}),
    },
    enabled: listed.length > 0,
    filterParams: { selectedCollectionId: selected?.id },
    // With four collections there is more after pages 1 to 3 and nothing after the fourth.
    pageInfoExtractor: (_, pageCount = 0) => ({ hasNextPage: pageCount < total }),
  });
  return { ...query, collections: list };
}
