import { readList } from '@plovista/core/hooks/sent';
import type { ActionHandler, ActionTable, GivenParams, Sent } from '@plovista/core/types';
import {
  cartGiftCardCodesRemove,
  cartGiftCardCodesUpdate,
  type DirectResult,
} from '../../data/cart/change/directMutations';
import { pageOpener } from '../navigation/openPage';

interface GiftCardParams {
  giftCardCodes?: string[];
  giftCardCode?: string;
  updateCartPageStateRequired?: boolean;
}

/** The list that is given, else the one value; no list at all when something else stands in its place. */
function listOf(list: Sent<string[]>, one: unknown): string[] | undefined {
  if (!list) return one ? [String(one)] : [];
  return readList(list);
}

const optionsOf = ({ updateCartPageStateRequired }: GivenParams<'CART_REMOVE_GIFT_CARD'>) => ({
  updateCartPageStateRequired: updateCartPageStateRequired === true,
});

/** Has the bag paid with the gift cards of the given codes, and with no others. */
const applyGiftCards: ActionHandler<'CHECKOUT_APPLY_GIFT_CARD'> = async ({ params = {} }) => {
  const codes = listOf(params.giftCardCodes, params.giftCardCode || params.couponCode);
  return codes && cartGiftCardCodesUpdate(codes, optionsOf(params));
};

/** Takes gift cards off the bag, by the ids that they have in it. */
const removeGiftCards: ActionHandler<'CART_REMOVE_GIFT_CARD'> = async ({ params = {} }) => {
  const ids = listOf(params.giftCardCodes, params.giftCardCode);
  return ids ? cartGiftCardCodesRemove(ids, optionsOf(params)) : null;
};

declare module '@plovista/core/hooks/points' {
  interface Actions {
    OPEN_APPLY_GIFT_CARD: object;
    CHECKOUT_APPLY_GIFT_CARD: { params?: GiftCardParams & { couponCode?: string } };
    CART_REMOVE_GIFT_CARD: { params?: GiftCardParams };
  }
  interface ActionResults {
    CHECKOUT_APPLY_GIFT_CARD: DirectResult;
    CART_REMOVE_GIFT_CARD: DirectResult | null;
  }
}

/** What became of a gift card goes back to whoever asked; nothing is shown here. */
export const giftCardActions: ActionTable = {
  OPEN_APPLY_GIFT_CARD: pageOpener('ApplyGiftCard'),
  CHECKOUT_APPLY_GIFT_CARD: applyGiftCards,
  CART_REMOVE_GIFT_CARD: removeGiftCards,
};
