import { leavePage } from '@plovista/app/actions/leavePage';
import { shortMessage } from '@plovista/app/ui/shortMessage';
import { analytics } from '@plovista/core/analytics/analytics';
import { addFilter, defaultHooks } from '@plovista/core/hooks/bus';
import { onEvent } from '@plovista/core/hooks/events';
import { createPageStateStore } from '@plovista/core/state/pageState';
import type { ActionHandler, StateMessage, UnknownRecord } from '@plovista/core/types';
import mapValues from 'lodash/mapValues';
import { manageShopifyCartMutation } from '../../data/cart/change/changeInTurn';
import { getCart } from '../../data/cart/stored/storedCart';
import { openShop } from '../../testing/openShop';
import { couponActions } from './couponActions';

/** What the page that dispatches was told. */
const told: StateMessage[] = [];
const handlers: Record<string, ActionHandler> = couponActions;
const onPage = mapValues(
  handlers,
  (handler): ActionHandler =>
    (action, deps) =>
      handler(action, { ...deps, coreDispatch: (message) => void told.push(message) }),
);
const shop = openShop(onPage);
const track = jest.spyOn(analytics, 'track').mockImplementation();
jest.spyOn(console, 'error').mockImplementation();

const run = async (action: string, params?: UnknownRecord) => {
  told.length = 0;
  track.mockClear();
  return shop.run({ action, params });
};
const apply = (params: UnknownRecord) => run('APPLY_COUPON', params);
const applying = () => told.filter(({ name }) => name === 'couponApplying').map(({ value }) => value);
const shown = () => told.flatMap(({ type, blockData }) => (type === 'SET_BLOCK_DATA' ? [blockData] : []));
const reports = () => track.mock.calls.filter(([name]) => name === 'cart.applycoupon');
const codes = () => getCart()?.discountCodes.map(({ code }) => code);
const total = () => getCart()?.estimatedCost.totalAmount.amount;

const refusal = 'Coupon is not valid for this cart';
const wrong = 'Something went wrong';

beforeEach(async () => {
  const shirt = shop.records.products.find(({ handle }) => handle === 'white-oxford-button-down-shirt');
  const variantId = shirt?.variants[0]?.id ?? '';
  await manageShopifyCartMutation({ lineItemsToAdd: [{ variantId, quantity: 2 }] });
});

it('applies a code as it was typed, shows the bag and reports what it saves', async () => {
  const heard = jest.fn();
  onEvent('cart.applycoupon', heard);
  const before = total();
  const referrer = { name: 'cart' };
  expect(await apply({ coupon: 'welcome10', referrer, goBackAfterApply: true })).toEqual({ cart: getCart() });
  expect([applying(), shown(), shop.messages()]).toEqual([[true, false], [getCart()], []]);
  expect(shop.dispatched.at(-1)).toBe(leavePage);

  const event = { category: '', action: 'APPLY_COUPON', couponCode: 'welcome10' };
  const context = { cart: getCart(), cartValueBeforeCoupon: before, cartValueAfterCoupon: total(), referrer };
  const discountValue = Number(before) - Number(total());
  expect(discountValue).toBeGreaterThan(0);
  expect(heard).toHaveBeenCalledWith(event);
  expect(reports()).toEqual([['cart.applycoupon', { ...event, discountValue }, context]]);
});

it('takes the refusal of an earlier code away', async () => {
  shortMessage.show({ text: refusal });
  await apply({ coupon: 'welcome10' });
  expect(shortMessage.get()).toBeNull();
});

it('applies a list, in the place of what was there, when one of its codes is of use', async () => {
  await apply({ coupon: 'WELCOME10', updateCartPageStateRequired: false });
  expect(shown()).toEqual([]);
  // Templates have made a record of the list.
  expect(await apply({ couponList: { 0: 'EXPRESS', 1: 'DIWALI25' } })).toEqual({ cart: getCart() });
  expect(codes()).toEqual(['EXPRESS', 'DIWALI25']);
  expect(reports()[0]?.[1]).toMatchObject({ couponCode: 'DIWALI25', discountValue: 0 });
});

it('lets plug-ins rewrite codes', async () => {
  addFilter('plovista-app-only-coupon', 'test', (code: string) => `${code}10`);
  addFilter('plovista-app-only-coupon-list', 'test', (list: string[]) => list.map((code) => `${code}10`));
  await apply({ coupon: 'WELCOME' });
  await apply({ couponList: ['WELCOME'] });
  defaultHooks.removeFilter('plovista-app-only-coupon', 'test');
  defaultHooks.removeFilter('plovista-app-only-coupon-list', 'test');
  expect([codes(), shop.messages()]).toEqual([['WELCOME10'], []]);
});

it.each<[string, UnknownRecord, string]>([
  ['a code that has ended', { coupon: 'DIWALI25' }, refusal],
  ['a list without a valid code', { couponList: ['DIWALI25', 'NONE'] }, refusal],
  ['no code at all', { coupon: ' ' }, refusal],
  ['a code that never reached the shop', { coupon: 'EXPRESS' }, wrong],
  ['a list that never reached the shop', { couponList: ['EXPRESS'] }, wrong],
])('keeps the code that worked after %s, and stays on the page', async (_case, params, error) => {
  const page = createPageStateStore({ pageId: 'cartPageCheckout' })().getState;
  await apply({ coupon: 'WELCOME10' });
  const before = total();
  page().setBlockData(getCart());
  if (error === wrong) shop.backend.faults.push({ match: 'graphql', status: 503 });
  shop.dispatched.length = 0;
  expect(await apply({ ...params, goBackAfterApply: true })).toEqual({ error });
  expect(shop.dispatched.slice(1)).toEqual([{ action: 'SHOW_MESSAGE', params: { title: error } }]);
  expect([applying(), reports()]).toEqual([[true, false], []]);
  // What the cart page shows is what the shopper will pay.
  expect(page().blockData).toEqual(getCart());
  expect([codes(), total()]).toEqual([['WELCOME10'], before]);
});

it.each<[string, UnknownRecord]>([
  ['a code', { coupon: 'DIWALI25' }],
  ['a list', { couponList: ['DIWALI25', 'NONE'] }],
])('puts the code that worked back as soon as it can after %s of no use', async (_case, params) => {
  await apply({ coupon: 'WELCOME10' });
  const before = total();
  shop.backend.faults.push({ match: 'graphql', sent: '["WELCOME10"]', status: 503 });
  expect(await apply(params)).toEqual({ error: wrong });
  expect(total()).not.toBe(before);
  shop.backend.faults.length = 0;
  await shop.client().cartById(getCart()?.id ?? '');
  expect([codes(), total()]).toEqual([['WELCOME10'], before]);
});

it('takes every code off, whichever is named', async () => {
  await apply({ couponList: ['WELCOME10', 'EXPRESS'] });
  const cart = await run('REMOVE_COUPON', { coupon: 'EXPRESS' });
  expect(cart).toEqual(getCart());
  expect([codes(), shown()]).toEqual([[], [cart]]);

  await apply({ coupon: 'WELCOME10' });
  shop.backend.faults.push({ match: 'graphql', status: 503 });
  expect(await run('REMOVE_COUPON')).toBeUndefined();
  expect([codes(), shown(), shop.messages()]).toEqual([['WELCOME10'], [], [wrong]]);
});
