/*
 * Checks the delivery lookup against the real app storage, first without a checker and then with
 * one whose answers the tests hold back. Each question is recorded in `asked` and its resolver in
 * `waiting`, under the same index, so a test can answer out of order or let a question fail.
 */
import { addFilter } from '@plovista/core/hooks/bus';
import { appStorageApi, appStorageRestored } from '@plovista/core/state/appStorage';
import { act, renderHook } from '@testing-library/react-native';
import { useDeliveryInfoByPincode } from './useDeliveryInfoByPincode';

jest.spyOn(console, 'error').mockImplementation();

const product = { id: 'p1' };
const stored = () => appStorageApi().getState().delivery_pincode;
const open = (pincode?: string) => renderHook(() => useDeliveryInfoByPincode({ pincode, product })).result;

// Returned so that Jest waits for it before the first test touches the storage.
beforeAll(() => appStorageRestored);

// Runs before the checker below is registered, because a `beforeAll` inside a `describe` waits for
// that block's own tests.
it('remembers what the shopper looked up, even when nobody knows about deliveries', async () => {
  const delivery = open();
  expect(delivery.current).toMatchObject({ pincode: '', deliveryInfos: [], isLoading: false });
  await act(() => delivery.current.fetchDeliveryInfo('400001'));
  expect(stored()).toBe('400001');
  expect(delivery.current).toMatchObject({ pincode: '400001', deliveryInfos: [], isLoading: false });
});

describe('with a checker', () => {
  const asked: string[] = [];
  let waiting: ((failure?: Error) => void)[] = [];
  // Settles the question with that index; the async `act` also lets the state changes that follow
  // it finish.
  const answer = (index: number, failure?: Error) => act(async () => waiting[index]?.(failure));

  beforeAll(() => {
    const checker = (pincode: string) =>
      new Promise<unknown[]>((resolve, reject) => {
        asked.push(pincode);
        waiting.push((failure) => (failure ? reject(failure) : resolve([`by Monday at ${pincode}`])));
      });
    addFilter('delivery-info-checker-function', 'test', () => checker);
    addFilter('delivery-info-checker-response', 'test', async (infos, { pincode, product }) => [
      ...(await infos),
      `${product?.id} at ${pincode}`,
    ]);
  });

  beforeEach(() => {
    // Emptied in place because it is a constant that the checker's closure keeps pushing to.
    asked.length = 0;
    waiting = [];
    // The storage outlives a test, so a code saved by an earlier one would start a lookup of its
    // own here.
    appStorageApi().setState({ delivery_pincode: undefined });
  });

  it('looks up what is known when the screen opens, and shows the answer to the last question', async () => {
    appStorageApi().setState({ delivery_pincode: '400001' });
    const delivery = open();
    // `void` keeps `act` from waiting for a lookup that ends only when the test answers it.
    act(() => void delivery.current.fetchDeliveryInfo('560001'));
    expect(asked).toEqual(['400001', '560001']);
    await answer(1);
    expect(stored()).toBe('560001');
    // The oldest question is answered last, and its answer must not replace the one for 560001.
    await answer(0);
    const infos = ['by Monday at 560001', 'p1 at 560001'];
    expect(delivery.current).toMatchObject({ deliveryInfos: infos, pincode: '560001' });
    // The screen follows the stored one, and asks again.
    expect(asked).toEqual(['400001', '560001', '560001']);
    // A failed lookup ends the loading but leaves the earlier answer on the screen.
    await answer(2, new Error('offline'));
    expect(delivery.current).toMatchObject({ deliveryInfos: infos, isLoading: false });
  });

  it('looks up what a plug-in proposes, and does not remember it', async () => {
    addFilter('plovista-delivery-checker-initial-pincode', 'test', (pincode) => pincode || '110001');
    const delivery = open();
    await answer(0);
    expect(delivery.current).toMatchObject({
      pincode: '110001',
      deliveryInfos: ['by Monday at 110001', 'p1 at 110001'],
    });
    expect(stored()).toBeUndefined();
    // A code given by the caller wins, so the proposal of 110001 is not even asked for.
    expect(open('600001').current.pincode).toBe('600001');
  });
});
