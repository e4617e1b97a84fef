/*
 * Runs the activated plug-in against a mocked nativeAnalytics and checks what arrives there. Most
 * tests track an event and then compare the calls that sent() takes out of the logEvent mock. The
 * plug-in is activated once for all tests, and plug-in settings, the stored user and added filters
 * are shared state, so a test that changes them can affect the ones after it. The last tests cover
 * the other native calls and the two ready-made event logs.
 */
import { analytics } from '@plovista/core/analytics/analytics';
import { addFilter } from '@plovista/core/hooks/bus';
import { emitEvent } from '@plovista/core/hooks/events';
import { appPluginStoreApi } from '@plovista/core/plugins/store';
import { appStorageApi } from '@plovista/core/state/appStorage';
import type { UnknownRecord } from '@plovista/core/types';
import { nativeAnalytics } from '@plovista/platform/analytics';
import { firebaseAnalytics } from './firebaseAnalytics';
import { firebaseEventLog } from './firebaseEventLog';
import { loginEventLog } from './loginEventLog';

// Work put off until an idle moment runs at once here, so that no test has to wait for it.
jest.mock('@plovista/platform/idle', () => ({ whenIdle: (work: () => void) => work() }));

// Stands in for the native module with the five methods that the plug-in calls; each just records
// its arguments.
jest.mock('@plovista/platform/analytics', () => ({
  nativeAnalytics: {
    logEvent: jest.fn(),
    logScreenView: jest.fn(),
    logCampaignDetails: jest.fn(),
    setUserId: jest.fn(),
    setUserProperty: jest.fn(),
  },
}));

const firebase = jest.mocked(nativeAnalytics);

/** What Firebase was told since the last look. Events without a mapping take a moment. */
async function sent(): Promise<unknown[]> {
  // A timer fires only after the promises already due have settled. passOn awaits the block list
  // before it sends, so without this pause an unmapped event would be missing.
  await new Promise((resolve) => setTimeout(resolve));
  // Taking the calls out empties the record, so the next look starts afresh. The other mocks are
  // not emptied here.
  return firebase.logEvent.mock.calls.splice(0);
}

/**
 * Replaces the settings of one plug-in as a whole and leaves the other plug-ins alone; an empty
 * record thus takes earlier choices back.
 */
function configure(id: string, settings: UnknownRecord): void {
  const { plugins, setPlugins } = appPluginStoreApi().getState();
  setPlugins({ ...plugins, [id]: { id, settings } });
}

const logInAs = (user: UnknownRecord) => appStorageApi().setState({ user });

/**
 * price and variant_price differ, so that an expected number shows which of them was read.
 */
const shirt = {
  item_name: 'Linen shirt',
  item_id: '1',
  price: 999,
  currency: 'INR',
  item_category: 'Shirts',
  item_variant: 'M',
  variant_id: '11',
  variant_price: '1200.50',
};
/**
 * The item that productItem makes of the shirt: '1200.50' becomes the number 1200.5, and
 * variant_id plays no part while item ids have their plain form.
 */
const shirtItem = {
  item_id: '1',
  item_name: 'Linen shirt',
  price: 1200.5,
  currency: 'INR',
  item_variant: 'M',
  item_category: 'Shirts',
};

const variant = {
  id: 'gid://shopify/ProductVariant/11',
  title: 'M',
  price: { amount: '1200.50', currencyCode: 'INR' },
  product: { id: 'gid://shopify/Product/1', productType: 'Shirts' },
};
/**
 * Serves as the context itself for view_cart and as its cart for the checkout events.
 */
const bag = { lineItems: { edges: [{ node: { title: 'Linen shirt', quantity: 2, variant } }] } };
/**
 * An item's price is for one piece: 2 pieces at 1200.50 make the 2401 that the events below give
 * as their total.
 */
const items = [{ ...shirtItem, quantity: 2 }];

/**
 * Three different names for one order, so that transaction_id shows which was chosen: '77', '1007'
 * or '#1007'.
 */
const order = { order_id: 'gid://shopify/Order/77?key=s', order_number: 1007, order_name: '#1007' };
/**
 * The page as a record, the form that screenOf has to unwrap; the product_viewed case gives a
 * plain string instead.
 */
const onProductPage = { pageId: { pageId: 'productDetail' } };

beforeAll(() => {
  // product_viewed is on this list and yet expected below, because the list is asked only about
  // events without a mapping. cart_error has none and stays back.
  firebaseAnalytics.activate({
    id: 'firebase-analytics',
    settings: { blackListedCustomEvents: [{ eventName: 'cart_error' }, { eventName: 'product_viewed' }] },
  });
  configure('shopify', { firebase_purchase_event_transaction_id: 'order_name' });
});

