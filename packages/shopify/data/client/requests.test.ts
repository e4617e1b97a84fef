import { queryClient } from '@plovista/core/services/queryClient';
import { appStorageApi, appStorageRestored } from '@plovista/core/state/appStorage';
import { http } from '@plovista/platform/http';
import { QueryClientProvider } from '@tanstack/react-query';
import { renderHook, waitFor } from '@testing-library/react-native';
import { createElement, type PropsWithChildren } from 'react';
import { fakeStorefront } from '../../testing/fakeStorefront';
import { registerShopifyDataSource, ShopifyDataSource } from '../ShopifyDataSource';
import { useCountryListQuery, useGetCurrentUserQuery } from './documents/accessors';
import { CartLinesRemoveDocument, CurrentCartDocument } from './documents/cartDocuments';
import { runTanstackQuery, runTanstackQueryMutation, shopifyGqlRequestFetcher } from './requests';
import { StorefrontClient } from './StorefrontClient';

const id = 'gid://shopify/Cart/1';
const key = ['CurrentCart', { id }];

beforeAll(() => appStorageRestored);

afterEach(() => {
  queryClient.clear();
  jest.restoreAllMocks();
  appStorageApi().setState({ language: null });
});

it('fails before the source "shopify" is known, and sends nothing', async () => {
  const requests = fakeStorefront();
  await expect(runTanstackQuery(CurrentCartDocument, { id }, key)).rejects.toThrow('not configured');
  expect(requests).toEqual([]);
});

describe('with a store', () => {
  beforeAll(registerShopifyDataSource);

  it('asks the store in the language of the moment the request was built', async () => {
    const requests = fakeStorefront();
    const inEnglish = shopifyGqlRequestFetcher(CurrentCartDocument, { id });
    appStorageApi().setState({ language: 'ar' });
    await inEnglish();
    await shopifyGqlRequestFetcher(CurrentCartDocument, { id })();
    // No header can hold this, and nothing would be sent.
    appStorageApi().setState({ language: 'ar\nX: y' });
    await shopifyGqlRequestFetcher(CurrentCartDocument, { id })();

    expect(requests.map(({ headers }) => headers['Accept-Language'])).toEqual(['en', 'ar', 'en']);
    expect(requests[0]?.url).toBe('https://halvorn-demo.example/api/2025-01/graphql.json');
    expect(requests[0]?.headers['x-shopify-storefront-access-token']).toMatch(/^[0-9a-f]{32}$/);
  });

  it('leaves variables without a value to the document’s defaults', async () => {
    const requests = fakeStorefront();
    await runTanstackQuery(CurrentCartDocument, { id, collectionsFirst: null, other: undefined }, key);
    expect(requests[0]?.variables).toEqual({ id });
  });

  it('drops data that comes beside errors, and keeps a null', async () => {
    fakeStorefront(() => ({ data: { cart: {} }, errors: [{ message: 'Throttled' }, { message: 'Other' }] }));
    await expect(runTanstackQuery(CurrentCartDocument, { id }, key)).rejects.toThrow('Throttled');
    fakeStorefront(() => ({ data: null }));
    await expect(runTanstackQuery(CurrentCartDocument, { id }, key)).resolves.toBeNull();
    for (const nothing of ['', { message: 'Busy' }]) {
      fakeStorefront(() => nothing as never);
      await expect(runTanstackQuery(CurrentCartDocument, { id }, key)).rejects.toThrow('no answer');
      await expect(new ShopifyDataSource({}).shopDetails()).rejects.toThrow('no answer');
    }
  });

  it('shares a request that is under way, and sends every later one', async () => {
    const requests = fakeStorefront(() => ({ data: { cart: { id } } }));
    const ask = () => runTanstackQuery(CurrentCartDocument, { id }, key);
    await Promise.all([ask(), ask()]);
    expect(requests).toHaveLength(1);
    await ask();
    expect(requests).toHaveLength(2);
    expect(queryClient.getQueryData(key)).toEqual({ cart: { id } });
  });

  it('sends every mutation once, and fails with the API’s message for a missing variable', async () => {
    const requests = fakeStorefront(() => ({ data: { cartLinesRemove: { cart: null, userErrors: [] } } }));
    const send = (variables: object) =>
      runTanstackQueryMutation(CartLinesRemoveDocument, variables, ['cartLinesRemove']);
    await Promise.all([send({ cartId: id, lineIds: ['1'] }), send({ cartId: id, lineIds: ['1'] })]);
    expect(requests).toHaveLength(2);
    await expect(send({ cartId: id })).rejects.toThrow('lineIds');
    expect(requests).toHaveLength(3);
  });

  it.each([
    ['query CurrentShop { shop { name } }', true],
    ['{ shop { name } }', true],
    ['mutation Leave { cartNoteUpdate { cart { id } } }', false],
    ['fragment Named on Shop { name } mutation Leave { cartNoteUpdate { cart { id } } }', false],
  ])('gives up soon, and repeats, only what changes nothing: %s', async (query, isRead) => {
    const post = jest.spyOn(http, 'post').mockResolvedValue({ status: 200, headers: {}, data: { data: {} } });
    await runTanstackQueryMutation(query, {}, ['any']);
    await new StorefrontClient({}).gqlQuery({ query });
    for (const [, , options] of post.mock.calls)
      expect(options).toMatchObject({ isRead, patience: undefined });
    expect(post).toHaveBeenCalledTimes(2);
  });

  it('gives screens a query under the name of its operation', async () => {
    const country = { isoCode: 'IN', name: 'India' };
    fakeStorefront(() => ({ data: { localization: { country } } }));
    const wrapper = ({ children }: PropsWithChildren) =>
      createElement(QueryClientProvider, { client: queryClient }, children);
    const { result } = renderHook(() => useCountryListQuery(), { wrapper });

    await waitFor(() => expect(result.current.data?.localization.country).toEqual(country));
    expect(queryClient.getQueryData(['CountryList'])).toBeDefined();
    const variables = { customerAccessToken: 't', identifiers: [] };
    expect(useGetCurrentUserQuery.getKey(variables)).toEqual(['GetCurrentUser', variables]);
  });
});
