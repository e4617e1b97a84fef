import { appStorageApi, appStorageRestored } from '@plovista/core/state/appStorage';
import { saveCart } from '@plovista/shopify/data/cart/stored/storedCart';
import type { ShopifyCart } from '@plovista/shopify/data/client/documents/types';
import { saveCartIdToCustomer } from './bagSync';
import { type Meeting, settleBag } from './settleBag';

jest.mock('./settleBag', () => ({ settleBag: jest.fn() }));

afterEach(() => jest.useRealTimers());

test.each<[string, () => Promise<Meeting>]>([
  ['is never found in the customer’s record', async () => 'alone'],
  ['can never be saved', () => Promise.reject(new Error('The shop is closed'))],
])('a bag that %s is not compared for ever', async (_, outcome) => {
  jest.spyOn(console, 'error').mockImplementation();
  await appStorageRestored;
  appStorageApi().setState({ user: { id: '1' } });
  saveCart({ id: 'bag', lines: { nodes: [] } } as unknown as ShopifyCart);
  jest.useFakeTimers();
  const settle = jest.mocked(settleBag).mockReset().mockImplementation(outcome);
  await saveCartIdToCustomer();
  await jest.advanceTimersByTimeAsync(3_600_000);
  expect(settle).toHaveBeenCalledTimes(4);
});
