/*
 * Checks what a coupon would save, which coupons the page offers, and how codes go on and off a
 * cart. The tables at the top call the calculations of `couponValues` directly. The later tests
 * run `useDiscount` on a page, mostly through `openBag`, which fills the bag of the shared test
 * shop, renders the hook, and hands the stored cart to the page once an action completes. A test
 * adds its filters before the hook renders if the first coupon list is to see them.
 */
import { renderHookOnPage } from '@plovista/app/testing/onPage';
import { registerFilterDataSource } from '@plovista/core/dataSources/registerDataSources';
import { addFilter, defaultHooks } from '@plovista/core/hooks/bus';
import type { FilterCallback, FilterName } from '@plovista/core/hooks/points';
import { dispatchTo } from '@plovista/core/testing/dispatchTo';
import type { ActionRecord, UnknownRecord } from '@plovista/core/types';
import { act, renderHook } from '@testing-library/react-native';
import { cartActions } from '../../actions/cart/cartActions';
import { couponActions } from '../../actions/coupon/couponActions';
import { getCartFigures } from '../../data/cart/shown/cartModel';
import type { LegacyLineItem } from '../../data/cart/shown/legacyCart';
import { getCart } from '../../data/cart/stored/storedCart';
import { shopConfig } from '../../data/shop/shopConfig';
import { openShop } from '../../testing/openShop';
import {
  type CouponRecord,
  calculateUpdatedCartSubTotal,
  getMinimumPurchaseRequirementAmount,
  getReplacedDiscount,
  getSavingsValue,
} from './couponValues';
import { useCouponItem } from './useCouponItem';
import { useDiscount } from './useDiscount';

const shop = openShop({ ...cartActions, ...couponActions });
const logged = jest.spyOn(console, 'error').mockImplementation();

beforeAll(registerFilterDataSource);

const hooks: string[] = [];
/**
 * Notes the name of the hook as well, so that `afterEach` can take the filter off again.
 */
const filter = <Name extends FilterName>(hook: Name, callback: FilterCallback<Name>) => {
  hooks.push(hook);
  addFilter(hook, 'test', callback);
};
// The hooks are shared between tests, so a coupon list left behind would show up in the next one.
// `splice(0)` empties the notes while handing them over.
afterEach(() => {
  for (const hook of hooks.splice(0)) defaultHooks.removeFilter(hook, 'test');
});

// A cap holds a percentage down: 10 % of 999 is 99.9, which becomes 50, while a cap of '0' or none
// leaves a rounded 100. With nothing to replace, a fixed value comes back as the text it was, even
// above the subtotal. A replaced discount is taken off: 500 − 349 leaves 151, and 5 % of 3490,
// being less than 349, promises 0 and not a negative sum.
test.each<[Parameters<typeof getSavingsValue>[0], number | string]>([
  [{ discountType: 'percentage', discountValue: '10', subtotal: 999, maxDiscountValue: '50' }, 50],
  [{ discountType: 'percentage', discountValue: 10, subtotal: 299, maxDiscountValue: '50' }, 30],
  [{ discountType: 'percentage', discountValue: 10, subtotal: 999, maxDiscountValue: '0' }, 100],
  [{ discountType: 'percentage', discountValue: 10, subtotal: 999 }, 100],
  [{ discountType: 'percentage', discountValue: '', subtotal: 999 }, 0],
  [{ discountType: 'fixed', discountValue: '150', subtotal: 10 }, '150'],
  [{ discountType: 'percentage', discountValue: 15, subtotal: 3490, replacedDiscount: 349 }, 174],
  [{ discountType: 'fixed', discountValue: '500', subtotal: 3490, replacedDiscount: 349 }, 151],
  [{ discountType: 'percentage', discountValue: 5, subtotal: 3490, replacedDiscount: 349 }, 0],
  [{ discountType: 'shipping', discountValue: 10, subtotal: 999 }, 0],
])('the savings of %j are %j', (discount, savings) => {
  expect(getSavingsValue(discount)).toBe(savings);
});

