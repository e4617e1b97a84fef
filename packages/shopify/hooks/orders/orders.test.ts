/*
 * Tests the order hooks at two levels. The first two tests draw `useOrders` on a page, once after
 * a login and once as a guest, and feed the orders that come back into the hooks for one order,
 * one line and one parcel. The others give those hooks small hand-made records, so that each
 * expected text can be worked out from the numbers beside it. Actions go through `onAction` into
 * one shared array, which is emptied after each test.
 */
import { renderHookOnPage } from '@plovista/app/testing/onPage';
import { valueAt } from '@plovista/core/dataSources/values';
import { addFilter, defaultHooks } from '@plovista/core/hooks/bus';
import { appStorageApi, appStorageRestored } from '@plovista/core/state/appStorage';
import type { ActionRecord, UnknownRecord } from '@plovista/core/types';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { shopConfig } from '../../data/shop/shopConfig';
import { configureShop } from '../../testing/configureShop';
import { openShop } from '../../testing/openShop';
import { useFulfillments } from './useFulfillments';
import { useFullfillmentStatus } from './useFullfillmentStatus';
import { useOrderItem } from './useOrderItem';
import { useOrderLineItem } from './useOrderLineItem';
import { useOrders } from './useOrders';

const { login } = openShop();

// Waits until the stored state is back, so that its return cannot fall in the middle of a test
// that sets the user. The money format is what puts the "₹" before the amounts expected below.
beforeEach(async () => {
  await appStorageRestored;
  shopConfig.set({ shop: { moneyFormat: '₹{{amount}}' } });
});

/**
 * Emptied in place, not replaced, because `onAction` keeps pushing to this same array. An action
 * left over from one test would break the exact comparisons of the next.
 */
const dispatched: ActionRecord[] = [];
const onAction = async (action: ActionRecord) => void dispatched.push(action);
afterEach(() => void dispatched.splice(0));

// Needs a customer with five orders, at least one of them with a parcel. With a limit of 2 the
// list grows from 2 to 4 to 5, and the short third page is the last.
it('lists a customer’s orders to the last, and the shop’s own records can be drawn', async () => {
  await login();
  const { result } = renderHookOnPage(() => useOrders({ limit: 2 }));
  await waitFor(() => expect(result.current.orderList).toHaveLength(2));
  for (const count of [4, 5]) {
    // Each page is awaited before the next is asked for, as the count must be reached step by
    // step.
    await act(async () => void (await result.current.fetchNextPage()));
    await waitFor(() => expect(result.current.orderList).toHaveLength(count));
  }
  expect(result.current.hasNextPage).toBe(false);

  // Picks an order that has a parcel, since the pictures are checked at the end. If there were
  // none, `sent` would be undefined and the match on the order would fail.
  const sent = result.current.orderList?.find(({ node }) => node.successfulFulfillments?.length);
  const order = renderHook(() => useOrderItem({ attributes: { blockItem: sent } })).result.current;
  expect(order).toMatchObject({
    orderId: sent?.node.name?.slice(1),
    orderDate: expect.stringMatching(/^[A-Z][a-z]{2} \d{1,2}(st|nd|rd|th) \d{2}$/),
    orderTotalAmountWithCurrency: expect.stringMatching(/^₹\d/),
    addressName: expect.stringMatching(/^Arjun \w/),
    numberOfItems: sent?.node.lineItems?.edges.length,
  });
  const lineEdge = sent?.node.lineItems?.edges[0];
  // The line comes in through the attributes, but its order is read from the page's `blockData`,
  // so the hook has to be drawn on a page that holds one.
  const line = renderHookOnPage(() => useOrderLineItem({ attributes: { blockItem: lineEdge } }), {
    pageState: {
      blockData: sent,
    },
  });
  expect(line.result.current).toMatchObject({ order: sent?.node, featureImg: expect.any(String) });
  const [parcel] = order.orderFulfillment ?? [];
  const { images } = renderHook(() => useFulfillments({ attributes: { blockItem: parcel } })).result.current;
  // One picture with a web address is enough; the parcel may hold others.
  expect(images).toEqual(expect.arrayContaining([expect.stringMatching(/^http/)]));
});

it('has no orders for a guest', async () => {
  // A user without an access token is a guest, for whom the request stays disabled.
  appStorageApi().setState({ user: {} });
  const { result } = renderHookOnPage(() => useOrders());
  await waitFor(() => expect(result.current.isLoading).toBe(false));
  expect(result.current.orderList ?? []).toEqual([]);
  expect(result.current.hasNextPage).toBe(false);
});

describe('an order', () => {
  // Gives what the hook returns on its first drawing. `blockItem` is spread last, so the extra
  // attributes cannot replace it.
  const open = (blockItem: unknown, attributes: UnknownRecord = {}) =>
    renderHook(() => useOrderItem({ attributes: { ...attributes, blockItem }, onAction })).result.current;

  it('shows its number, date and address as far as it has them', () => {
    configureShop({ hideOrderFulfillment: true });
    // Noon in UTC is still January 5th in time zones from UTC-12 to just short of UTC+12, so the
    // date text hardly depends on the machine. The amount "0.0" is a filled string and therefore
    // gives "₹0", not undefined. Without an address only the space between the two names is left.
    const node = { name: '#104', processedAt: '2025-01-05T12:00:00Z', totalPrice: { amount: '0.0' } };
    expect(open({ node }, { numColumns: 2 })).toMatchObject({
      numColumns: 2,
      orderId: '104',
      orderDate: 'Jan 5th 25',
      addressName: ' ',
      address1: undefined,
      orderTotalAmountWithCurrency: '₹0',
      hideOrderFulfillment: true,
    });
    // Without an order the texts are absent, while the lines are still a list that can be counted.
    expect(open(undefined)).toMatchObject({
      orderDate: undefined,
      orderTotalAmountWithCurrency: undefined,
      lineItems: [],
      numberOfItems: 0,
    });
  });

  it('opens as it is at hand, or by its id', async () => {
    const orderItem = { node: { id: 'o' } };
    await open(orderItem).openOrderDetail();
    await open(orderItem).openOrderDetail({ openById: true });
    // An entry without a node has neither an order to show nor an id to ask for, so both ways end
    // in `NO_ACTION`.
    await open({}).openOrderDetail();
    await open({}).openOrderDetail({ openById: true });
    expect(dispatched).toEqual([
      { action: 'OPEN_INAPP_PAGE', pageId: 'orderDetail', params: { pageData: orderItem } },
      { action: 'OPEN_ORDER_BY_ID', params: { orderId: 'o' } },
      { action: 'NO_ACTION' },
      { action: 'NO_ACTION' },
    ]);
  });
});

