import { toList } from '@plovista/core/template/toList';
import type { ActionHandler, UnknownRecord } from '@plovista/core/types';
import { cartGiftCardCodesRemove, cartGiftCardCodesUpdate } from '../../data/cart/directMutations';
import { pageOpener } from '../navigation/openPage';

interface GiftCardParams {
  giftCardCodes?: string[];
  giftCardCode?: string;
  updateCartPageStateRequired?: boolean;
}

/** The list that is given, else the one value; no list at all when something else stands in its place. */
function listOf(list: unknown, one: unknown): string[] | undefined {
  if (!list) return one ? [String(one)] : [];
  return typeof list === 'object' ? toList(list as string[]) : undefined;
}

const optionsOf = ({ updateCartPageStateRequired }: UnknownRecord) => ({
  updateCartPageStateRequired: updateCartPageStateRequired === true,
});

/** Has the bag paid with the gift cards of the given codes, and with no others. */
const applyGiftCards: ActionHandler = async ({ params = {} }) => {
  const codes = listOf(params.giftCardCodes, params.giftCardCode || params.couponCode);
  return codes && cartGiftCardCodesUpdate(codes, optionsOf(params));
};

/** Takes gift cards off the bag, by the ids that they have in it. */
const removeGiftCards: ActionHandler = async ({ params = {} }) => {
  const ids = listOf(params.giftCardCodes, params.giftCardCode);
  return ids ? cartGiftCardCodesRemove(ids, optionsOf(params)) : null;
};

declare module '@plovista/core/hooks/points' {
  interface Actions {
    OPEN_APPLY_GIFT_CARD: object;
    CHECKOUT_APPLY_GIFT_CARD: { params?: GiftCardParams & { couponCode?: string } };
    CART_REMOVE_GIFT_CARD: { params?: GiftCardParams };
  }
}

/** What became of a gift card goes back to whoever asked; nothing is shown here. */
export const giftCardActions: Record<string, ActionHandler> = {
  OPEN_APPLY_GIFT_CARD: pageOpener('ApplyGiftCard'),
  CHECKOUT_APPLY_GIFT_CARD: applyGiftCards,
  CART_REMOVE_GIFT_CARD: removeGiftCards,
};