// The result is the required value less what the cart has, 700 in money or 5 in items. The comma
// in '1,900' separates thousands, so 1200 is missing. A requirement that is already met gives a
// negative number: 3 − 5 = −2.
test.each([
  ['cart_value', '900', 200],
  ['cart_value', '1,900', 1200],
  ['num_items', '3', -2],
  ['cart_quantity', 8, 3],
  ['', 900, 0],
])('what lacks for "%s" of %s is %i', (requirementType, requirementValue, missing) => {
  const cart = { subtotal: 700, cartQuantity: 5 };
  expect(getMinimumPurchaseRequirementAmount({ ...cart, requirementType, requirementValue })).toBe(missing);
});

/**
 * Builds a line with just a few of its fields, hence the cast. `amount` is the price of one piece,
 * and each pair in `off` becomes a discount allocation.
 */
const line = (
  amount: string,
  quantity: number,
  tags?: string[],
  off: [type: string, amount: string][] = [],
) =>
  ({
    node: {
      quantity,
      variant: { price: { amount }, product: { tags } },
      discountAllocations: off.map(([__typename, amount]) => ({ __typename, allocatedAmount: { amount } })),
    },
  }) as LegacyLineItem;

test('a coupon that is bound to tags counts the products with one of them, and what it replaces', () => {
  const member: [string, string][] = [['AutomaticDiscountApplication', '40.0']];
  const lineItems = [
    line('200.00', 2, ['linen', 'new'], member),
    line('300.00', 1, ['wool'], [['DiscountCodeApplication', '30.0']]),
    line('50', 1, ['silk'], member),
    line('70', 1),
  ];
  const bound = (...tags: string[]): CouponRecord => ({
    calculation_based_on_tags: true,
    // Editors may leave an entry empty.
    product_tags: [null, ...tags.map((value) => ({ value }))],
  });
  const count = (coupon: CouponRecord) => calculateUpdatedCartSubTotal({ lineItems, coupon });
  // Linen and wool match the first two lines, so 2 × 200 + 300 = 700. Tags that match nothing
  // count 0, while a coupon that is not bound to tags gives null, so a caller can tell the two
  // apart.
  expect([count(bound('linen', 'wool')), count(bound('denim')), count({})]).toEqual([700, 0, null]);
  const replaced = (coupon: CouponRecord) => getReplacedDiscount({ lineItems, coupon });
  // The automatic 40 on the linen line is replaced. The 30 on the wool line comes from a code and
  // does not count, nor does the 40 on the silk line, which has neither tag.
  expect([replaced(bound('linen', 'wool')), replaced(bound('denim')), replaced({})]).toEqual([40, 0, 0]);
});

/** The page of a bag with a shirt in it, which takes over what each action leaves. */
async function openBag(
  answer?: (action: ActionRecord) => unknown,
  garment = 'white-oxford-button-down-shirt',
) {
  const shirt = shop.records.products.find(({ handle }) => handle === garment);
  const variant = shirt?.variants.find(({ stock }) => stock > 2);
  await shop.run({ action: 'ADD_TO_CART_V2', params: { variant: { node: { id: variant?.id } } } });
  // Forgets the add-to-cart action, so that the list holds what the test itself dispatches.
  // Setting the length empties the array in place.
  shop.dispatched.length = 0;
  // `page` is declared further down, which works because this callback first runs when the hook
  // dispatches something, after the rendering. An `answer` takes the place of the shop; if it
  // rejects, the page's cart stays as it was.
  const onAction = dispatchTo(async (action) => {
    const result = await (answer ?? shop.run)(action);
    page().setBlockData(getCart());
    return result;
  });
  const rendered = renderHookOnPage(() => useDiscount({ onAction }), { blockData: getCart() });
  const { result, page } = rendered;
  // Reads `result.current` at the time of the call, so that each operation uses the callbacks of
  // the latest render.
  const run = (operate: (coupons: typeof result.current) => unknown) =>
    act(async () => void (await operate(result.current)));
  // Lets the promises that the first render started settle, such as the coupon list, before a test
  // looks at the result.
  await act(async () => {});
  return { ...rendered, run };
}

