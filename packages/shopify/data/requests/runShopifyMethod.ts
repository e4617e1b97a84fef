import { runDataSource } from '@plovista/core/dataSources/runDataSource';
import { getAppState } from '@plovista/core/state/appState';
import type { StorefrontResponse } from '../client/response';

/** Runs a method of the data source "shopify". A request without an answer fails here too. */
export async function askShop<Data>(methodName: string, params?: unknown): Promise<StorefrontResponse<Data>> {
  const appId = getAppState('appId') as string | undefined;
  const dataSource = { source: 'shopify', attributes: {} };
  const [response] = await runDataSource({ dataSource, appId }, { methodName, params });
  return response as StorefrontResponse<Data>;
}

/** The same for callers who need nothing but the data of the answer. */
export async function runShopifyMethod<Data>(
  methodName: string,
  params?: unknown,
): Promise<Data | null | undefined> {
  const response: StorefrontResponse<Data> | undefined = await askShop(methodName, params);
  return response?.data?.data;
}
