import { analytics } from '@plovista/core/analytics/analytics';
import { applyFilters } from '@plovista/core/hooks/bus';
import { emitEvent, onEvent } from '@plovista/core/hooks/events';
import { appStorageApi } from '@plovista/core/state/appStorage';
import type { UnknownRecord } from '@plovista/core/types';
import { simpleLocalStore } from '@plovista/platform/simpleLocalStore';
import { shopifyCartToLegacyCart } from '@plovista/shopify/data/cart/stored/storedCart';
import { openShop } from '@plovista/shopify/testing/openShop';
import { getStorePincode, setStorePincode } from '../cache';
import { activateAnalytics } from './activateAnalytics';
import { GoogleAnalytics } from './GoogleAnalytics';

jest.mock('@plovista/platform/idle', () => ({ whenIdle: (work: () => void) => work() }));

const shop = openShop();
const track = jest.spyOn(analytics, 'track');
const hearOfUser = jest.fn();
const settled = () => new Promise((resolve) => setTimeout(resolve, 20));

interface Answer {
  params: UnknownRecord & { items?: UnknownRecord[] };
}
const tell = (
  service: 'firebase' | 'klaviyo' | 'moengage',
  eventName: string,
  params: UnknownRecord,
  eventObject: UnknownRecord = {},
) => applyFilters(`${service}EventData`, { eventName, params, eventObject }) as Answer;

beforeAll(() => {
  onEvent('firebase-user', hearOfUser);
  activateAnalytics();
});
beforeEach(() => {
  track.mockClear();
  hearOfUser.mockClear();
});

const attributes = [
  { key: '_referrerName', value: 'linen' },
  { key: '_referrerTitle', value: 'Linen shirts' },
];
const variant = {
  id: 'gid://shopify/ProductVariant/11',
  title: 'Default Title',
  price: { amount: '899.50' },
  selectedOptions: [{ name: 'Color', value: 'Navy' }],
};
const product = {
  id: 'gid://shopify/Product/1',
  title: 'Linen shirt',
  productType: 'Shirt',
  custom_colour: { value: '["Navy","Sand"]' },
  variants: { edges: [{ node: variant }] },
};
const line = {
  id: 'gid://shopify/CartLine/5',
  title: 'Linen shirt',
  quantity: 3,
  customAttributes: attributes,
};
const bag = { lineItems: { edges: [{ node: { ...line, variant: { ...variant, product } } }] } };
const fromLinen = { item_list_id: 'linen', item_list_name: 'Linen shirts' };

test.each<[string, UnknownRecord, UnknownRecord, UnknownRecord, UnknownRecord]>([
  [
    'view_item',
    { value: 899.5, eventCategory: 'Product Screen' },
    { product, referrer: { title: 'Linen shirts' } },
    { item_list_id: 'NA', item_list_name: 'Linen shirts', item_category5: 'Navy', price: 899.5, quantity: 1 },
    { currency: 'INR' },
  ],
  [
    'add_to_cart',
    { value: 899.5, eventCategory: 'Product Screen' },
    { product, variant: { node: variant }, customAttributes: attributes },
    { ...fromLinen, item_category5: 'Navy,Sand', item_id: '1', item_variant: 'NA', price: 899.5 },
    { currency: 'INR' },
  ],
  [
    'remove_from_cart',
    { value: 1, eventCategory: '' },
    { product, variant, prevCart: bag, currentLineItemId: line.id },
    { ...fromLinen, item_category5: 'Navy', price: 899, quantity: 1 },
    { value: 899 },
  ],
  [
    'view_cart',
    {},
    bag,
    { ...fromLinen, item_id: '5', item_name: 'Linen shirt', price: 899, quantity: 3 },
    {},
  ],
  ['begin_checkout', {}, { cart: bag }, { item_category5: 'Navy', quantity: 3 }, { coupon: 'NA' }],
  [
    'purchase',
    {},
    { cart: bag },
    { item_category5: 'NA', quantity: 1, price: 899 },
    { tax: 'NA', coupon: 'NA' },
  ],
])('Firebase is told of "%s" as the reports want it', (event, params, context, item, more) => {
  const told = tell('firebase', event, { ...params, user_id: 'gid://shopify/Customer/7' }, context).params;
  expect(told).toMatchObject({ ...more, user_type_event: 'guest', User_ID_event: 'NA', Pincode: 'NA' });
  expect(told.items).toEqual([
    expect.objectContaining({ item_brand: 'Halvorn', item_category: 'Shirt', ...item }),
  ]);
  expect(told).not.toHaveProperty('user_id');
  expect(told).not.toHaveProperty('eventCategory');
});

