/*
 * Checks the cart limits through real cart actions and through the checkout validation. The
 * plug-in is activated once, with 3 pieces for a line and 2 for a line of polos, and those rules
 * stay in force for all tests here. The last table hands its own settings directly to the checks,
 * so there the activated limits matter only while the bag is filled.
 */
import { applyFilters } from '@plovista/core/hooks/bus';
import type { ActionRecord } from '@plovista/core/types';
import { shop as keys } from '@plovista/platform/shop';
import { addBagRule, removeBagRule } from '@plovista/shopify/actions/cart/bagRules';
import { cartActions } from '@plovista/shopify/actions/cart/cartActions';
import { manageShopifyCartMutation } from '@plovista/shopify/data/cart/change/changeInTurn';
import { getCart, saveCart, shopifyCartToLegacyCart } from '@plovista/shopify/data/cart/stored/storedCart';
import { openShop } from '@plovista/shopify/testing/openShop';
import { cartLimit } from './cartLimit';
import { checkCartLimit } from './checkCartLimit';
import { limitCartValueAndQty } from './limitCartValueAndQty';
import type { CartLimitSettings } from './limitSettings';

const shop = openShop(cartActions);

const shirt = 'white-oxford-button-down-shirt';
const polo = 'navy-pique-polo';
const belt = 'full-grain-leather-belt';
const full = 'Three of a kind';

const idOf = (handle: string) => shop.variantOf(handle).id;
/**
 * The variant id sits inside a node here, while MANAGE_CART gives it as variantId; the limits have
 * to read both forms.
 */
const add = (handle: string, quantity = 1) =>
  shop.run({ action: 'ADD_TO_CART_V2', params: { variant: { node: { id: idOf(handle) } }, quantity } });
const addAll = (...handles: string[]) =>
  shop.run({
    action: 'MANAGE_CART',
    params: { lineItemsToAdd: handles.map((handle) => ({ variantId: idOf(handle), quantity: 1 })) },
  });
const lines = () => getCart()?.lines.nodes ?? [];
/**
 * Lines are found by their position when the call is made, so an index refers to the bag as it was
 * before any change started alongside.
 */
const count = (index: number, quantity: number) =>
  shop.run({ action: 'UPDATE_CART_V2', params: { lineItemId: lines()[index]?.id, quantity } });
const bag = () => lines().map(({ merchandise, quantity }) => `${quantity} ${merchandise.product.handle}`);

/**
 * The placeholder shows that the message is filled in for the line concerned and not returned as
 * written.
 */
const polos: CartLimitSettings['collection_based_limits'] = [
  {
    collections: [{ collection_id: keys.catalogue.polos }],
    enable_item_quantity_limit: true,
    item_quantity_value_limit: '2',
    item_quantity_limit_error_message: 'Two of {{lineItem.title}}',
  },
];

beforeAll(() =>
  cartLimit.activate({
    id: cartLimit.id,
    settings: {
      enable_item_quantity_limit: true,
      item_quantity_value_limit: '3',
      item_quantity_limit_error_message: full,
      collection_based_limits: polos,
    },
  }),
);

beforeEach(() => {
  jest.spyOn(console, 'error').mockImplementation();
  // Well above the quantities used below, so that a refusal comes from a limit and not from a lack
  // of stock.
  for (const handle of [shirt, polo, belt]) shop.variantOf(handle).stock = 100;
});

