import { applyFilters } from '@plovista/core/hooks/bus';
import { resourceStore } from '@plovista/core/services/resourceStore';
import { forgetReads } from '@plovista/core/services/sharedReads';
import { shop as keys } from '@plovista/platform/shop';
import { cartActions } from '@plovista/shopify/actions/cart/cartActions';
import { cartDiscountCodesUpdate } from '@plovista/shopify/data/cart/change/directMutations';
import { getCart, shopifyCartToLegacyCart } from '@plovista/shopify/data/cart/stored/storedCart';
import { openShop } from '@plovista/shopify/testing/openShop';
import { evaluateFreeGifts } from './evaluateFreeGifts';
import { freeGift } from './freeGift';
import { expandRepeatedRules, type FreeGiftRule, isUserEligibleForGift } from './giftRules';
import { readCartCollections } from './readCartCollections';

const shop = openShop(cartActions);
const { catalogue } = keys;

const linenShirt = 'white-irish-linen-shirt';
const belt = 'full-grain-leather-belt';

const giftOf = (handle: string) => ({
  product_gid: shop.variantOf(handle).product.id,
  variant_gid: shop.variantOf(handle).id,
});
const gone = { product_gid: 'gid://shopify/Product/1', variant_gid: 'gid://shopify/ProductVariant/1' };

const ruleOf = (rule: FreeGiftRule): FreeGiftRule => ({
  name: 'Summer Gift',
  status: true,
  products: [giftOf('silk-knit-tie')],
  pre_offer_apply_cart_message: 'Add {{difference}}',
  ...rule,
});

beforeAll(() => readCartCollections(10, 'test'));
beforeEach(() => {
  jest.spyOn(console, 'error').mockImplementation();
  resourceStore.clear();
});

const linen = [{ collection_id: catalogue.linen }];
const codes = (...values: string[]) => values.map((value) => ({ value }));

/** For a linen shirt of 3490, less 523.50 by a code, and a belt of 1990. Another code of the bag does nothing. */
test.each<[string, FreeGiftRule, 'given' | string | undefined]>([
  ['enough value', { type: 'cart_value', cart_value_amount: '4956.5' }, 'given'],
  ['too little value', { type: 'cart_value', cart_value_amount: '5000' }, 'Add 44'],
  [
    'too much value',
    { type: 'cart_value', cart_value_amount: '100', cart_value_amount_upper_limit: '4956.5' },
    undefined,
  ],
  [
    'value before discounts',
    {
      type: 'cart_value',
      cart_value_amount: '5480',
      cart_value_include_discount_code_types: codes('DiscountCodeApplication'),
    },
    'given',
  ],
  ['enough items', { type: 'cart_quantity', cart_value_amount: '2' }, 'given'],
  [
    'too few items of a collection',
    {
      type: 'cart_quantity',
      cart_value_amount: '2',
      cart_value_condition: 'include_collection',
      collections: linen,
    },
    'Add 1',
  ],
  [
    'too little value outside a collection',
    {
      type: 'cart_value',
      cart_value_amount: '2000',
      cart_value_condition: 'exclude_collection',
      collections: linen,
    },
    'Add 10',
  ],
  ['a code', { type: 'coupon_code', coupon_codes: codes('linen15') }, 'given'],
  ['a code that does nothing', { type: 'coupon_code', coupon_codes: codes('DIWALI25') }, undefined],
  ['a code that rules it out', { type: 'always', excluded_coupon_codes: codes('LINEN15') }, undefined],
  ['no condition', { type: 'always' }, 'given'],
  ['no known condition', { type: 'birthday' }, undefined],
  ['no amount', { type: 'cart_value' }, undefined],
  ['an offer that has ended', { type: 'always', status: false }, undefined],
  ['a gift that the shop no longer has', { type: 'always', products: [gone] }, undefined],
  [
    'a gift in its place',
    {
      type: 'always',
      products: [{ ...gone, backup_products: [gone, giftOf('silk-knit-tie')] }, giftOf('silk-knit-tie')],
    },
    'given',
  ],
])('%s decides on a gift', async (_name, rule, expected) => {
  await shop.fillBag(linenShirt, belt);
  await cartDiscountCodesUpdate({ discountCodeList: ['LINEN15', 'DIWALI25'] });
  const { freeGiftsToAdd, nextFreeGifts } = await evaluateFreeGifts(shopifyCartToLegacyCart(), [
    ruleOf(rule),
  ]);
  const given = freeGiftsToAdd.map(() => 'given');
  expect([...given, ...nextFreeGifts.map(({ message }) => message)]).toEqual(expected ? [expected] : []);
});

test('a bag in which all has sold out earns nothing', async () => {
  await shop.fillBag(linenShirt);
  await shop.sellOut(linenShirt);
  const evaluation = await evaluateFreeGifts(shopifyCartToLegacyCart(), [ruleOf({ type: 'always' })]);
  expect(evaluation.freeGiftsToAdd).toEqual([]);
});

