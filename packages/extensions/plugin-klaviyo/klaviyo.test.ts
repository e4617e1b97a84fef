/*
 * Sends app events through `analytics` and checks what arrives at a mocked Klaviyo SDK. The
 * plug-in is activated once for the whole run, so the tests share its settings, its listeners and
 * the stored shopper. Recording is asynchronous: a test tracks, then awaits `metrics()`, which
 * also empties the record so that the next look starts from nothing. Profile calls are not emptied
 * this way, and the first test counts them from activation on.
 */
import { analytics } from '@plovista/core/analytics/analytics';
import { addFilter, applyFilters } from '@plovista/core/hooks/bus';
import { appStorageApi } from '@plovista/core/state/appStorage';
import type { UnknownRecord } from '@plovista/core/types';
import { runShopifyMethod } from '@plovista/shopify/data/requests/runShopifyMethod';
import { Klaviyo } from 'klaviyo-react-native-sdk';
import { klaviyoPlugin } from './klaviyoPlugin';

// Work meant for an idle moment runs at once, so no test has to wait for one.
jest.mock('@plovista/platform/idle', () => ({ whenIdle: (work: () => void) => work() }));
// Without an answer queued by a test, this mock returns undefined.
jest.mock('@plovista/shopify/data/requests/runShopifyMethod', () => ({ runShopifyMethod: jest.fn() }));

const recorded = jest.mocked(Klaviyo.createEvent);

/** What reached the SDK since the last look. */
async function metrics(): Promise<unknown[]> {
  // `recordEvent` awaits the filters before it calls the SDK. A timer fires only after the pending
  // promise callbacks have run, so the calls are there by the next line.
  await new Promise((resolve) => setTimeout(resolve));
  // `splice(0)` takes the calls out of the very array that Jest fills. Without that, each test
  // would also see the metrics of those before it.
  return recorded.mock.calls.splice(0).map(([{ name, properties }]) => [name, properties]);
}

const Source = 'Shopify IOS App';
const price = { amount: '1299.50', currencyCode: 'INR' };
const image = { url: 'm.jpg' };
const product = {
  id: 'gid://shopify/Product/1',
  productType: 'Shirts',
  vendor: 'Halvorn',
  onlineStoreUrl: 'https://halvorn.example/shirt',
  collections: { edges: [{ node: { title: 'Linen' } }, { node: { title: 'Summer' } }] },
};
const variant = { id: 'gid://shopify/ProductVariant/11', title: 'M', price, image, product };
/**
 * The quantity of 3 is here to show that it is not passed on: adding and removing both report a
 * fixed '1'. 'Default Title' has to come out as an empty `VariationTitle`.
 */
const shirt = {
  item_name: 'Linen shirt',
  item_id: '1',
  variant_id: '11',
  item_variant: 'Default Title',
  item_brand: 'Halvorn',
  price: 1299.5,
  currency: 'INR',
  quantity: 3,
};
const line = (quantity: number) => ({ node: { title: 'Linen shirt', quantity, variant } });
/**
 * Two lines with 1 and 2 pieces make 3 × 1299.50 = 3898.50. The differing counts tell lines from
 * pieces: the view of the bag expects a `ProductQuantity` of '2', the order a `TotalItems` of '3'.
 */
const bag = {
  totalPrice: { amount: '3898.50', currencyCode: 'INR' },
  lineItems: { edges: [line(1), line(2)] },
};
const order = { id: 'gid://shopify/Order/77', name: '#1007', orderNumber: 1007 };

// The shopper must be stored before `activate`, which reads the user once to set the first
// profile.
beforeAll(() => {
  appStorageApi().setState({ user: { email: 'ada@halvorn.example', firstName: 'Ada' } });
  // An event is held back when its metric name is part of an entry here. `collection_view` has no
  // mapping, keeps its name and is stopped. `plovista_block_click` is sent as 'Plovista Block
  // Clicked', which is not part of the entry, so it still goes out.
  const denied = ['collection_view', 'plovista_block_click', 'screen_view'];
  klaviyoPlugin.activate({
    id: 'plugin-klaviyo',
    settings: {
      publicAPIKey: 'Demo01',
      blackListedEvents: [null, ...denied.map((eventName) => ({ eventName }))],
    },
  });
});

// The exact list of calls allows for no other `identify` before this test. At activation missing
// fields are sent as empty texts, whereas a login passes on the email alone.
test('the shopper is known from the start, and by each login', () => {
  expect(Klaviyo.initialize).toHaveBeenCalledWith('Demo01');
  analytics.identify('gid://shopify/Customer/5', { email: 'bo@halvorn.example' });
  expect(jest.mocked(Klaviyo.setProfile).mock.calls).toEqual([
    [{ email: 'ada@halvorn.example', firstName: 'Ada', lastName: '', phoneNumber: '' }],
    [{ email: 'bo@halvorn.example' }],
  ]);
});

