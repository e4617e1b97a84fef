import { analytics } from '@plovista/core/analytics/analytics';
import { getProjectId } from '@plovista/core/config/project';
import { applyFilters } from '@plovista/core/hooks/bus';
import type { AsyncFilter } from '@plovista/core/hooks/points';
import { readOnce } from '@plovista/core/services/sharedReads';
import { appStorageApi } from '@plovista/core/state/appStorage';
import type { UnknownRecord } from '@plovista/core/types';
import { serviceUrl } from '@plovista/platform/endpoints';
import { type HttpResponse, http } from '@plovista/platform/http';
import { checkLogin } from './endedLogin';
import type { GraphQLBody } from './operation';
import { expectResult, type GraphQLResult, type StorefrontResponse } from './response';
import { apiUrl, isQuery, type ShopifyConfig, storefrontHeaders, storeUrl } from './storefrontAccess';

let lastConfig: ShopifyConfig = {};

/** The configuration of the client that was built last; an empty record before the first. */
export const getShopifyConfig = (): ShopifyConfig => lastConfig;

export interface RequestOptions<Data> {
  /** Changes the answer before any filter sees it. */
  transformFn?(
    response: StorefrontResponse<Data>,
  ): StorefrontResponse<object> | Promise<StorefrontResponse<object>>;
  /** The answer is the same for every shopper, so that the parts of a screen can share it. */
  isShared?: boolean;
  /** Milliseconds within which the answer to a change has to begin that may be made twice. */
  patience?: number;
  /** Tell the response filter what was asked. */
  method?: string;
  params?: UnknownRecord;
}

type ResponseFilter = AsyncFilter<
  StorefrontResponse<object>,
  [request: { method?: string; params?: UnknownRecord }]
>;

declare module '@plovista/core/hooks/points' {
  interface Filters {
    'plovista-shopify-api-version': (version: string) => string;
    /** Every answer of the shop, with what was asked. */
    'shopify-response-data': ResponseFilter;
    /** The same for the platform's commerce service. */
    'shopify-microservice-response-data': ResponseFilter;
  }
}

/** Sends the requests of one data-source call. Errors that the API reports come back in the answer, unmapped. */
export class StorefrontClient {
  readonly baseUrl: string;
  readonly apiVersion: string;
  readonly apiURL: string;
  /** The country in whose terms queries ask for prices and availability, when the shopper has one. */
  readonly country?: string;

  constructor(readonly config: ShopifyConfig) {
    lastConfig = config;
    this.baseUrl = storeUrl(config);
    const { country } = appStorageApi().getState();
    this.country = typeof country === 'string' && country ? country : undefined;
    this.apiVersion = applyFilters('plovista-shopify-api-version', '2025-01');
    this.apiURL = apiUrl(config, this.apiVersion);
  }

  /** A busy shop answers so, with a good status. Errors beside data are the caller's business. */
  failureIn(answer: unknown): Error | undefined {
    const { data, errors } = (answer as Partial<StorefrontResponse> | undefined)?.data ?? {};
    return errors?.length && !data ? new Error(errors[0]?.message) : undefined;
  }

  async analyticsTrack(name: string, params?: UnknownRecord, context?: UnknownRecord): Promise<void> {
    analytics.track(name, params, context);
  }

  /**
   * Sends what `query` or `mutation` has built, or a document of the caller's own. Fails when the customer whom it asks
   * about is not logged in any more.
   */
  async gqlQuery<Data extends object = UnknownRecord>(
    { query, variables }: GraphQLBody,
    options: RequestOptions<Data> = {},
  ): Promise<StorefrontResponse<Data>> {
    const headers = storefrontHeaders(this.config);
    const body = { query, variables };
    const answer = await send<Data>(this.apiURL, body, headers, options);
    const failure = await checkLogin(body, answer.data);
    if (failure) throw failure;
    const response = await transform(answer, options);
    if (answer.headers['x-shopify-api-deprecated-reason']) {
      analytics.trackSystemEvents('shopify_api_deprecated');
      // The variables stay here: they hold passwords and tokens.
      analytics.trackSystemEvents('shopify_api_deprecated_with_query', { query });
    }
    return filter('shopify-response-data', response, options);
  }

  /** The same for the platform's commerce service, which keeps reviews and customer notes. */
  async microserviceGqlQuery<Data extends object = UnknownRecord>(
    { query, variables }: GraphQLBody,
    options: RequestOptions<Data> = {},
  ): Promise<StorefrontResponse<Data>> {
    const headers = { ...storefrontHeaders(this.config), 'x-plovista-project-id': getProjectId() };
    const answer = await send<Data>(`${serviceUrl('commerce')}/v1`, { query, variables }, headers, options);
    return filter('shopify-microservice-response-data', await transform(answer, options), options);
  }
}

function send<Data>(
  url: string,
  body: GraphQLBody,
  headers: Record<string, string>,
  { isShared, patience }: RequestOptions<Data>,
): Promise<HttpResponse<GraphQLResult<Data>>> {
  const options = { headers, patience, isRead: isQuery(body.query) };
  const read = async () => expectResult(await http.post<GraphQLResult<Data>>(url, body, options));
  if (!isShared) return read();
  const key = url + JSON.stringify([body, headers]);
  return readOnce({ key, read, isGood: ({ data }) => Boolean(data.data) && !data.errors });
}

async function transform<Data>(
  response: StorefrontResponse<Data>,
  { transformFn }: RequestOptions<Data>,
): Promise<StorefrontResponse<Data>> {
  if (typeof transformFn !== 'function') return response;
  return (await transformFn(response)) as StorefrontResponse<Data>;
}

async function filter<Data extends object>(
  hook: 'shopify-response-data' | 'shopify-microservice-response-data',
  response: StorefrontResponse<Data>,
  { method, params }: RequestOptions<Data>,
): Promise<StorefrontResponse<Data>> {
  return (await applyFilters(hook, response, { method, params })) as StorefrontResponse<Data>;
}
