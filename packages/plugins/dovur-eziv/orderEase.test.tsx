/*
 * Draws the footers that the plug-in adds to the order page and presses them while http.get is
 * spied on. CancelOrder keeps the ids of cancelled orders in a value outside the component, so
 * they outlast a test. The tests therefore depend on their order: once 4711 has been cancelled,
 * later tests that need the button must use another id.
 */
import { renderBlock } from '@plovista/app/testing/page';
import type { BlockViewProps } from '@plovista/app/types';
import { applyFilters } from '@plovista/core/hooks/bus';
import { appPluginStoreApi } from '@plovista/core/plugins/store';
import { http } from '@plovista/platform/http';
import { answerMethods } from '@plovista/shopify/testing/answerMethods';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { orderEase } from './orderEase';

/**
 * The query is there on purpose: the urls expected below end in the bare 4711.
 */
const id = 'gid://shopify/Order/4711?key=a1b2';
const get = jest.spyOn(http, 'get');

// Once is enough and must stay so, because each activation appends both footers to the filter's
// list.
beforeAll(() => orderEase.activate());

beforeEach(() => {
  appPluginStoreApi().setState({
    plugins: { [orderEase.id]: { id: orderEase.id, settings: { shopifyStore: 'halvorn' } } },
  });
});

/** What the page of an order draws below its status. */
const Offers = ({ attributes, onAction }: BlockViewProps) =>
  applyFilters('plovista-order-detail-footer', []).map((Offer) => (
    <Offer key={Offer.name} attributes={attributes} onAction={onAction} />
  ));

const open = (order: object) =>
  renderBlock(Offers, { blockData: { node: { id, cancelReason: null, ...order } } });
const press = (name: string) => act(async () => fireEvent.press(screen.getByRole('button', { name })));

test('the same can be ordered again, whatever became of the order', async () => {
  const { dispatched } = open({ fulfillmentStatus: 'FULFILLED' });
  await press('Re order');
  expect(String(dispatched[0]?.params?.url)).toMatch(/\/reorder\/halvorn\/4711$/);
});

test('while there is no order, nothing can be done with it', () => {
  renderBlock(Offers, { blockData: {} });
  expect(screen.queryByRole('button')).toBeNull();
});

test.each([
  ['FULFILLED', null, false],
  ['UNFULFILLED', 'CUSTOMER', false],
  ['UNFULFILLED', null, true],
])(
  'an order that is %s, and cancelled for %s, can be cancelled: %s',
  (fulfillmentStatus, cancelReason, can) => {
    open({ fulfillmentStatus, cancelReason });
    expect(screen.queryByText('Cancel Order') !== null).toBe(can);
  },
);

test('an order can be cancelled until the service has done it', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  get.mockRejectedValueOnce(new Error('offline'));
  // An answer with status 200 still counts as a failure when its body carries an error, just like
  // the rejected call before it.
  get.mockResolvedValueOnce({ status: 200, headers: {}, data: { error: 'It is being packed' } });
  const { dispatched } = open({});
  // The presses are awaited one by one, so each takes one queued answer and finds the button free
  // again after the first failure.
  for (const _ of [1, 2]) await press('Cancel Order');
  const failure = { params: { title: 'Something went wrong' } };
  expect(dispatched).toMatchObject([failure, failure]);
  get.mockResolvedValueOnce({ status: 200, headers: {}, data: { success: true } });
  await press('Cancel Order');
  expect(get.mock.lastCall?.[0]).toMatch(/\/order\/cancel\/halvorn\/4711$/);
  expect(screen.queryByText('Cancel Order')).toBeNull();
  // The list of orders leads to it as it was.
  screen.unmount();
  // A new mount gets the same order without a cancelReason, so only the remembered id can hide the
  // button.
  open({});
  expect(screen.queryByText('Cancel Order')).toBeNull();
});

test.each([
  ['got lost', () => get.mockRejectedValueOnce(new Error('offline'))],
  ['says nothing', () => get.mockResolvedValueOnce({ status: 200, headers: {}, data: '' })],
])('the shop knows whether an order is cancelled when the answer %s', async (how, answer) => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const asked = answerMethods({
    orderById: () => ({ data: { data: { node: { cancelReason: 'CUSTOMER' } } } }),
  });
  answer();
  // The name of the case serves as the order id, which gives each case an order that has not been
  // cancelled yet.
  const { dispatched } = open({ id: how });
  await press('Cancel Order');
  expect(asked).toMatchObject([{ params: { orderId: how } }]);
  expect(screen.queryByText('Cancel Order')).toBeNull();
  // No failure message may appear, since the shop's cancelReason settles what the service's answer
  // left open.
  expect(dispatched).toEqual([]);
});
