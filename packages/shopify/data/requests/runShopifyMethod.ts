import { runDataSource } from '@plovista/core/dataSources/runDataSource';
import type { StorefrontResponse } from '../client/response';

/** Runs a method of the data source "shopify" and gives the data of its answer. A failed request fails here too. */
export async function runShopifyMethod<Data>(
  methodName: string,
  params?: unknown,
): Promise<Data | null | undefined> {
  const dataSource = { source: 'shopify', attributes: {} };
  const [response] = await runDataSource({ dataSource }, { methodName, params });
  return (response as StorefrontResponse<Data> | undefined)?.data?.data;
}
