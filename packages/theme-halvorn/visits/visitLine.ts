import type { ShopifyCartLine } from '@plovista/shopify/data/client/documents/types';
import { useCurrentCart } from '@plovista/shopify/hooks/cart/storedCarts';
import { homeVisitSku } from '../bag/rules/offers';

/** The line of the bag that a page was opened to change, as the action that opened it has it. */
export interface CartProduct {
  id?: string;
  /** Bags of older versions hold lines without any. */
  attributes?: object;
}

const isVisit = ({ merchandise }: ShopifyCartLine): boolean => merchandise.sku === homeVisitSku;

/** The line to change: that one or, if the bag was made anew since, the visit that is in it now. */
export function findEditedVisit(
  lines: readonly ShopifyCartLine[],
  cartProduct: CartProduct | undefined,
): ShopifyCartLine | undefined {
  if (!cartProduct?.attributes) return undefined;
  const visits = lines.filter(isVisit);
  return visits.find(({ id }) => id === cartProduct.id) ?? visits[0];
}

/** The stylist's visit in the bag. */
export function useVisitInBag(cartProduct: CartProduct | undefined) {
  const lines = useCurrentCart()?.lines.nodes ?? [];
  return { isInBag: lines.some(isVisit), editedVisit: findEditedVisit(lines, cartProduct) };
}
