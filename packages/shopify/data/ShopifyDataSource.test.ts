/*
 * Checks the Shopify client from the page's data source down to the HTTP request. Most tests
 * replace the storefront with a fake that records each query and its variables, then compare what
 * was sent or what came back. Others replace `http.post` or `fetch` to see how failures and
 * silence are passed on. Stored country, registered filters and the environment are shared by the
 * whole file, so the tests reset them or depend on their order.
 */
import { dataSourceHandler, runDataSource } from '@plovista/core/dataSources/runDataSource';
import { addFilter } from '@plovista/core/hooks/bus';
import { onEvent } from '@plovista/core/hooks/events';
import { appStorageApi, appStorageRestored } from '@plovista/core/state/appStorage';
import { HttpError, http } from '@plovista/platform/http';
import { shop } from '@plovista/platform/shop';
import { fakeStorefront } from '../testing/fakeStorefront';
import { mutation, query } from './client/operation';
import { getShopifyConfig } from './client/StorefrontClient';
import { variable } from './fields/fieldTree';
import { registerShopifyDataSource, ShopifyDataSource } from './ShopifyDataSource';

const config = { baseUrl: 'https://store.example', accessToken: 'f'.repeat(32) };

beforeAll(async () => {
  // Storage has to be restored before a test sets a country in it.
  await appStorageRestored;
  registerShopifyDataSource();
});

afterEach(() => {
  jest.restoreAllMocks();
  // Back to no country, as other tests compare variables that must not contain one.
  appStorageApi().setState({ country: null });
});

it('answers a page’s data source by the name of its method', async () => {
  const requests = fakeStorefront(() => ({ data: { product: { title: 'Linen shirt' } } }));
  // The path looks under `node` although the API answers under `product`, so the client has to
  // rename it. The outer `data` is the response body, the inner one the GraphQL result.
  const dataSource = { source: 'shopify', attributes: { mapping: { items: 'data.data.node.title' } } };
  const run = (params: object) => runDataSource({ dataSource }, { methodName: 'product', params });

  // With both given, the id wins and the handle is not sent.
  expect((await run({ productId: 'gid://shopify/Product/1', productHandle: 'x' }))[0]).toBe('Linen shirt');
  // An empty id counts as none, so the handle is used.
  await run({ productId: '', productHandle: 'linen' });
  expect(requests.map(({ variables }) => variables)).toEqual([
    { id: 'gid://shopify/Product/1' },
    { handle: 'linen' },
  ]);
});

it('keeps what a value holds out of the query', async () => {
  const requests = fakeStorefront(() => ({ data: { product: null } }));
  const client = new ShopifyDataSource(config);
  // Quotes and braces like these would end the argument and begin a new query if they were pasted
  // into the text.
  const handle = '"}) { id } } query { shop { name } } #';
  await client.product({ productHandle: handle });
  await client.product({ productHandle: 'linen' });
  // The same text for two different handles proves that the value travels in the variables alone.
  expect(requests[0]?.query).toBe(requests[1]?.query);
  expect(requests[0]?.variables).toEqual({ handle });
});

it('asks queries in the shopper’s country, never mutations', async () => {
  appStorageApi().setState({ country: 'SA' });
  const requests = fakeStorefront(() => ({ data: { product: null } }));
  const client = new ShopifyDataSource(config);
  await client.product({ productId: '1' });
  const fields = {
    cartNoteUpdate: {
      __args: { cartId: variable('ID!', '1'), note: variable('String!', '') },
      cart: { id: true },
    },
  };
  await client.gqlQuery(mutation({ name: 'cartNoteUpdate', fields }));
  expect(requests[0]?.query).toContain('@inContext(country: $country)');
  expect(requests[0]?.variables.country).toBe('SA');
  expect(requests[1]?.query).not.toContain('country');
});