// Each row holds the app's event, its parameters, its context and the one metric expected.
// `toMatchObject` accepts further properties in a metric, but the list must have the same length,
// so a row also fails when nothing or more than one metric is recorded.
test.each<[string, UnknownRecord, UnknownRecord, unknown[]]>([
  [
    'product_added_to_cart',
    shirt,
    { product: { ...product, variants: { edges: [{ node: variant }] } } },
    [
      'App Added to Cart',
      {
        Name: 'Linen shirt',
        currency: 'INR',
        ProductID: '1',
        Price: '1299',
        Quantity: '1',
        Source,
        VariationID: '11',
        Brand: 'Halvorn',
        ProductType: 'Shirts',
        VariationTitle: '',
        ProductURL: 'https://halvorn.example/shirt',
        ImageURL: 'm.jpg',
        Categories: [' Linen', ' Summer'],
      },
    ],
  ],
  [
    'remove_from_cart',
    shirt,
    { product: { title: 'Shirt' }, variant: { node: variant } },
    ['App Removed from Cart', { Name: 'Shirt', Price: '1299', currency: 'INR', ImageURL: 'm.jpg' }],
  ],
  [
    'view_cart',
    {},
    bag,
    ['App View Cart', { TotalPrice: 3898.5, ProductQuantity: '2', ProductID: ['1', '1'] }],
  ],
  [
    'checkout_started',
    {},
    { cart: bag },
    [
      'App Checkout Started',
      {
        'Item Count': '2',
        'Customer first name': 'Ada',
        Items: [{ Id: '1', Quantity: '1' }, { Quantity: '2' }],
      },
    ],
  ],
  [
    'user_login',
    {},
    { customer: { id: 'gid://shopify/Customer/5', email: 'ada@halvorn.example', displayName: 'Ada' } },
    [
      'App Customer Logged In',
      { Email: 'ada@halvorn.example', FirstName: 'Ada', CustomerID: '5', Status: 'success' },
    ],
  ],
  [
    'plovista_block_click',
    { blockLabel: 'Sale' },
    {},
    ['App Plovista Block Clicked', { banner_name: 'Sale' }],
  ],
  [
    'filterApply',
    { filterItem: { tag: 'Linen' } },
    {},
    ['App FilterClick', { filter_click_item: '{"tag":"Linen"}' }],
  ],
  // Without a mapping an event keeps its name, and its parameters come as texts.
  [
    'cart_error',
    { a: 2, b: ['x', 'y'], c: { id: 1 }, e: undefined },
    {},
    ['App cart_error', { a: '2', b: 'x,y', c: '{"id":1}' }],
  ],
  [
    'cart_error',
    { cart: { id: 'gid://shopify/Cart/1?key=s3cret' } },
    {},
    ['App cart_error', { cart: '{"id":"gid://shopify/Cart/1?key=***"}' }],
  ],
])('%s', async (name, params, context, expected) => {
  analytics.track(name, params, context);
  expect(await metrics()).toMatchObject([expected]);
});

test('an order is told line by line and as a whole, also when it can be told only in part', async () => {
  analytics.track('checkout_completed', {}, { cart: { ...bag, order } });
  const names = { OrderId: '1007', OrderNumber: '77' };
  expect(await metrics()).toMatchObject([
    ['App Item Purchased', { ...names, OrderName: '#1007', Quantity: '1', Price: '1299.5' }],
    ['App Item Purchased', { ...names, Quantity: '2' }],
    ['App Order placed', { ...names, TotalItems: '3', TotalPrice: '3898.5', Quantity: ['1', '2'] }],
  ]);

  // The second line has neither variant nor quantity. The first is still told, and the order is
  // still recorded, with the error's text among its properties.
  analytics.track('checkout_completed', {}, { cart: { lineItems: { edges: [line(1), { node: {} }] } } });
  expect(await metrics()).toMatchObject([
    ['App Item Purchased', {}],
    ['App Order placed', { error: expect.stringContaining('"message"') }],
  ]);
});

test('a list is named after its collection, which is asked for', async () => {
  const collection = { id: 'gid://shopify/Collection/3', title: 'Linen' };
  // Queued answers are used up in order: the first view gets this collection, the second gets
  // null. Only one metric is expected, as a view without an answer is dropped. The title comes
  // from the event, the description from the answer, and the null link becomes an empty text.
  jest
    .mocked(runShopifyMethod)
    .mockResolvedValueOnce({ collection: { description: 'Cool', onlineStoreUrl: null } });
  analytics.track('view_item_list', {}, { data: { collection } });
  jest.mocked(runShopifyMethod).mockResolvedValueOnce(null);
  analytics.track('view_item_list', {}, { data: { collection } });
  expect(runShopifyMethod).toHaveBeenCalledWith('collection', { collectionId: collection.id });
  expect(await metrics()).toEqual([
    ['App Category Viewed', { CategoryName: 'Linen', CategoryURL: '', CategoryDescription: 'Cool' }],
  ]);
});

test('the shop holds metrics back, filters change what the others say, and no failure gets out', async () => {
  const told = jest.spyOn(console, 'log').mockImplementation();
  // Filters see the metric's name, not the app's: `shareProduct` arrives as 'ShareProduct'. The
  // new `eventName` returned for it is ignored, and only its `params` count.
  addFilter('klaviyoEventData', 'test', async (data) => {
    if (data.eventName === 'ShareProduct') return { eventName: 'other', params: { Name: 'changed' } };
    if (data.eventName === 'broken') throw new Error('no');
    // Null does not stop a metric. It goes out without properties, as 'App quiet' shows.
    return null;
  });
  analytics.track('collection_view');
  analytics.track('shareProduct', { product_name: 'Tie' });
  analytics.track('broken');
  analytics.track('quiet', { a: 1 });
  expect(await metrics()).toEqual([
    ['App ShareProduct', { Name: 'changed' }],
    ['App quiet', {}],
  ]);
  // The filter's error ends in the log of `recordEvent`, and the event that follows is still
  // recorded.
  expect(told).toHaveBeenCalledWith('klaviyo createEvent error ', expect.any(Error));
});

test.each([
  [{ data: { url: 'https://halvorn.example/sale' } }, 'DEEPLINK_ACTION'],
  [{ data: {} }, undefined],
])('a message %j that opened an iPhone’s app', (notification, type) => {
  // The answer is read without awaiting, so the filter behind this hook has to stay synchronous. A
  // message without a link gives null.
  const action = applyFilters('push-ios-notification-data', notification) as {
    type?: string;
  } | null;
  expect(action?.type).toBe(type);
});