// Each row holds the event's name, its parameters, its context and the expected logEvent call.
// toEqual passes over undefined fields, so a collection_id that was not given need not be listed.
test.each<[string, UnknownRecord, UnknownRecord, unknown[]]>([
  [
    'product_added_to_cart',
    { ...shirt, searchQuery: 'linen' },
    onProductPage,
    [
      'add_to_cart',
      {
        value: 999,
        currency: 'INR',
        search_term: 'linen',
        eventCategory: 'Product Screen',
        items: [{ ...shirtItem, quantity: 1 }],
      },
    ],
  ],
  [
    'remove_from_cart',
    shirt,
    {},
    ['remove_from_cart', { value: 999, currency: 'INR', eventCategory: '', items: [shirtItem] }],
  ],
  [
    'product_viewed',
    shirt,
    { pageId: 'home' },
    ['view_item', { value: 999, currency: 'INR', eventCategory: 'Home Screen', items: [shirtItem] }],
  ],
  [
    'view_cart',
    { currency: 'INR', total_price: '2401.00' },
    bag,
    ['view_cart', { currency: 'INR', value: 2401, items }],
  ],
  [
    'checkout_started',
    { currency: 'INR', total_amount: 2401 },
    { cart: bag },
    ['begin_checkout', { currency: 'INR', value: 2401, items }],
  ],
  [
    'checkout_completed',
    { currency: 'INR', total_amount: 2401, ...order },
    { cart: bag },
    ['purchase', { currency: 'INR', value: 2401, userAgent: 'Plovista', transaction_id: '#1007', items }],
  ],
  [
    'view_item_list',
    { item_list_name: 'Linen', items: [{ item_id: 'gid://shopify/Product/1' }] },
    {},
    ['view_item_list', { item_list_name: 'Linen', items: [{ item_id: '1' }] }],
  ],
  [
    'plovista_block_click',
    { blockType: 'plovista_grid', resourceUrl: '', blockLabel: 'Sale' },
    {},
    ['plovista_block_click', { content_type: 'plovista_grid', content_name: 'Sale' }],
  ],
  ['product_search', { query: 'tie' }, {}, ['search', { search_term: 'tie' }]],
  [
    'sortApply',
    { value: 'PRICE' },
    {},
    ['SortClick', { eventCategory: 'Category Screen', eventAction: 'Sort Clicks', value: 'PRICE' }],
  ],
  // Without a mapping an event keeps its name.
  ['product_search_inline', { query: 'tie' }, {}, ['product_search_inline', { query: 'tie' }]],
])('%s', async (name, params, context, expected) => {
  analytics.track(name, params, context);
  // Wrapped in a list, so a second call would fail the test as well.
  expect(await sent()).toEqual([expected]);
});

// Four ways to stay silent: collection_view is null in the table, checkout_started has no cart,
// ApplyFilter has no filterItem, and cart_error is on the shop's list.
test.each(['collection_view', 'checkout_started', 'ApplyFilter', 'cart_error'])(
  'nothing is sent for %s when it says nothing, or is not wanted',
  async (name) => {
    analytics.track(name, {});
    expect(await sent()).toEqual([]);
  },
);

test('the shop chooses how Firebase knows its orders and products', async () => {
  configure('shopify', { firebase_purchase_event_transaction_id: 'order_id' });
  // With this on, the id is joined from its parts: product 1 and variant 11 give
  // 'shopify_IN_1_11'.
  configure('firebase-analytics', { change_product_id_format_to_ga4_shopify: true });
  analytics.track('checkout_completed', order, { cart: bag });
  // The settings change between two events before anything is looked at, so each event has to read
  // them while it is tracked. Without a choice the order number and the plain product id are used.
  configure('shopify', {});
  configure('firebase-analytics', {});
  analytics.track('checkout_completed', order, { cart: bag });
  expect(await sent()).toMatchObject([
    ['purchase', { transaction_id: '77', items: [{ item_id: 'shopify_IN_1_11' }] }],
    ['purchase', { transaction_id: '1007', items: [{ item_id: '1' }] }],
  ]);
});

