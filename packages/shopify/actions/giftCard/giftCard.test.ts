import { createPageStateStore } from '@plovista/core/state/pageState';
import type { UnknownRecord } from '@plovista/core/types';
import { manageShopifyCartMutation } from '../../data/cart/change/changeInTurn';
import type { DirectResult } from '../../data/cart/change/directMutations';
import { getCart } from '../../data/cart/stored/storedCart';
import { openShop } from '../../testing/openShop';
import { giftCardActions } from './giftCardActions';
import { tellOfLostGiftCards } from './tellOfLostGiftCards';

const shop = openShop(giftCardActions);

const run = (action: string, params?: UnknownRecord) =>
  shop.run({ action, params }) as Promise<DirectResult | null | undefined>;
const apply = (params?: UnknownRecord) => run('CHECKOUT_APPLY_GIFT_CARD', params);
const remove = (params?: UnknownRecord) => run('CART_REMOVE_GIFT_CARD', params);

const [small, large] = ['HVRN-GIFT-1000', 'HVRN-GIFT-5000'];
/** The last characters of the gift cards in the bag. */
const cards = () => getCart()?.appliedGiftCards.map(({ lastCharacters }) => lastCharacters);

async function fillBag(): Promise<void> {
  const variantId = shop.records.products[0]?.variants[0]?.id ?? '';
  await manageShopifyCartMutation({ lineItemsToAdd: [{ variantId, quantity: 1 }] });
}

it.each<[string, UnknownRecord | undefined, string[]]>([
  ['a list', { giftCardCodes: [small, large], giftCardCode: 'other' }, ['1000', '5000']],
  ['a list that has been through templates', { giftCardCodes: { 0: small } }, ['1000']],
  ['one code', { giftCardCode: small, couponCode: 'other' }, ['1000']],
  ['a code from a coupon block', { couponCode: large }, ['5000']],
  ['no code, which takes all off', undefined, []],
])('pays with %s', async (_case, params, expected) => {
  await fillBag();
  await apply({ giftCardCode: large });
  expect(await apply(params)).toEqual({ cart: getCart(), userErrors: [] });
  expect(cards()).toEqual(expected);
});

it('takes off the card that is named, and shows the bag where that is asked', async () => {
  const page = createPageStateStore({ pageId: 'cartPageCheckout' })().getState;
  await fillBag();
  await apply({ giftCardCodes: [small, large] });
  expect(page().blockData).toEqual({});
  const [first, second] = getCart()?.appliedGiftCards.map(({ id }) => id) ?? [];
  await remove({ giftCardCode: first, updateCartPageStateRequired: true });
  expect(cards()).toEqual(['5000']);
  expect(page().blockData).toEqual(getCart());
  await remove({ giftCardCodes: [second] });
  expect(cards()).toEqual([]);
});

it('asks for the gift card again when the shop has lost the bag', async () => {
  tellOfLostGiftCards();
  await fillBag();
  await apply({ giftCardCode: small });
  shop.records.carts.clear();
  await fillBag();
  const alerts = () => shop.dispatched.filter(({ action }) => action === 'SHOW_ALERT');
  expect(alerts()).toMatchObject([{ params: { title: expect.stringContaining('Please enter it again') } }]);
  shop.records.carts.clear();
  await fillBag();
  expect(alerts()).toHaveLength(1);
});

it('hands back what went wrong', async () => {
  expect(await apply({ giftCardCode: small })).toEqual({ error: 'Error: Cart ID not found' });
  await fillBag();
  expect(await apply({ giftCardCode: 'HVRN-GIFT-0000' })).toMatchObject({
    userErrors: [{ code: 'INVALID' }],
  });
  expect([await apply({ giftCardCodes: small }), await remove({ giftCardCodes: small })]).toEqual([
    undefined,
    null,
  ]);
  shop.backend.faults.push({ match: 'graphql', status: 503 });
  expect(await apply({ giftCardCode: small })).toEqual({ cart: null, error: expect.any(Error) });
  expect(shop.messages()).toEqual([]);
});