test('the bag of the shop can be reported, and an event that says too little still goes out', async () => {
  const cart = shopifyCartToLegacyCart(await shop.fillBag('silk-knit-tie'));
  const [item] = tell('firebase', 'view_cart', {}, cart).params.items ?? [];
  expect(item).toMatchObject({ item_name: 'Silk Knit Tie', quantity: 1, price: expect.any(Number) });
  expect(tell('firebase', 'view_item', { value: 1 }).params).toMatchObject({ user_type_event: 'guest' });
});

test('screens and promotions are reported for customers only, with where they are', async () => {
  const promotion = {
    blockClientId: 'banner-1',
    blockAttributes: { __plovista_analytics: { blockLabel: 'Top', resourceName: 'Linen' } },
  };
  analytics.page('home', 'Home');
  tell('firebase', 'plovista_block_click', {}, promotion);
  await settled();
  expect(track).not.toHaveBeenCalled();

  await shop.login();
  await simpleLocalStore.save('storePincode', '411001');
  analytics.page('home', 'Home');
  analytics.page('unheard-of', 'Another');
  tell('firebase', 'plovista_block_click', {}, promotion);
  await GoogleAnalytics('Pincode_Search', { pincodeNumber: '' });
  await settled();
  const told = track.mock.calls.map(([name, params]) => [name, params]);
  const customer = { user_type_event: 'logged in', User_ID_event: expect.stringMatching(/^\d+$/) };
  const items = expect.objectContaining({ promotion_id: 'banner-1', creative_name: 'Top' });
  expect(told).toEqual([
    ['screen_view', expect.objectContaining({ ...customer, screen_name: 'Home Screen', Pincode: '411001' })],
    ['select_promotion', expect.objectContaining({ items })],
    ['Pincode_Search', expect.objectContaining({ Pincode: '' })],
  ]);
});

test('a logout forgets what the shopper did, and nothing that is set up on the phone', async () => {
  appStorageApi().setState({ language: 'ar', country: 'AE' });
  setStorePincode('411001');
  await simpleLocalStore.save('deliveryPincode', '411001');
  await simpleLocalStore.save('_plovista_install_id', 'phone-1');
  emitEvent('user.logout', {});
  tell('firebase', 'user_logged_out', {});
  await settled();
  expect(await simpleLocalStore.get('deliveryPincode')).toBeNull();
  expect(getStorePincode()).toBeNull();
  expect(await simpleLocalStore.get('_plovista_install_id')).toBe('phone-1');
  expect(appStorageApi().getState()).toMatchObject({ language: 'ar', country: 'AE' });
  expect(hearOfUser).toHaveBeenCalledWith({
    id: null,
    properties: expect.objectContaining({ User_ID: 'NA', user_type: 'guest' }),
  });
});

test('Klaviyo learns where a store was looked for, and which collection was seen', async () => {
  const search = { Pincode: '411001', city: 'NA', state: 'MH', country: 'IN', lat: 'NA', lng: 'NA' };
  expect((await tell('klaviyo', 'Pincode_Search', search)).params).toEqual({
    pincodeNumber: '411001',
    city: '',
    state: 'MH',
    country: 'IN',
    latlong: '',
  });
  const [collection] = shop.records.collections;
  const eventParams = { item_list_id: collection?.id.split('/').at(-1), item_list_name: 'Linen' };
  expect((await tell('klaviyo', 'Category Viewed', {}, { eventParams })).params).toMatchObject({
    CategoryName: 'Linen',
    CategoryDescription: collection?.description,
  });
});

test('MoEngage learns of products and of what is checked out', async () => {
  const sold = { ...product, handle: 'linen-shirt', collections: { edges: [{ node: { title: 'Linen' } }] } };
  expect(
    (await tell('moengage', 'Product Viewed', { productType: 'x' }, { product: sold })).params,
  ).toMatchObject({
    'Variant Title': '',
    'Variant ID': '11',
    'Product URL': expect.stringMatching(/\/products\/linen-shirt$/),
    'Product Collection': 'Linen',
  });
  const { params } = await tell('moengage', 'Checkout Started', { 'Vendor name': 'x' }, { cart: bag });
  expect(params).toMatchObject({ Quantity: [3], 'Variant ID': ['11'] });
  expect(params).not.toHaveProperty('Vendor name');
});