test('what Firebase is told has short texts, as filters have changed it', async () => {
  // The filter is not removed afterwards, so it touches one event name only. An empty name makes
  // logEvent drop the event.
  addFilter('firebaseEventData', 'test', (data) =>
    data.eventName === 'secret' ? { ...data, eventName: '' } : data,
  );
  logInAs({ id: 'gid://shopify/Customer/5' });
  const long = 'x'.repeat(150);
  const promotion = { promotion_name: long };
  // Covers three rules at once: the stored customer's id replaces the given user_id, a text
  // directly in a list keeps its 150 characters, and a text in a nested record is cut to 100.
  analytics.track('select_promotion', { items: promotion, user_id: 'somebody', list: [long] });
  analytics.track('secret');
  expect(await sent()).toEqual([
    [
      'select_promotion',
      { user_id: 'gid://shopify/Customer/5', list: [long], items: { promotion_name: 'x'.repeat(100) } },
    ],
  ]);
  // Shortening builds new records, so the caller's own object must still hold the long text.
  expect(promotion.promotion_name).toBe(long);
  // Without this the customer's id would be added to the events of the later tests, whose expected
  // parameters have none.
  logInAs({});
});

test('no event takes a secret along, such as the key of a bag', async () => {
  analytics.track('sizing_failed', {
    cart: { id: 'gid://shopify/Cart/1?key=s3cret' },
    accessToken: 's3cret',
  });
  // Only the key's value inside the id is masked and the rest of the id stays, whereas accessToken
  // is replaced whole.
  expect(await sent()).toEqual([
    ['sizing_failed', { cart: { id: 'gid://shopify/Cart/1?key=***' }, accessToken: '***' }],
  ]);
});

test('a login, pages, campaigns and older events', async () => {
  // user_login has no params function, so the id goes to setUserId and the event itself is sent
  // empty, without email or name.
  analytics.track('user_login', { id: '5', email: 'ada@halvorn.example', name: 'Ada' });
  analytics.page('cart', 'Cart');
  // No utm_campaign here, so this call must be ignored; just the complete one that follows is
  // expected below.
  analytics.trackSystemEvents('campaign_details', { utm_source: 'mail', utm_medium: 'june' });
  analytics.trackSystemEvents('campaign_details', {
    utm_source: 'mail',
    utm_medium: 'june',
    utm_campaign: 'linen',
  });
  emitEvent('cancelOrder', { orderId: '77' });
  expect(await sent()).toEqual([
    ['user_logged_in', {}],
    ['CancelOrder', { eventCategory: 'Order Screen', eventAction: 'Cancel Order Clicks', orderId: '77' }],
  ]);
  // The page's id becomes screen_class and its title screen_name.
  expect(firebase.logScreenView.mock.calls).toEqual([[{ screen_name: 'Cart', screen_class: 'cart' }]]);
  const campaign = { source: 'mail', medium: 'june', campaign: 'linen' };
  expect(firebase.logCampaignDetails.mock.calls).toEqual([[campaign]]);
  // These calls are not emptied by sent(), so an earlier test that tracks user_login with an id
  // would break this line.
  expect(firebase.setUserId.mock.calls).toEqual([['5']]);
  expect(firebase.setUserProperty).not.toHaveBeenCalled();

  // A null id has to reach setUserId as null, not as the text 'null'.
  emitEvent('firebase-user', { id: null, properties: { user_type: 'guest' } });
  expect(firebase.setUserId).toHaveBeenLastCalledWith(null);
  expect(firebase.setUserProperty).toHaveBeenCalledWith('user_type', 'guest');
});

test('the ready-made reports of the login screens go past the filters, and name other screens', async () => {
  // The half shows how the two logs differ: firebaseEventLog cuts the price to 1299, loginEventLog
  // keeps 1299.5.
  const price = { minVariantPrice: { amount: '1299.50', currencyCode: 'INR' } };
  const product = { id: 'gid://shopify/Product/1', title: 'Tie', priceRange: price };
  // The shop's screen names don't know 'OTPLogin', hence the empty actionCategory; loginEventLog
  // names that page itself.
  await firebaseEventLog.logViewProduct({ pageId: 'OTPLogin', product });
  await loginEventLog.logViewProduct({ ...product, pageId: 'OTPLogin' });
  await loginEventLog.logUserLogin({ user: { id: '6', displayName: 'Bo' } });
  // A login without a user must send nothing.
  await loginEventLog.logUserLogin({});
  // One removal makes two events, and the missing price is reported as an empty text.
  await loginEventLog.logRemoveFromCart({ title: 'Tie', id: '1' });
  // Another destination than 'firebase' or 'all' sends nothing.
  loginEventLog.logEvent('x', 'facebook');
  expect(await sent()).toMatchObject([
    ['view_item', { value: 1299, actionCategory: '', items: [{ item_id: '1' }] }],
    ['view_item', { value: 1299.5, actionCategory: 'OTP Login Screen', items: [{ item_id: product.id }] }],
    ['user_logged_in', { user_id: '6', user_name: 'Bo' }],
    ['RemoveProduct', { product_name: 'Tie' }],
    ['remove_from_cart', { value: '', items: [{ item_id: '1', price: '' }] }],
  ]);
});
