/*
 * Builds the bag's rows for codes, gift cards and the address, and the two pages on which a code
 * or a gift card is picked. The rows read the app's storage through templates, so their words
 * follow the cart and the checkout. The pages are filled here from the demo offers and gift cards,
 * and `choice` turns each into a link whose action applies it, with a note below.
 */
import type { ActionRecord } from '@plovista/core/types';
import { demoGiftCards, offers } from '../../../shopify/data/offers';
import { block, link, note, overline, panel, paragraph, screen, space, title } from '../../build';
import type { Page } from '../../page';

/**
 * Source text to paste into templates, not a value. The outer brackets matter: without them
 * `.appliedGiftCards` would bind to `{}` alone, and the expression would give the whole cart
 * instead of its cards.
 */
const cart = '(appStorageState.shopifyCart || {})';
/**
 * Falls back at both levels, so without a checkout it gives undefined and the row's subtitle is
 * empty.
 */
const address = '((appStorageState.checkout || {}).shippingAddress || {}).address1';

/** What else the bag can be paid with, and where it goes. */
export const bagDetails = [
  block('actionbar', {
    title: 'Which codes are there?',
    leftIcon: 'tag',
    plovistaAction: { action: 'OPEN_CART_COUPON_LIST' },
  }),
  block('actionbar', {
    title: 'Pay with a gift card',
    subTitle: `{{ (${cart}.appliedGiftCards || []).map((card) => "Gift card …" + card.lastCharacters + " pays " + currencyHelper(card.amountUsed.amount, card.amountUsed.currencyCode)).join(", ") }}`,
    leftIcon: 'gift',
    plovistaAction: { action: 'OPEN_APPLY_GIFT_CARD' },
  }),
  block('actionbar', {
    title: 'Keep the gift card',
    leftIcon: 'rotate-ccw',
    plovistaAction: {
      action: 'CART_REMOVE_GIFT_CARD',
      params: { giftCardCode: `{{${cart}.appliedGiftCards[0].id}}` },
    },
    ___excludeParsing: [],
    __display: `{{ (${cart}.appliedGiftCards || []).length > 0 }}`,
  }),
  block('actionbar', {
    title: 'Choose where it goes',
    subTitle: `{{ ${address} ? "To " + ${address} : "" }}`,
    leftIcon: 'map-pin',
    plovistaAction: { action: 'CHOOSE_ADDRESS' },
  }),
];

const choice = (code: string, words: string, plovistaAction: ActionRecord) =>
  panel({}, link(code, plovistaAction, { paddingBottom: 2 }), note(words));

/**
 * An offer without a code gives `[]`, which `flatMap` drops, so it gets no row.
 */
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
