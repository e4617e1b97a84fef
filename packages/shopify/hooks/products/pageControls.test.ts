import { renderHookOnPage } from '@plovista/app/testing/onPage';
import { addFilter, defaultHooks } from '@plovista/core/hooks/bus';
import { appStorageApi } from '@plovista/core/state/appStorage';
import { storeAnyway } from '@plovista/core/testing/storeAnyway';
import type { ActionRecord } from '@plovista/core/types';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { configureShop } from '../../testing/configureShop';
import { useProductCartQuantity } from './useProductCartQuantity';
import { useProductQuantity } from './useProductQuantity';
import { useProductWishList } from './useProductWishList';
import { useSizeChart } from './useSizeChart';

test('a product that stands in the bag twice shows its first line', () => {
  const line = (id: string, quantity: number) => ({ quantity, merchandise: { id, product: { id: 'p' } } });
  const nodes = [line('s', 2), line('m', 3)];
  storeAnyway({ shopifyCart: { lines: { nodes } } });
  const find = (query: Parameters<typeof useProductCartQuantity>[0]) =>
    renderHook(() => useProductCartQuantity(query)).result.current;
  expect(find({ productId: 'p' })).toEqual([2, nodes[0]]);
  expect(find({ variantId: 'm', productId: 'p' })).toEqual([3, nodes[1]]);
  expect(find({ variantId: 'l', productId: 'p' })).toEqual([0, undefined]);
  expect(find({})).toEqual([0, undefined]);
});

test('the heart saves and lets go, and sends guests to log in where the shop asks for it', async () => {
  const dispatched: ActionRecord[] = [];
  const onAction = async (action: ActionRecord) => void dispatched.push(action);
  const blockData = { node: { id: 'p' } };
  const { result } = renderHook(() => useProductWishList({ onAction, blockData }));
  const toggle = () => act(() => result.current.toggleWishList());
  const params = { item: blockData, id: 'p' };

  await toggle();
  await act(async () => result.current.addProductsToWishlist({ productIds: ['p', 'q'] }));
  expect(result.current.isSaved).toBe(true);
  await toggle();
  expect(dispatched.splice(0)).toEqual([
    { action: 'ADD_WISHLIST', params },
    { action: 'REMOVE_WISHLIST', params },
  ]);

  configureShop({ enable_wishlist_force_login: true });
  await toggle();
  expect(dispatched.splice(0)).toEqual([
    { action: 'SHOW_MESSAGE', params: { title: 'Please login to use Wishlist' } },
    { action: 'OPEN_LOGIN_PAGE' },
  ]);
  appStorageApi().setState({ user: { accessToken: 'token' } });
  await toggle();
  expect(dispatched).toEqual([{ action: 'REMOVE_WISHLIST', params }]);
});

test('a quantity stays within its limits', async () => {
  const { result } = renderHookOnPage(() => useProductQuantity({ maxQuantity: 4 }));
  const set = async (quantity: unknown) => {
    await act(async () => result.current.setProductQuantity(quantity));
    return result.current.productQuantity;
  };
  expect(result.current.productQuantity).toBe(1);
  const tried = [];
  for (const quantity of [3, 0, 5, '2', Number.NaN, 4]) tried.push(await set(quantity));
  expect(tried).toEqual([3, 3, 3, 3, 3, 4]);
});

test('a size chart is asked for once', async () => {
  const ask = jest.fn(async (_url, { product }) => `https://charts.example/${product}`);
  addFilter('custom-size-chart-url', 'test', ask);
  const { result, rerender } = renderHook((product: string) => useSizeChart({ product }), {
    initialProps: 'polo',
  });
  expect(result.current.sizeChartUrl).toBe('');
  await waitFor(() => expect(result.current.sizeChartUrl).toBe('https://charts.example/polo'));
  rerender('tie');
  expect(ask).toHaveBeenCalledTimes(1);
  defaultHooks.removeFilter('custom-size-chart-url', 'test');
});