test('a code is applied and taken off', async () => {
  filter('plovista-coupon-title-display', (code) => code.toLowerCase());
  const { result, run, page } = await openBag();
  act(() => page().setPageStateVar('applyCouponModalVisible', true));

  await run(({ onApplyCoupon }) => onApplyCoupon('NOTHING'));
  expect(page().applyCouponModalVisible).toBe(true);
  expect(result.current).toMatchObject({ hasCouponApplied: false, couponMessage: '', couponTitle: '' });

  const referrer = { name: 'coupon-list-page' };
  await run(({ onApplyCoupon }) => onApplyCoupon(' WELCOME10 ', { referrer }));
  expect(shop.dispatched.at(-1)?.params).toEqual({ coupon: 'WELCOME10', referrer });
  expect(page().applyCouponModalVisible).toBe(false);
  expect(result.current).toMatchObject({
    hasCouponApplied: true,
    couponTitle: 'WELCOME10',
    couponTitleDisplay: 'welcome10',
    couponMessage: 'Coupon Applied Successfully',
    canShowSuccessMessage: true,
    isCouponApplyingLoading: false,
  });

  // The two calls reset different state: the first clears the page's success flag, the second the
  // message that the hook keeps.
  await run(({ dissmissSuccessMessage }) => dissmissSuccessMessage());
  await run(({ onRemoveCoupon }) => onRemoveCoupon('WELCOME10'));
  expect(result.current).toMatchObject({
    hasCouponApplied: false,
    couponMessage: '',
    canShowSuccessMessage: false,
    isCouponRemovingLoading: false,
  });
});

// Both rows end in the same `catch`: a rejected action throws by itself, and an empty answer makes
// the hook throw. The caller then gets undefined instead of a rejection.
test.each<[string, () => unknown]>([
  ['fails', () => Promise.reject(new Error('Offline'))],
  ['answers nothing', () => undefined],
])('an action that %s applies nothing', async (_, answer) => {
  const { result, run } = await openBag(answer);
  await run(async ({ onApplyCouponList }) => expect(await onApplyCouponList(['A', 'B'])).toBeUndefined());
  expect(result.current).toMatchObject({
    couponMessage: 'Something went wrong!',
    isCouponApplyingLoading: false,
    canShowSuccessMessage: false,
  });
  expect(logged).toHaveBeenCalled();
});

test('a discount without a code is found on the lines, where the cart does not name it', async () => {
  const automatic = {
    __typename: 'CartAutomaticDiscountAllocation',
    discountApplication: {},
    discountedAmount: { amount: '50' },
    title: 'Diwali',
  };
  const { result, page } = await openBag();
  const [shirt] = getCart()?.lines.nodes ?? [];
  // The discount is put on a line alone, so the hook must fall back to the lines. The stored
  // `discountedAmount` comes out as `allocatedAmount`.
  const lines = { nodes: [{ ...shirt, discountAllocations: [automatic] }] };
  await act(async () => page().setBlockData({ ...getCart(), lines }));
  expect(result.current).toMatchObject({
    hasAutomaticDiscountApplied: true,
    appliedAutomaticDiscountItem: { title: 'Diwali', allocatedAmount: { amount: '50' } },
    hasCouponApplied: false,
  });
});