describe('a line of an order', () => {
  const money = (amount: string) => ({ amount, currencyCode: 'INR' });
  const open = (node: UnknownRecord) =>
    renderHookOnPage(() => useOrderLineItem({ attributes: { blockItem: { node } }, onAction })).result
      .current;

  it('tells prices of one piece and of all', async () => {
    // The line costs 900 for 2 pieces, so one is 450. The allocations add up to 50 + 25 = 75,
    // which leaves 425 of the original 500. The variant's own price of 250 is passed on apart from
    // these.
    const line = open({
      quantity: 2,
      originalTotalPrice: money('500.00'),
      discountedTotalPrice: money('900.00'),
      discountAllocations: [{ allocatedAmount: money('50.00') }, { allocatedAmount: money('25.0') }],
      variant: { title: 'Default Title', price: money('250.00'), product: { id: 'p', vendor: 'Halvorn' } },
    });
    expect(line).toMatchObject({
      variantTitle: '',
      vendor: 'Halvorn',
      lineItemPrice: '₹450',
      totalLineItemPriceWithCurrency: '₹900',
      singleProductPrice: '250.00',
      singleProductPriceWithCurrency: '₹250',
      singleRegularPriceWithCurrency: '',
      singleProductPriceDiscount: 75,
      singleProductPriceDiscountWithCurrency: '₹75',
      singleProductPriceWithDiscount: 425,
      singleProductPriceWithDiscountWithCurrency: '₹425',
    });
    await line.openProduct();
    expect(dispatched).toEqual([{ action: 'OPEN_PRODUCT', productId: 'p', params: { id: 'p' } }]);
  });

  // The variant may be null, or be there without a price and product. The line must still show its
  // own title and total, and a tap must dispatch nothing.
  it.each([null, { title: 'Navy' }])('outlives its product, of which the shop tells %j', async (variant) => {
    const price = money('80.00');
    const line = open({ title: 'Tie', quantity: 1, discountedTotalPrice: price, variant });
    expect(line).toMatchObject({ title: 'Tie', lineItemPrice: '₹80', singleProductPriceWithCurrency: '' });
    await line.openProduct();
    expect(dispatched).toEqual([]);
  });
});

describe('how far an order is', () => {
  const trigger = 'custom-shopify-order-fulfillment-status';
  // Builds a new `order` object on every drawing, so the hook is also tested against records that
  // are equal but not identical.
  const open = () =>
    renderHook(
      ({ status, id }: { status: string; id: number }) => useFullfillmentStatus(status, { order: { id } }),
      { initialProps: { status: 'FULFILLED', id: 1 } },
    );
  // The bus is shared, so a filter left on it would also answer in later tests.
  afterEach(() => void defaultHooks.removeFilter(trigger, 'test'));

  it('is the shop’s own status where no plug-in knows better', async () => {
    const { result } = open();
    expect(result.current).toEqual({ status: '', label: '', loading: true });
    // An empty `act` lets the pending promise settle and the state it sets be drawn.
    await act(async () => {});
    expect(result.current).toEqual({ status: 'FULFILLED', label: 'FULFILLED', loading: false });
  });

  it('is asked again for another order or status, and never mixed up', async () => {
    // Keeps each question with the function that answers it, so that the test decides when and in
    // which order the answers arrive.
    const asked: [UnknownRecord, (answer: UnknownRecord) => void][] = [];
    addFilter(trigger, 'test', (own, { order }) => {
      const question = { status: valueAt(own, 'status'), id: valueAt(order, 'id') };
      return new Promise((resolve) => asked.push([question, resolve]));
    });
    const { result, rerender } = open();
    // Same values in a new object: this must not count as a new question, which the list of three
    // at the end confirms.
    rerender({ status: 'FULFILLED', id: 1 });
    await act(async () => asked[0]?.[1]({ status: 'done', label: 'With you' }));
    expect(result.current).toEqual({ status: 'done', label: 'With you', loading: false });

    rerender({ status: 'FULFILLED', id: 2 });
    // The answer for order 1 has to be gone in the first drawing for order 2, before any new
    // answer exists.
    expect(result.current).toEqual({ status: '', label: '', loading: true });
    rerender({ status: 'UNFULFILLED', id: 2 });
    // The newest question is answered first and the older one after it. The late answer must be
    // dropped, so "On the bench" stays.
    await act(async () => asked[2]?.[1]({ status: 'sewing', label: 'On the bench' }));
    await act(async () => asked[1]?.[1]({ status: 'late', label: 'Too late' }));
    expect(result.current.label).toBe('On the bench');
    expect(asked.map(([question]) => question)).toEqual([
      { status: 'FULFILLED', id: 1 },
      { status: 'FULFILLED', id: 2 },
      { status: 'UNFULFILLED', id: 2 },
    ]);
  });
});
