/*
 * Lists the demo gift cards with what is left on each, and lets a tap apply one to the bag. A last
 * panel appears once the cart has at least one applied card; it says what each pays and offers to
 * take the first one off. Applying sends the card's code, whereas removing sends the `id` found in
 * the cart.
 */
import { demoGiftCards } from '../../shopify/data/offers';
import { link, note, overline, panel, paragraph, screen, space, title } from '../build';
import type { Page } from '../page';

/**
 * Source text for templates, not a value: it is pasted into three of them and evaluated there. The
 * two fallbacks make a missing cart or a missing list count as `[]`, so the length is 0 and the
 * panel stays hidden. The outer parentheses are needed so that `.length`, `.map` and `[0]` apply
 * to the whole expression.
 */
const used = '((appStorageState.shopifyCart || {}).appliedGiftCards || [])';

/** What the bag can be paid with besides money. */
export const giftCards: Page = () => ({
  title: 'Gift cards',
  attributes: screen,
  blocks: [
    panel(
      { paddingTop: 28 },
      overline('GIFT CARDS'),
      title('Somebody thought of you'),
      paragraph('Tap a card, and it pays for what is in your bag.'),
    ),
    ...Object.entries(demoGiftCards).map(([giftCardCode, rupees]) =>
      panel(
        {},
        link(
          giftCardCode,
          { action: 'DEMO_GIFT_CARD', params: { name: 'CHECKOUT_APPLY_GIFT_CARD', giftCardCode } },
          { paddingBottom: 2 },
        ),
        note(`₹${rupees} left`),
      ),
    ),
    panel(
      { paddingTop: 20, __display: `{{ ${used}.length > 0 }}` },
      paragraph(
        `{{ ${used}.map((card) => "Gift card …" + card.lastCharacters + " pays " + currencyHelper(card.amountUsed.amount, card.amountUsed.currencyCode)).join(", ") }}`,
      ),
      link(
        'Keep the gift card',
        {
          action: 'DEMO_GIFT_CARD',
          params: { name: 'CART_REMOVE_GIFT_CARD', giftCardCode: `{{${used}[0].id}}` },
        },
        { ___excludeParsing: [] },
      ),
    ),
    space(24),
  ],
});
