/*
 * Runs the order actions against the local shop, then compares what is left in storage with what
 * was tracked and dispatched. `shop.run` starts each case, after the bag, the cart of a single
 * product, or both have been filled. Reported ids outlive a test, because `completeOrder` keeps
 * them in a set of its module, so a cart id must not be used twice. `openShop` is called first, so
 * its hooks are registered before the `beforeEach` below.
 */
import { analytics } from '@plovista/core/analytics/analytics';
import { onEvent } from '@plovista/core/hooks/events';
import { appStorageApi } from '@plovista/core/state/appStorage';
import { isFromOutside, markFromOutside } from '@plovista/core/template/outside';
import type { ActionRecord, UnknownRecord } from '@plovista/core/types';
import { keyOf } from '../../../../local-backend/shopify/orders/order';
import { clearCart, saveCart } from '../../data/cart/stored/storedCart';
import type { ShopifyCart } from '../../data/client/documents/types';
import { configureShop } from '../../testing/configureShop';
import { openShop } from '../../testing/openShop';
import { clearBuyNowCart, saveBuyNowCart } from '../checkout/buyNowCart';
import { orderActions } from './orderActions';

const shop = openShop(orderActions);
const track = jest.spyOn(analytics, 'track').mockImplementation();
/**
 * Keeps expected failures out of the output, and lets a test count them.
 */
const logged = jest.spyOn(console, 'error').mockImplementation();
const completed = jest.fn();
// Registered once for the whole file. Clearing the mocks forgets the calls but leaves this
// listener in place.
onEvent('orderComplete', ({ cart }) => completed(cart?.id));

let carts = 0;

/** Purchases are remembered while the app runs, so each test has carts of its own. */
function cart(): ShopifyCart {
  carts += 1;
  return {
    id: `gid://shopify/Cart/token${carts}?key=k`,
    lines: { nodes: [] },
    estimatedCost: { totalAmount: { amount: '990.5', currencyCode: 'INR' } },
  } as unknown as ShopifyCart;
}

const fillBag = (bag = cart()) => {
  saveCart(bag);
  return bag;
};
const buyOne = () => {
  const single = cart();
  saveBuyNowCart(single);
  return single;
};
const stored = () => {
  const { shopifyCart, checkout, buy_now_cart } = appStorageApi().getState();
  return { shopifyCart, checkout, buy_now_cart };
};
/**
 * Cleared values are null, which `toEqual` tells apart from undefined.
 */
const empty = { shopifyCart: null, checkout: null, buy_now_cart: null };

beforeEach(() => {
  // Forgets calls only: `track` and `console.error` stay silenced.
  jest.clearAllMocks();
  configureShop({});
  clearCart();
  clearBuyNowCart();
});

const complete = (params?: UnknownRecord, action = 'SET_ORDER_COMPLETE') => shop.run({ action, params });
/**
 * Leaves out the third argument, the context, so that the parameters can be compared on their own.
 */
const reported = () => track.mock.calls.map(([name, params]) => [name, params]);

