/*
 * Runs the list hooks against canned answers and looks at both the results and the requests that
 * were made. The answers stand in for the shop's methods, and the calls are collected in one array
 * that the tests read.
 */
import { renderHookOnPage } from '@plovista/app/testing/onPage';
import { act, waitFor } from '@testing-library/react-native';
import { answerMethods } from '../../testing/answerMethods';
import { usePage } from './usePage';
import { useProductList } from './useProductList';

/**
 * Two pages: the first has a next one, since 1 < 2, and the second has none.
 */
const stock = [['a', 'b'], ['c']];
const asked = answerMethods({
  products({ page = 1 }) {
    const edges = (stock[page - 1] ?? []).map((id) => ({ node: { id } }));
    return { data: { data: { products: { edges, pageInfo: { hasNextPage: page < stock.length } } } } };
  },
  productFiltersNext: () => ({
    data: { data: { collection: { products: { filters: [{ id: 'tag', values: [] }] } } } },
  }),
  // The label shows whether the search reached the request for the sort orders.
  productSort: ({ params }) => [{ label: params.search ? 'Featured' : 'Default' }],
  page: ({ params }) => ({
    data: { data: { page: params.handle === 'about' ? { title: 'About us' } : null } },
  }),
});

beforeEach(() => {
  // Emptied in place, because the answering side keeps adding to this same array.
  asked.length = 0;
});

it('shows what the page was opened for, to the last page', async () => {
  const filters = { tag: { linen: { id: 'linen' } } };
  // The hook gets no query of its own here; the search comes from the action that opened the page.
  const opened = { currentAction: { params: { searchQuery: 'shirt' } } };
  const { result } = renderHookOnPage(() => useProductList({ filters, sort: ' ', limit: 2 }), {
    pageState: opened,
  });
  await waitFor(() => expect(result.current.products.items).toHaveLength(2));
  await act(async () => void (await result.current.products.fetchNextPage()));

  expect(result.current.products.items?.map(({ node }) => node.id)).toEqual(['a', 'b', 'c']);
  expect(result.current.products.hasNextPage).toBe(false);
  expect(result.current.filters.items).toEqual([{ id: 'tag', values: [] }]);
  expect(result.current.sort.items).toEqual([{ label: 'Featured' }]);

  const filterParams = { filter: filters, sort: ' ', searchQuery: 'shirt' };
  const products = asked.filter(({ method }) => method === 'products');
  // The array must match in length too, so exactly two product requests were made, both with the
  // filters.
  expect(products).toMatchObject([
    { params: { searchQuery: 'shirt', productsLimit: 2 }, filterParams },
    { page: 2, filterParams },
  ]);
});

it('has the orders alone on a page that was opened for no list', async () => {
  const { result } = renderHookOnPage(() => useProductList());
  await waitFor(() => expect(result.current.sort.items).toEqual([{ label: 'Default' }]));
  expect(result.current).toMatchObject({
    products: { items: undefined, isLoading: false },
    filters: { items: [] },
  });
  // Without a query there is no product request to build, and no filters are asked for.
  expect(asked.map(({ method }) => method)).toEqual(['productSort']);
});

it('reads a page of texts, and has nothing of one that is not there', async () => {
  const { result, rerender } = renderHookOnPage((pageHandle: string) => usePage({ pageHandle }), {
    initialProps: 'about',
  });
  await waitFor(() => expect(result.current.title).toBe('About us'));
  rerender('gone');
  // Waiting for the second request makes sure that "gone" was asked for. toEqual passes over keys
  // that are undefined, so an empty object means that no field has a value.
  await waitFor(() => expect(asked).toHaveLength(2));
  expect(result.current).toEqual({});
});
