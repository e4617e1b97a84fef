/*
 * Runs the block against a service whose answers are held back, so that each test decides when and
 * in which order they arrive. Every request lands in one shared list, and the pin code is kept in
 * real storage calls between two mounts; both are emptied before each test. The tests then compare
 * the list, the dispatched messages and the texts on the screen.
 */
import { renderBlock } from '@plovista/app/testing/page';
import { onEvent } from '@plovista/core/hooks/events';
import { http } from '@plovista/platform/http';
import { storage } from '@plovista/platform/storage';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { PinCheck } from './PinCheck';

jest.spyOn(console, 'error').mockImplementation();

/** What the service was asked, each with the way to answer it. */
const asked: { pincode: string | null; product: string | null; answer(data: object): Promise<void> }[] = [];
jest.spyOn(http, 'get').mockImplementation((url: string) => {
  const { searchParams } = new URL(url);
  return new Promise((resolve) => {
    asked.push({
      pincode: searchParams.get('pincode'),
      product: searchParams.get('product_id'),
      // Resolving inside `act` lets the state changes that follow the answer reach the screen
      // before the test reads it.
      answer: (data) => act(async () => resolve({ status: 200, headers: {}, data: data as never })),
    });
  });
});

const product = (id: string) => ({ node: { id: `gid://shopify/Product/${id}`, title: 'Linen Shirt' } });
/**
 * The empty `act` gives the stored pin code time to be read and asked for.
 */
const open = async (id = '7') => {
  const rendered = renderBlock(PinCheck, { blockData: product(id) });
  await act(async () => {});
  return rendered;
};
const check = async (pincode: string) => {
  fireEvent.changeText(screen.getByLabelText('PIN Code'), pincode);
  await act(async () => fireEvent.press(screen.getByText('Check')));
};
const delivered = { delivery_available: true, estimated_delivery: 'Monday', cod_available: true };

beforeEach(async () => {
  // Emptied in place, since the mocked `get` keeps pushing to this same array.
  asked.length = 0;
  await storage.remove('pincode');
});

test('a pin code is asked for once, and again on the next visit', async () => {
  const events: unknown[] = [];
  onEvent('pincodeCheck', (event) => void events.push(event));
  const { dispatched, unmount } = await open();
  await check('56000');
  // Five digits are refused before any request, which the single entry in `asked` below confirms.
  expect(dispatched).toEqual([{ action: 'SHOW_MESSAGE', params: { title: 'Please enter a valid pincode' } }]);
  await check('560001');
  expect(asked).toMatchObject([{ pincode: '560001', product: '7' }]);
  expect(events).toEqual([{ pincode: '560001', product_name: 'Linen Shirt' }]);
  await asked[0]?.answer({ ...delivered, city: 'Bengaluru' });
  for (const text of ['Delivery to Bengaluru', 'Standard Delivery', 'Delivery by Monday', 'COD Available'])
    expect(screen.getByText(text)).toBeTruthy();

  fireEvent.press(screen.getByText('Change Pin'));
  // The field still holds 560001. Pressing the button asks again, even for the same question; only
  // the automatic check skips it.
  await act(async () => fireEvent.press(screen.getByText('Check')));
  expect(asked).toHaveLength(2);
  unmount();
  await open('8');
  expect(asked[2]).toMatchObject({ pincode: '560001', product: '8' });
  await asked[2]?.answer({ delivery_available: false });
  expect(screen.getByText('Undeliverable')).toBeTruthy();
  expect(screen.queryByText(/COD/)).toBeNull();
});

test('an answer for the product before is dropped, and no answer is no refusal', async () => {
  // Stored as JSON, hence the inner quotes.
  await storage.set('pincode', '"400001"');
  const { dispatched, page } = await open();
  await act(async () => page().setBlockData(product('8')));
  expect(asked.map((question) => question.product)).toEqual(['7', '8']);
  // Product 8 has been asked for since, so this late answer for product 7 must not show.
  await asked[0]?.answer(delivered);
  expect(screen.queryByText('Standard Delivery')).toBeNull();
  // An answer without `delivery_available` counts as a failure: a message appears and the form
  // stays, rather than "Undeliverable".
  await asked[1]?.answer({});
  expect(dispatched).toEqual([{ action: 'SHOW_MESSAGE', params: { title: 'Error checking pincode' } }]);
  expect(screen.getByText('Check')).toBeTruthy();
});