describe('the coupon list', () => {
  const coupons: CouponRecord[] = [
    { coupon: 'TEN', value_type: 'percentage', value: '10' },
    { coupon: 'OFF50', value_type: 'fixed', value: '50' },
  ];
  const codes = (list: UnknownRecord[]) => list.map(({ coupon }) => coupon);

  test('is measured on the cart, and sorted by plug-ins', async () => {
    filter('shopify-coupons-list', async (list) => [...(await list), ...coupons]);
    filter('coupon-list-sort', (list) => list.reverse());
    filter('app-coupon-is-valid', (validity, { coupon, cartSubTotalAmount }) =>
      coupon.coupon === 'TEN' ? { valid: false, message: `Not for ${cartSubTotalAmount}` } : validity,
    );
    const { result, page } = await openBag();
    const total = result.current.cartSubTotalAmount;
    expect(total).toBeGreaterThan(0);
    expect(result.current).toMatchObject({
      couponsListLoading: false,
      couponsList: [
        { coupon: 'OFF50', isValid: true, validMessage: false, calculatedSavingsValue: '50' },
        { coupon: 'TEN', isValid: false, validMessage: `Not for ${total}` },
      ],
    });
    expect(coupons[0]).not.toHaveProperty('isValid');

    const amount = { amount: '2000.00', currencyCode: 'INR' };
    await act(async () => page().setBlockData({ ...getCart(), estimatedCost: { totalAmount: amount } }));
    expect(result.current.couponsList[1]?.calculatedSavingsValue).toBe(200);

    const [, ten] = result.current.couponsList;
    if (!ten) throw new Error('The list has lost a coupon');
    // Each call renders the card afresh, so the second one sees the filter that is added in
    // between.
    const card = () => renderHook(() => useCouponItem({ item: ten })).result.current;
    expect(card()).toMatchObject({ coupon: 'TEN', isValid: false, calulatedSavingsValue: 200 });
    expect(card().calulatedSavings).toMatch(/200/);
    filter('app-coupon-enable-all-coupons', () => true);
    expect(card().isValid).toBe(true);
  });

  test('promises members only what they save beyond their discount, which such a code replaces', async () => {
    const linen = { calculation_based_on_tags: true, product_tags: [{ value: 'Linen' }] };
    filter('shopify-coupons-list', async () => [{ ...linen, value_type: 'percentage', value: '15' }]);
    await shop.login();
    const { result } = await openBag(undefined, 'white-irish-linen-shirt');
    // 15 % of 3490 is 523.5, but the code would replace the members' 349. The 174.5 that remains
    // is promised as 174.
    expect(result.current.couponsList[0]?.calculatedSavingsValue).toBe(174);
  });

  test('measures no coupon on products that have sold out', async () => {
    const linen = { calculation_based_on_tags: true, product_tags: [{ value: 'Linen' }] };
    filter('shopify-coupons-list', async () => [{ ...linen, value_type: 'percentage', value: '15' }]);
    const seen: number[] = [];
    filter('app-coupon-is-valid', (validity, { lineItems }) => {
      seen.push(lineItems.length);
      return validity;
    });
    await shop.fillBag('white-irish-linen-shirt', 'full-grain-leather-belt');
    await shop.sellOut('white-irish-linen-shirt');
    renderHookOnPage(() => useDiscount(), { blockData: getCart() });
    await act(async () => {});
    // One entry means that the filter ran once for the one coupon, and its value 1 that it was
    // given the belt's line alone.
    expect(seen).toEqual([1]);
  });

  test.each([false, true])('promises what the bag then names, with paise: %s', async (hasPaise) => {
    filter('cart-shows-decimals', () => hasPaise);
    shopConfig.set({ shop: { moneyFormat: '₹ {{amount}}' } });
    filter('shopify-coupons-list', async () => [
      { coupon: 'LINEN15', value_type: 'percentage', value: '15' },
    ]);
    const { result, run } = await openBag(undefined, 'white-irish-linen-shirt');
    const [linen] = result.current.couponsList;
    if (!linen) throw new Error('The list is empty');
    const { calculatedSavings } = renderHook(() => useCouponItem({ item: linen })).result.current;
    await run(({ onApplyCoupon }) => onApplyCoupon('LINEN15'));
    expect(getCart()?.lines.nodes[0]?.discountAllocations[0]?.discountedAmount.amount).toBe('523.5');
    // Without paise the half rupee is dropped and not rounded up, so 523.5 reads 523, the same as
    // in the cart's own savings.
    expect(calculatedSavings).toBe(hasPaise ? '₹ 523.50' : '₹ 523');
    expect(getCartFigures(getCart() ?? {}).cartTotalSavingsWithCurrency).toBe(calculatedSavings);
  });

  test('keeps the newest answer, and its coupons when a later one fails', async () => {
    // Holds the resolver of each request in the order they were made, so the test decides when and
    // in what order they answer.
    const pending: ((list: CouponRecord[] | Promise<never>) => void)[] = [];
    filter('shopify-coupons-list', () => new Promise((resolve) => pending.push(resolve)));
    const { result, page } = await openBag();
    await act(async () => page().setBlockData({ ...getCart(), totalQuantity: 2 }));
    expect(result.current.couponsListLoading).toBe(true);
    // The second request answers first. The late answer of the first one, with TEN, must not
    // replace OFF50.
    await act(async () => pending[1]?.(coupons.slice(1)));
    await act(async () => pending[0]?.(coupons.slice(0, 1)));
    expect(codes(result.current.couponsList)).toEqual(['OFF50']);

    await act(async () => page().setBlockData({ ...getCart(), totalQuantity: 3 }));
    // Resolving with a rejected promise makes the request itself fail. The error is then reported
    // beside the list, which keeps its last coupons.
    await act(async () => pending[2]?.(Promise.reject(new Error('Offline'))));
    expect(codes(result.current.couponsList)).toEqual(['OFF50']);
    expect(result.current.couponsListError).toEqual(new Error('Offline'));
  });
});
