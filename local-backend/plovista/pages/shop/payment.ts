import type { ActionRecord } from '@plovista/core/types';
import { demoGiftCards, offers } from '../../../shopify/data/offers';
import { link, note, overline, panel, paragraph, screen, space, title } from '../../build';
import type { Page } from '../../page';

const cart = '(appStorageState.shopifyCart || {})';
const hasSome = (list: string) => `{{ (${cart}.${list} || []).length > 0 }}`;
const address = '((appStorageState.checkout || {}).shippingAddress || {}).address1';

/** What else the bag can be paid with, and where it goes. */
export const bagDetails = [
  link('Which codes are there?', { action: 'OPEN_CART_COUPON_LIST' }),
  note(
    `{{ ${cart}.appliedGiftCards.map((card) => "Gift card …" + card.lastCharacters + " pays " + currencyHelper(card.amountUsed.amount, card.amountUsed.currencyCode)).join(", ") }}`,
    { __display: hasSome('appliedGiftCards') },
  ),
  link('Pay with a gift card', { action: 'OPEN_APPLY_GIFT_CARD' }),
  link(
    'Keep the gift card',
    {
      action: 'CART_REMOVE_GIFT_CARD',
      params: { giftCardCode: `{{${cart}.appliedGiftCards[0].id}}` },
    },
    { __display: hasSome('appliedGiftCards'), ___excludeParsing: [] },
  ),
  note(`To {{${address}}}`, { __display: `{{ Boolean(${address}) }}` }),
  link('Choose where it goes', { action: 'CHOOSE_ADDRESS' }),
];

const choice = (code: string, words: string, plovistaAction: ActionRecord) =>
  panel({}, link(code, plovistaAction, { paddingBottom: 2 }), note(words));

export const coupons: Page = () => ({
  title: 'Codes',
  attributes: screen,
  blocks: [
    panel({ paddingTop: 28 }, overline('CODES'), title('Which one is yours?')),
    ...offers.flatMap(({ code, title: words, ended }) =>
      code
        ? choice(code, ended ? `${words}, which is over` : words, {
            action: 'APPLY_COUPON',
            params: { coupon: code, goBackAfterApply: true },
          })
        : [],
    ),
    space(24),
  ],
});

export const giftCards: Page = () => ({
  title: 'Gift cards',
  attributes: screen,
  blocks: [
    panel(
      { paddingTop: 28 },
      overline('GIFT CARDS'),
      title('Somebody thought of you'),
      paragraph('Tap a card, then go back to your bag.'),
    ),
    ...Object.entries(demoGiftCards).map(([giftCardCode, rupees]) =>
      choice(giftCardCode, `₹${rupees} left`, {
        action: 'CHECKOUT_APPLY_GIFT_CARD',
        params: { giftCardCode },
      }),
    ),
    space(24),
  ],
});