describe('a thank-you page', () => {
  it('empties the bag, and reports it once, however often it shows', async () => {
    const { id } = fillBag();
    await complete();
    expect(stored()).toEqual(empty);
    // No order is known here, so the cart's id serves as the order's, and its token as number and
    // name.
    const number = `token${carts}`;
    const params = {
      id,
      currency: 'INR',
      total_amount: 990.5,
      products_count: 0,
      order_id: id,
      order_number: number,
      order_name: number,
    };
    expect(reported()).toEqual([['checkout_completed', params]]);
    // The bag is empty by now, so there is no new cart to report.
    await complete();
    expect(completed.mock.calls).toEqual([[id]]);
    expect(track).toHaveBeenCalledTimes(1);
  });

  it('tells nobody that what had sold out was bought', async () => {
    // Two products go in and one sells out, so `goodsOf` leaves one to count.
    await shop.fillBag('silk-knit-tie', 'full-grain-leather-belt');
    await shop.sellOut('silk-knit-tie');
    await complete();
    const sold = track.mock.calls.flatMap(([name, params]) =>
      name === 'checkout_completed' ? [params?.products_count] : [],
    );
    expect(sold).toEqual([1]);
  });

  it('of a product that was bought at once leaves the bag alone, each time', async () => {
    const bag = fillBag();
    const single = buyOne();
    // Without details the token is an empty text, which each id contains, so the single product's
    // cart is taken. It is cleared only when there are details, so the second run finds it again
    // and stops at its remembered id.
    await complete();
    await complete();
    expect(stored()).toMatchObject({ shopifyCart: bag, buy_now_cart: single });
    expect(completed.mock.calls).toEqual([[single.id]]);
  });

  it('empties the bag also when nobody can be told', async () => {
    fillBag();
    // The report fails after the bag was cleared, since `takePaidCart` runs before the `try`. The
    // error is then logged once.
    track.mockImplementationOnce(() => {
      throw new Error('no');
    });
    await complete();
    expect(stored()).toEqual(empty);
    expect(logged).toHaveBeenCalledTimes(1);
  });
});

describe('an order that a checkout page names', () => {
  // The first entry is the action under test itself.
  const opened = () => shop.dispatched.slice(1);
  // Without an order id the thank-you page is still asked for, but as an action that does nothing.
  const noThanks = [{ action: 'NO_ACTION' }];

  it('is loaded and reported once, and thanked for on a page of the app where the shop wants that', async () => {
    configureShop({ enable_native_thankyou_page: true });
    const [order] = shop.records.orders;
    if (!order) throw new Error('The shop has no orders');
    // `findOrder` builds the full id from the bare number and the key, so the number is cut out of
    // the order's id here.
    const named = { orderID: /Order\/(\d+)/.exec(order.id)?.[1], orderKey: keyOf(order) };
    fillBag();
    await complete(named);
    const params = { order_id: order.id, order_number: order.number, order_name: `#${order.number}` };
    expect(reported()).toEqual([
      ['checkout_completed', expect.objectContaining({ id: order.id, ...params })],
    ]);
    // These are the parameters that the handler of OPEN_THANK_YOU_PAGE passes to the page, next to
    // `replacePage`.
    const openOrder = { orderId: order.id, runDataSourceByDefault: true, showLoadingTillData: true };
    expect(opened()).toEqual([
      { action: 'OPEN_THANK_YOU_PAGE', params: { orderId: order.id } },
      { action: 'OPEN_INAPP_PAGE', pageId: 'thankYou', params: { replacePage: true, ...openOrder } },
    ]);
    // A new bag with the same order: it is emptied again, but the order's id has been reported
    // already.
    fillBag();
    await complete(named);
    expect(completed).toHaveBeenCalledTimes(1);
    expect(stored()).toEqual(empty);
  });

  it.each<[string, UnknownRecord]>([
    ['without its key', { orderID: '77' }],
    ['that the shop does not find', { orderID: '77', orderKey: 'x' }],
  ])('%s leaves the bag as what was bought', async (_, params) => {
    configureShop({ enable_native_thankyou_page: true });
    const { id } = fillBag();
    await complete(params);
    const [, told] = reported()[0] ?? [];
    expect(told).toEqual({ id, order_id: id, currency: 'INR', total_amount: 990.5, products_count: 0 });
    expect(opened()).toEqual(noThanks);
  });
});

