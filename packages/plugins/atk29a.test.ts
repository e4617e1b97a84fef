import { defaultHooks } from '@plovista/core/hooks/bus';
import { resourceStore } from '@plovista/core/services/resourceStore';
import { cartActions } from '@plovista/shopify/actions/cart/cartActions';
import { getCart } from '@plovista/shopify/data/cart/storedCart';
import { openShop } from '@plovista/shopify/testing/openShop';
import { buyXGetYPlugin } from './plovista-buy-x-get-y/buyXGetY';
import { freeGift } from './plovista-free-gift/freeGift';
import { cartLimit } from './plovista-shopify-cart-limit/cartLimit';

const shop = openShop(cartActions);
const belt = 'full-grain-leather-belt';
const tie = 'silk-knit-tie';
const socks = 'ribbed-cotton-socks';
const add = (handle: string, quantity = 1) =>
  shop.run({
    action: 'ADD_TO_CART_V2',
    params: { variant: { node: { id: shop.variantOf(handle).id } }, quantity },
  });
const lines = () => getCart()?.lines.nodes ?? [];
const bag = () =>
  lines().map(
    ({ merchandise, quantity, attributes }) =>
      `${quantity} ${merchandise.product.handle} ${attributes.map(({ key, value }) => `${key}=${value}`).join()}`,
  );
beforeEach(() => {
  jest.spyOn(console, 'error').mockImplementation();
  resourceStore.clear();
  for (const handle of [belt, tie, socks]) shop.variantOf(handle).stock = 100;
});
const off = () => {
  for (const point of ['manage-cart-before-update', 'manage-cart-after-response'] as const)
    for (const name of [
      'plovista-buy-x-get-y-plugin',
      'plovista-free-gift-plugin',
      'cart-product-qty-limit-handler',
    ])
      defaultHooks.removeFilter(point, `${point}-${name}`);
};
afterEach(off);

const cases: [string, () => string][] = [
  ['gone', () => 'gid://shopify/ProductVariant/1'],
  ['malformed', () => 'tie'],
  ['numeric', () => '4711'],
  [
    'sold out',
    () => {
      shop.variantOf(socks).stock = 0;
      return shop.variantOf(socks).id;
    },
  ],
];
describe.each(['pre-cart-response', undefined])('buy x get y, %s', (trigger) => {
  test.each(cases)('reward %s', async (_, reward) => {
    const free_gifts = [
      {
        status: true,
        products_required: [{ variant_gid: shop.variantOf(belt).id }],
        products_to_add: [{ variant_gid: reward() }, { variant_gid: shop.variantOf(tie).id }],
      },
    ];
    buyXGetYPlugin.activate({ id: 'x', settings: { trigger, free_gifts } });
    const answer = await add(belt);
    console.log(trigger, _, answer, bag());
  });
});

const good = (more = {}) => ({
  name: 'Good',
  status: true,
  type: 'always',
  products: [{ product_gid: shop.variantOf(tie).product.id, variant_gid: shop.variantOf(tie).id }],
  ...more,
});
const oneOf = (more: object) => ({ ...good(), name: 'bad', ...more });
test.each<[string, () => unknown]>([
  ['number name', () => oneOf({ name: 2024 })],
  ['no name', () => oneOf({ name: undefined })],
  ['null', () => null],
  ['text', () => 'x'],
  ['products text', () => oneOf({ products: 'abc' })],
  ['products null', () => oneOf({ products: null })],
  ['products [null]', () => oneOf({ products: [null, {}] })],
  ['gid malformed', () => oneOf({ products: [{ product_gid: 'tie', variant_gid: 'tie' }] })],
  ['gid numeric', () => oneOf({ products: [{ product_gid: 4711, variant_gid: 3 }] })],
  ['gid null', () => oneOf({ products: [{ product_gid: null, variant_gid: null }] })],
  ['amount 50,000', () => oneOf({ type: 'cart_value', cart_value_amount: '50,000' })],
  ['amount missing, repeated', () => oneOf({ type: 'cart_value', condition_repeat_count: '3' })],
  ['coupon codes text', () => oneOf({ type: 'coupon_code', coupon_codes: 'ABC' })],
  [
    'coupon code number',
    () => oneOf({ type: 'coupon_code', coupon_codes: [{ value: 5 }], excluded_coupon_codes: [{ value: 7 }] }),
  ],
  ['proto type', () => oneOf({ type: 'constructor' })],
  [
    'collections text',
    () =>
      oneOf({
        type: 'cart_value',
        cart_value_amount: 1e9,
        cart_value_condition: 'include_collection',
        collections: 'all',
      }),
  ],
  ['attributes wild', () => oneOf({ name: 'wild', attributes: [{ key: null, value: 5 }, {}] })],
  [
    'message wild',
    () => oneOf({ type: 'cart_value', cart_value_amount: 1e9, pre_offer_apply_cart_message: { a: 1 } }),
  ],
  [
    'repeat huge',
    () => oneOf({ type: 'cart_value', cart_value_amount: '1e9', condition_repeat_count: 1e12 }),
  ],
  [
    'repeat negative',
    () => oneOf({ type: 'cart_value', cart_value_amount: '1e9', condition_repeat_count: -4 }),
  ],
  ['tags text', () => oneOf({ user_tags_include: 'vip' })],
])('gift beside a bad rule: %s', async (name, bad) => {
  let failed: unknown;
  try {
    freeGift.activate({ id: freeGift.id, settings: { free_gifts: [bad(), good()] } as never });
  } catch (e) {
    failed = e;
  }
  const answer = await add(belt);
  console.log(name, failed, JSON.stringify(answer), bag());
});
test.each([['-1'], ['0'], ['1,000'], [''], ['abc']])('limit %s', async (limit) => {
  cartLimit.activate({
    id: cartLimit.id,
    settings: { enable_item_quantity_limit: true, item_quantity_value_limit: limit },
  });
  const answer = await add(belt, 3);
  console.log('limit', limit, JSON.stringify(answer), bag());
});