/** What editors may leave in the settings, beside an offer in order. A linen shirt of 3490 is in the bag. */
test.each<[string, object | null, string[]]>([
  ['nothing', null, []],
  ['a number for a name', { name: 2024 }, ['2024']],
  ['gifts that are none', { products: [null, {}, { product_gid: 'tie', variant_gid: 7 }] }, []],
  ['separators in an amount', { type: 'cart_value', cart_value_amount: '50,000' }, []],
  ['an amount left out, at each multiple of it', { type: 'cart_value', condition_repeat_count: '3' }, []],
])('an offer with %s costs only itself', async (_name, flaws, given) => {
  await shop.fillBag(linenShirt);
  const flawed = (flaws && ruleOf({ type: 'always', ...flaws })) as FreeGiftRule;
  const rules = expandRepeatedRules([flawed, ruleOf({ type: 'always', name: 'Sound' })]);
  const { freeGiftsToAdd } = await evaluateFreeGifts(shopifyCartToLegacyCart(), rules);
  expect(freeGiftsToAdd.map(({ customAttributes }) => customAttributes[2]?.value)).toEqual([
    ...given,
    'sound',
  ]);
});

test('an offer repeats at each multiple of its amount, ten times at most', () => {
  const offer = { ...ruleOf({ cart_value_amount: '500.9', condition_repeat_count: '2' }) };
  const limited = { ...offer, name: 'B', cart_value_amount_upper_limit: '800', condition_repeat_count: '99' };
  const ended = { ...offer, status: false };
  const rules = expandRepeatedRules([offer, limited, ended]).slice(3);
  expect(
    rules.map(({ name, cart_value_amount: from, cart_value_amount_upper_limit: to }) => [name, from, to]),
  ).toEqual([
    ['summergift_1', 1000, undefined],
    ['summergift_2', 1500, undefined],
    ...Array.from({ length: 10 }, (_, index) => [`b_${index + 1}`, 500 * (index + 2), 800 * (index + 2)]),
  ]);
});

test.each([
  ['a guest', {}, { enable_login_only: true }, false],
  ['a customer', { id: '1' }, { enable_login_only: true }, true],
  ['a guest', {}, { user_tags_include: [{ user_tag: 'vip' }] }, false],
  ['a friend', { id: '1', tags: ['vip'] }, { user_tags_include: [{ user_tag: 'vip' }] }, true],
  ['a reseller', { id: '1', tags: ['vip', 'trade'] }, { user_tags_exclude: [{ user_tag: 'trade' }] }, false],
  ['a guest', {}, { user_tags_exclude: [{ user_tag: 'trade' }] }, true],
])('%s (%j) with %j: %s', (_name, user, rule, isEligible) => {
  expect(isUserEligibleForGift(rule, user)).toBe(isEligible);
});

describe('in the bag', () => {
  const add = (handle: string) =>
    shop.run({ action: 'ADD_TO_CART_V2', params: { variant: { node: { id: shop.variantOf(handle).id } } } });
  const bag = () =>
    getCart()?.lines.nodes.map(({ merchandise, attributes }) =>
      [merchandise.product.handle, attributes.find(({ key }) => key === 'gift_id')?.value].join(' ').trim(),
    );

  beforeAll(() =>
    freeGift.activate({
      id: freeGift.id,
      settings: {
        can_delete_free_gift: false,
        can_modify_free_gift_quantity: false,
        free_gifts: [ruleOf({ type: 'cart_value', cart_value_amount: '3000', condition_repeat_count: '1' })],
      },
    }),
  );

  test('a gift comes beside what the shopper has bought, and only the shop takes it out', async () => {
    await add('silk-knit-tie');
    await add(belt);
    expect(bag()).toEqual(['silk-knit-tie', belt, 'silk-knit-tie summergift']);
    const mayRemove = (index: number) =>
      applyFilters('shopify-cart-can-remove-item', true, { lineItem: getCart()?.lines.nodes[index] ?? {} });
    const mayCount = (index: number) =>
      applyFilters('shopify-cart-can-update-line-item', true, {
        lineItem: getCart()?.lines.nodes[index] ?? {},
      });
    expect([0, 2].map(mayRemove)).toEqual([true, false]);
    expect([0, 2].map(mayCount)).toEqual([true, false]);

    await add(linenShirt);
    expect(bag()?.at(-1)).toBe('silk-knit-tie summergift_1');
    await shop.run({
      action: 'UPDATE_CART_V2',
      params: { lineItemId: getCart()?.lines.nodes[3]?.id, quantity: 0 },
    });
    expect(bag()).toEqual(['silk-knit-tie', belt, 'silk-knit-tie summergift']);
  });

  test('while the shop does not say what it has left, gifts stay as they are', async () => {
    await add(belt);
    shop.backend.faults.push({ match: '/shopify', sent: '$ids', status: 503 });
    resourceStore.clear();
    forgetReads();
    expect(await add(linenShirt)).toMatchObject({ status: 'success' });
    expect(bag()).toEqual([belt, linenShirt]);
    shop.backend.faults.length = 0;
    await add(belt);
    expect(bag()).toContain('silk-knit-tie summergift');
  });
});
