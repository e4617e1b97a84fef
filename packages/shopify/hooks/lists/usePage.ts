import { useDataSourceV2 } from '@plovista/core/dataSources/queries';
import { valueAt } from '@plovista/core/dataSources/values';
import type { Page } from '@shopify/hydrogen-react/storefront-api-types';

type ContentPage = Pick<Page, 'id' | 'handle' | 'title' | 'body' | 'bodySummary' | 'onlineStoreUrl'>;

/** A page of texts from the shop's web site, such as "About us". Everything is absent until it has come. */
export function usePage({
  pageHandle,
}: {
  pageHandle?: string;
}): Partial<ContentPage> & { pageData?: ContentPage } {
  const [, { item }] = useDataSourceV2<ContentPage | null>({
    dataSource: {
      source: 'shopify',
      methodName: 'page',
      params: { handle: pageHandle },
      dataExtractor: (response) => valueAt(response, 'data.data.page'),
    },
    enabled: Boolean(pageHandle),
  });
  const pageData = item ?? undefined;
  const { id, handle, title, body, bodySummary, onlineStoreUrl } = pageData ?? {};
  return { id, handle, title, body, bodySummary, onlineStoreUrl, pageData };
}
