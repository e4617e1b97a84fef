import { dataSourceHandler } from '@plovista/core/dataSources/runDataSource';
import { queryClient } from '@plovista/core/services/queryClient';
import type { UnknownRecord } from '@plovista/core/types';
import { http } from '@plovista/platform/http';
import type { QueryKey } from '@tanstack/react-query';
import { checkLogin } from './endedLogin';
import { expectResult, type GraphQLResult } from './response';
import { apiUrl, isQuery, storefrontHeaders } from './storefrontAccess';

const apiVersion = '2025-01';

/** Variables without a value are not sent, so that the document's defaults apply to them. */
const withValues = (variables: object = {}): UnknownRecord =>
  Object.fromEntries(Object.entries(variables).filter(([, value]) => value !== undefined && value !== null));

/**
 * Builds one request for a fixed document. Store and language are those of this moment, not of the one when it is
 * sent.
 */
export function shopifyGqlRequestFetcher<Data = UnknownRecord>(
  document: string,
  variables?: object,
  patience?: number,
): () => Promise<Data | null> {
  const config = dataSourceHandler({ sourceId: 'shopify' })?.config;
  if (!config) throw new Error('The data source "shopify" is not configured');
  const url = apiUrl(config, apiVersion);
  const options = { headers: storefrontHeaders(config), patience, isRead: isQuery(document) };
  const body = { query: document, variables: withValues(variables) };

  return async () => {
    const response = await http.post<GraphQLResult<Data>>(url, body, options);
    const { data: answer } = expectResult(response);
    if (answer.errors) throw new Error(answer.errors[0]?.message);
    // Whoever asks by this way takes an answer without the customer for the end of the login, and not for a failure.
    await checkLogin(body, answer);
    return answer.data ?? null;
  };
}

/** Sends a query and leaves its answer in the query cache. Calls for a key that is under way share its request. */
export async function runTanstackQuery<Data = UnknownRecord>(
  document: string,
  variables: object | undefined,
  key: QueryKey,
  patience?: number,
): Promise<Data | null> {
  const queryFn = shopifyGqlRequestFetcher<Data>(document, variables, patience);
  return queryClient.fetchQuery({ queryKey: key, queryFn });
}

/** Sends a mutation once. The query cache knows it while it runs. */
export async function runTanstackQueryMutation<Data = UnknownRecord>(
  document: string,
  variables: object | undefined,
  key: QueryKey,
  patience?: number,
): Promise<Data | null> {
  const mutationFn = shopifyGqlRequestFetcher<Data>(document, variables, patience);
  return queryClient
    .getMutationCache()
    .build(queryClient, { mutationKey: key, mutationFn, gcTime: 0 })
    .execute(undefined);
}