test('a line takes no more than its limit, from wherever it is added and however quickly', async () => {
  // The first call leaves 2 shirts, the second has room for one of its two, and the third finds
  // none. Were they judged against the same empty bag, all three would pass.
  expect(await Promise.all([add(shirt, 2), add(shirt, 2), add(shirt)])).toEqual([
    { status: 'success', message: 'Added to cart' },
    // One of two.
    { status: 'fail', message: full },
    { status: 'fail', message: full },
  ]);
  // A full line does not hold up the rest of the change: the belt goes in although the shirt is
  // dropped.
  expect(await addAll(shirt, belt)).toEqual({ status: 'error', message: full });
  expect(bag()).toEqual([`3 ${shirt}`, `1 ${belt}`]);
  // The 9 is cut to 3, after which the added belt finds no room.
  const [, raised] = await Promise.all([count(1, 2), count(1, 9), addAll(belt)]);
  expect(raised).toEqual({ status: 'fail', message: full });
  expect(bag()).toEqual([`3 ${shirt}`, `3 ${belt}`]);
  // Two entries for the same polo in one change count together, which makes 2 and is still
  // allowed.
  await addAll(polo, polo);
  // Lowering the shirts to 1 makes room for the 2 that follow. An addition judged against the old
  // count of 3 would have been refused.
  await Promise.all([count(0, 1), add(shirt, 2)]);
  expect(bag()).toEqual([`3 ${shirt}`, `3 ${belt}`, `2 ${polo}`]);
  // The filter only lowers a maximum: 1000 becomes 3, while 2 stays 2.
  expect([1000, 2].map((most) => applyFilters('max-quantity-cart', most, { lineItem: {} }))).toEqual([3, 2]);
});

test('what another phone has added counts, and so does what goes along with a change', async () => {
  await shop.login();
  await add(shirt, 1);
  const before = getCart();
  await add(shirt, 2);
  // Puts the older copy back, so this phone believes in 1 shirt while the shop holds 3. Judged by
  // that copy there would be room for 2 more, and the next addition would wrongly succeed.
  saveCart(before);
  expect(await add(shirt)).toEqual({ status: 'fail', message: full });

  addBagRule('grow', {
    about: 'sizes',
    // Turns the shirt line into 5 belts while 2 more belts are being added. The update is cut to
    // 3, and the new belts find no room beside it, which leaves 3.
    rule: (change) => ({
      ...change,
      lineItemsToUpdate: [{ id: lines()[0]?.id ?? '', variantId: idOf(belt), quantity: 5 }],
    }),
  });
  expect(await add(belt, 2)).toEqual({ status: 'fail', message: full });
  // Rules are shared by the tests, so this one must not stay behind.
  removeBagRule('grow');
  expect(bag()).toEqual([`3 ${belt}`]);
});

test('a line above the limit of its collection is set back, and never up again', async () => {
  // Three polos pass the general limit of 3 and are then set back to the collection's 2.
  expect(await add(polo, 3)).toEqual({ status: 'fail', message: 'Two of Navy Piqué Polo' });
  expect(bag()).toEqual([`2 ${polo}`]);
  // Whoever adds them shows what the action answers.
  expect(shop.messages()).toEqual([]);
  const [line] = shopifyCartToLegacyCart().lineItems.edges;
  if (!line) throw new Error('The bag is empty');
  const about = { lineItem: line, currentCart: shopifyCartToLegacyCart() };
  // The card speaks as soon as the limit is reached: 2 of 2 is enough, although nothing is set
  // back at that number.
  expect(applyFilters('cart-limit-line-item-validate-messages', [], about)).toEqual([
    {
      messageId: 'item_quantity_limit_reached',
      lineItemId: line.node.id,
      errorMessage: 'Two of Navy Piqué Polo',
    },
  ]);

  // The later wish for 1 must survive the correction of the earlier 3. A correction to 2 that
  // arrived late would raise the line again.
  await Promise.all([count(0, 3), count(0, 1)]);
  expect(bag()).toEqual([`1 ${polo}`]);
});

// Neither action touches a line, so the correction travels with a change that has nothing to do
// with it, and the message has to be shown separately.
test.each([
  ['an order note', 'ADD_ORDER_NOTE', { orderNote: 'Ring twice' }],
  [
    'an attribute',
    'UPDATE_CART_CUSTOM_ATTRIBUTES',
    { cartCustomAttributes: [{ key: 'gift', value: 'yes' }] },
  ],
])('who only writes %s is told what is set back meanwhile', async (_name, action, params) => {
  // As on the web, where nobody sets anything back.
  await manageShopifyCartMutation({ lineItemsToAdd: [{ variantId: idOf(polo), quantity: 3 }] });
  await shop.run({ action, params });
  expect([bag(), shop.messages()]).toEqual([[`2 ${polo}`], ['Two of Navy Piqué Polo']]);
});