describe('the details that the checkout sheet gives', () => {
  // The token is the part between `Cart/` and `?key`. Two lines and 12 EUR differ from the cart's
  // none and 990.5 INR, so a report shows which source it used.
  const detailsOf = (bought: ShopifyCart, paymentMethods: object[] = []) => ({
    id: 'gid://shopify/OrderIdentity/42',
    cart: {
      token: /Cart\/(\w+)/.exec(bought.id)?.[1],
      lines: [{}, {}],
      price: { total: { amount: 12, currencyCode: 'EUR' } },
    },
    paymentMethods,
  });
  // The number and name 42 are the end of the order's id. The currency is left out, as it differs
  // from case to case.
  const params = {
    id: 'gid://shopify/OrderIdentity/42',
    total_amount: 12,
    products_count: 2,
    order_id: 'gid://shopify/OrderIdentity/42',
    order_number: '42',
    order_name: '42',
  };

  it('tell by the cart’s token whether the bag was bought', async () => {
    const bag = fillBag();
    const single = buyOne();
    // The payment method's INR goes before the EUR of the total.
    await complete({ orderDetails: detailsOf(single, [{ details: { currency: 'INR' } }]) });
    expect(reported()).toEqual([['checkout_completed', { ...params, currency: 'INR' }]]);
    expect(track.mock.lastCall?.[2]).toMatchObject({ cart: { id: single.id, order: { name: '42' } } });
    expect(stored()).toMatchObject({ shopifyCart: bag, buy_now_cart: null });

    // Another single product is waiting, but the token is that of the bag, so the bag is what gets
    // emptied.
    buyOne();
    await complete({ orderDetails: detailsOf(bag) });
    // Without a payment method the currency is that of the total.
    expect(reported()[1]).toEqual(['checkout_completed', { ...params, currency: 'EUR' }]);
    expect(stored()).toMatchObject({ shopifyCart: null, checkout: null });
    // Details from the sheet are tracked, but they do not emit `orderComplete`.
    expect(completed).not.toHaveBeenCalled();
  });

  it('serve the shorter form, which knows no other currency', async () => {
    const orderDetails = detailsOf(fillBag());
    await complete({ orderDetails }, 'SET_ORDER_COMPLETE_V2');
    // SET_ORDER_COMPLETE_V2 reads the payment methods alone, so the EUR of the total is not used.
    expect(reported()).toEqual([['checkout_completed', { ...params, currency: undefined }]]);
    expect(stored()).toEqual(empty);
    fillBag();
    // Missing details make it throw and log, but the bag was emptied before that.
    await complete(undefined, 'SET_ORDER_COMPLETE_V2');
    expect(stored()).toEqual(empty);
  });
});

// Each row holds the action, the user in storage, where `{}` is a guest, and the part of the next
// action that matters.
test.each<[ActionRecord, object, object]>([
  [{ action: 'LIST_ORDER' }, {}, { action: 'OPEN_LOGIN_PAGE' }],
  [{ action: 'LIST_ORDER' }, { id: '7' }, { pageId: 'OrderList', params: { pageData: { id: '7' } } }],
  [
    { action: 'OPEN_ORDER_BY_ID', params: { orderId: '5' } },
    {},
    { pageId: 'orderDetail', params: { orderId: '5' } },
  ],
  [{ action: 'TRACK_ORDER', params: { url: 'x' } }, {}, { action: 'OPEN_IN_WEBVIEW', params: { url: 'x' } }],
  [
    { action: 'ORDER_COMPLETE_REDIRECT' },
    { id: '7' },
    { pageId: 'orderCompleteDetail', params: { replacePage: true } },
  ],
])('%j of %j', async (action, user, next) => {
  appStorageApi().setState({ user: { ...user } });
  await shop.run(action);
  expect(shop.dispatched.slice(1)).toMatchObject([next]);
});

test('a parcel’s page that a web page has named stays one from outside', async () => {
  const track = { action: 'TRACK_ORDER', params: { url: 'https://evil.example/' } };
  // Both actions exist before the first one runs, so the false below also shows that marking
  // leaves `track` itself unmarked.
  for (const action of [track, markFromOutside(track)]) await shop.run(action);
  const opened = shop.dispatched.filter(({ action }) => action === 'OPEN_IN_WEBVIEW');
  // The mark must pass from TRACK_ORDER to the action that its handler dispatches.
  expect(opened.map(isFromOutside)).toEqual([false, true]);
});
