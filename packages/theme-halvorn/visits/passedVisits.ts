import type { FilterCallback } from '@plovista/core/hooks/points';
import { getBuyNowCart } from '@plovista/shopify/actions/checkout/buyNowCart';
import { messageAction, showMessage } from '@plovista/shopify/actions/showMessage';
import { hasPieces } from '@plovista/shopify/data/cart/hasGoods';
import type { LegacyCart } from '@plovista/shopify/data/cart/shown/legacyCart';
import { shopifyCartToLegacyCart } from '@plovista/shopify/data/cart/stored/storedCart';
import { attributeOf } from '../bag/rules/lineAttributes';
import { homeVisitSku } from '../bag/rules/offers';
import { isPast, startOf } from './booking/visitHours';

export const passedVisitText =
  'The hour of your home visit has passed. Choose another one, or take the visit out of the bag.';

/** When the stylist comes; nothing for what is no visit, nor for an hour that can't be read. */
export function visitStart(
  sku: string | null | undefined,
  attributes: Parameters<typeof attributeOf>[0],
): Date | undefined {
  const date = attributeOf(attributes, 'appointmentDate');
  const time = attributeOf(attributes, 'appointmentSlot');
  return sku === homeVisitSku && date && time ? startOf(date, time) : undefined;
}

const hasPassedVisit = (cart: LegacyCart | undefined): boolean =>
  cart?.lineItems.edges.some(
    ({ node }) => hasPieces(node) && isPast(visitStart(node.variant.sku, node.customAttributes)),
  ) ?? false;

/** Keeps the bag from the checkout while a visit in it has to be moved. */
export const validateVisits: FilterCallback<'validate-checkout'> = async (pending, deps) => {
  const state = await pending;
  if (!hasPassedVisit(state.currentCart)) return state;
  await showMessage(passedVisitText, deps);
  return { ...state, canCheckout: false };
};

/**
 * The same for what is bought at once, which nobody validates: the shopper reads why in place of any checkout. Another way
 * to pay may have left nothing of the offer but its own page.
 */
export const refusePassedVisits: FilterCallback<'before-open-checkout'> = async (pending) => {
  const offer = await pending;
  const cart = getBuyNowCart();
  if (!cart || !hasPassedVisit(shopifyCartToLegacyCart(cart))) return offer;
  return { ...offer, webUrl: undefined, action: messageAction(passedVisitText) };
};