test('what is put in while another line is set back has been put in', async () => {
  await manageShopifyCartMutation({ lineItemsToAdd: [{ variantId: idOf(polo), quantity: 3 }] });
  // The polo's message must not turn the belt's answer into a failure; it goes out as an alert of
  // its own.
  expect(await add(belt)).toEqual({ status: 'success', message: 'Added to cart' });
  expect(bag()).toEqual([`2 ${polo}`, `1 ${belt}`]);
  const alert = { action: 'SHOW_ALERT', params: { title: 'Two of Navy Piqué Polo' } };
  expect(shop.dispatched).toContainEqual(alert);
});

/**
 * The bag of the table holds 5 pieces, so this limit is exceeded by 1.
 */
const counted = { enable_quantity_limit: true, quantity_value_limit: '4' };

/** For three shirts of 2490 and two belts of 1990. */
test.each<[string, CartLimitSettings, string | undefined, string[]]>([
  ['nothing set', { quantity_value_limit: '', total_value_limit: '' }, undefined, []],
  ['no limit', { ...counted, quantity_value_limit: '-1', total_value_limit: '1,00,000' }, undefined, []],
  [
    'a value',
    { total_value_limit: '11249.5' },
    'Please remove 200.50 worth of items from your cart to proceed with checkout',
    ['cart_value_limit_exceeded'],
  ],
  [
    'a value that is not in force',
    { total_value_limit: '11249.5', enable_limit_cart_total_value: false },
    undefined,
    ['cart_value_limit_exceeded'],
  ],
  [
    'a count',
    { ...counted, quantity_limit_error_message: '{{totalDifference}} too many' },
    '1 too many',
    ['cart_quantity_limit_exceeded'],
  ],
  [
    'the pieces of a line',
    { enable_item_quantity_limit: true, item_quantity_value_limit: '2' },
    'You have reached the maximum quantity allowed (2) for "White Oxford Button-Down Shirt". Please remove items to continue your checkout.',
    ['cart_item_quantity_limit_exceeded'],
  ],
  [
    'what comes from collections',
    {
      ...counted,
      collection_based_limits: [
        { collections: [{ collection_id: keys.catalogue.polos }], ...counted, quantity_value_limit: '0' },
        {
          collections: [{ collection_id: keys.catalogue.allShirts }],
          ...counted,
          quantity_value_limit: '2',
          enable_collection_cart_value_limit: true,
          collection_cart_value_limit: '7000',
        },
      ],
    },
    'You have exceeded maximum cart Quantity',
    ['collection_quantity_exceeded', 'collection_cart_value_exceeded', 'cart_quantity_limit_exceeded'],
  ],
])(
  'a checkout stops at the first limit that the bag exceeds, and its page tells all: %s',
  async (_name, settings, message, ids) => {
    // Three shirts just fit the activated line limit. The bag comes to 3 x 2490 + 2 x 1990 =
    // 11450, which is 200.50 above 11249.5; the shirts alone make 7470, above the 7000 of their
    // collection.
    await add(shirt, 3);
    await add(belt, 2);
    const currentCart = shopifyCartToLegacyCart();
    // The page reports in a fixed order, collections, lines, count and value, and ignores the
    // switches of the limits for the whole cart.
    expect(checkCartLimit(currentCart, settings).map(({ messageId }) => messageId)).toEqual(ids);

    const said: unknown[] = [];
    const deps = { handleAction: async ({ params }: ActionRecord) => void said.push(params?.title) };
    const check = limitCartValueAndQty({ ...settings, disable_checkout: true });
    // Given a promise here and a plain state further down, since the validation accepts either.
    const answer = await check(Promise.resolve({ currentCart }), deps);
    // Without an excess the state comes back as it was, so canCheckout stays undefined and does
    // not become true.
    expect([said, answer.canCheckout]).toEqual(message ? [[message], false] : [[], undefined]);

    // Without disable_checkout the shopper may be told of an excess, but the checkout is not
    // stopped.
    const warn = await limitCartValueAndQty(settings)({ currentCart }, deps);
    expect(warn.canCheckout).toBeUndefined();
  },
);