it('transforms, reports a deprecation without its variables, then filters', async () => {
  const steps: unknown[] = [];
  fakeStorefront(() => ({ data: { customer: { id: '1' } } }), {
    headers: { 'x-shopify-api-deprecated-reason': 'old' },
  });
  onEvent('analytics-system-event', (name, params) => void steps.push([name, params]));
  // Waits before it records its step. The step is in the list at the end only if `gqlQuery` awaits
  // the filter's promise.
  addFilter('shopify-response-data', 'test', async (pending, { method }) => {
    const response = await pending;
    await new Promise((resolve) => setTimeout(resolve, 10));
    steps.push(['filter', method, response.data.data]);
    return { ...response, filtered: true };
  });
  const body = query({
    fields: { customer: { __args: { customerAccessToken: variable('String!', 'secret') }, id: true } },
  });
  const answer = await new ShopifyDataSource(config).gqlQuery(body, {
    method: 'customer',
    // Replaces the inner data but keeps the rest of the response, which is why the status is still
    // 200 below.
    transformFn: (response) => ({ ...response, data: { data: { transformed: true } } }),
  });
  expect(answer).toMatchObject({ status: 200, filtered: true });
  // The reported query contains no access token, since that is a variable. The filter comes last
  // and sees the data already transformed.
  expect(steps).toEqual([
    ['shopify_api_deprecated', undefined],
    ['shopify_api_deprecated_with_query', { query: body.query }],
    ['filter', 'customer', { transformed: true }],
  ]);
});

it('hands on what the API reports, and fails for an error status', async () => {
  const errors = [{ message: 'Throttled' }];
  fakeStorefront(() => ({ errors }));
  const client = new ShopifyDataSource(config);
  const body = query({ fields: { shop: { name: true } } });
  // GraphQL errors come inside a successful response, so the promise resolves and the caller has
  // to look at `errors`.
  await expect(client.gqlQuery(body)).resolves.toMatchObject({ data: { errors } });
  jest.spyOn(http, 'post').mockRejectedValue(new HttpError('Request failed with status code 401'));
  await expect(client.gqlQuery(body)).rejects.toThrow('401');
});

it('gives up a request that nobody answers', async () => {
  jest.useFakeTimers();
  // A request that never settles by itself and rejects once its signal is aborted, so the client
  // must pass a signal and abort it.
  jest.spyOn(globalThis, 'fetch').mockImplementation(
    (_url, options) =>
      new Promise((_resolve, reject) => {
        options?.signal?.addEventListener('abort', () => reject(new Error('Aborted')));
      }),
  );
  // The expectation is attached before the clock moves, so the rejection finds a handler when it
  // comes. The message must be the client's own, not the "Aborted" of the fake.
  const answer = expect(new ShopifyDataSource(config).shopDetails()).rejects.toThrow('No answer');
  await jest.advanceTimersByTimeAsync(60_000);
  await answer;
  jest.useRealTimers();
});

it('asks the configured store, or the backend that stands in for every service', () => {
  expect(new ShopifyDataSource(config).apiURL).toBe('https://store.example/api/2025-01/graphql.json');
  // The same object, not a copy: creating a client also sets the configuration that
  // `getShopifyConfig` returns.
  expect(getShopifyConfig()).toBe(config);
  // The source registered before the tests keeps the shop's own configuration, whatever clients
  // were created since.
  const own = dataSourceHandler({ sourceId: 'shopify' })?.config;
  expect(own).toEqual({ baseUrl: 'https://halvorn-demo.example', accessToken: shop.storefrontToken });

  // Takes the place of the configured address and adds `/shopify` to the path; its closing slash
  // must not be doubled.
  process.env.EXPO_PUBLIC_BACKEND_URL = 'http://localhost:4100/';
  expect(new ShopifyDataSource(config).apiURL).toBe('http://localhost:4100/shopify/api/2025-01/graphql.json');
  // The variable belongs to the whole process and would also win over the store's address expected
  // below.
  delete process.env.EXPO_PUBLIC_BACKEND_URL;

  // Comes last because the filter changes the version in addresses built after it. The empty
  // configuration falls back to the shop's own address.
  addFilter('plovista-shopify-api-version', 'test', () => '2024-04');
  expect(new ShopifyDataSource({}).apiURL).toBe('https://halvorn-demo.example/api/2024-04/graphql.json');
});
