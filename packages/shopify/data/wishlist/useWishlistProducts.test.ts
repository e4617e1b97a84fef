/*
 * Checks which products the hook shows while the wishlist changes faster than the shop answers.
 * Requests stay open until the test answers or fails them, so answers can be made to arrive in the
 * wrong order. `requests` is never emptied, and its indexes count from the start.
 */
import { act, renderHook } from '@testing-library/react-native';
import { runShopifyMethod } from '../requests/runShopifyMethod';
import { useWishlistProducts } from './useWishlistProducts';
import { useWishlistStore } from './wishlistStore';

jest.mock('../requests/runShopifyMethod');

/** Each request waits until the test answers it. */
const requests: { ids: string[]; answer(): void; fail(): void }[] = [];
jest.mocked(runShopifyMethod).mockImplementation(
  (_method, params) =>
    new Promise((resolve, reject) => {
      const { ids } = params as { ids: string[] };
      // A product that the shop no longer has comes as an edge with a null node.
      const edges = ids.map((id) => ({ node: id === 'gone' ? null : { id } }));
      requests.push({
        ids,
        answer: () => resolve({ products: { edges } } as never),
        fail: () => reject(new Error('offline')),
      });
    }),
);

const wishlist = useWishlistStore.getState();

it('shows the saved products, and only those', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  await useWishlistStore.restored;
  const { result } = renderHook(useWishlistProducts);
  const shown = () => result.current.products.map(({ id }) => id);
  // An empty wishlist asks for nothing, and `isLoading` stays true since no products have come
  // yet.
  expect(result.current).toEqual({ products: [], productIds: [], isLoading: true });
  expect(requests).toEqual([]);

  await act(async () => wishlist.replaceWishlist('default', ['a', 'gone']));
  await act(async () => wishlist.replaceWishlist('default', ['b', 'gone']));
  await act(async () => requests[1]?.answer());
  // The older answer comes last and is dropped, because the change of ids has already ended its
  // effect.
  await act(async () => requests[0]?.answer());
  expect(requests.map(({ ids }) => ids)).toEqual([
    ['a', 'gone'],
    ['b', 'gone'],
  ]);
  expect(shown()).toEqual(['b']);
  expect(result.current.isLoading).toBe(false);

  await act(async () => wishlist.addToWishlist('default', 'c'));
  await act(async () => requests[2]?.fail());
  // The failed load leaves the earlier products in place, and 'c' has none to show.
  expect(shown()).toEqual(['b']);

  await act(async () => wishlist.clearWishlist());
  expect(shown()).toEqual([]);
  expect(requests).toHaveLength(3);
});
