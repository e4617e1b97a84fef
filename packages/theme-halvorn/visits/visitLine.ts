import { hasPieces } from '@plovista/shopify/data/cart/hasGoods';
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

/**
 * The stylist's visit in the bag. One is enough, so whoever chooses another hour moves it, also from a page that was not
 * opened for it.
 */
export function useVisitInBag(cartProduct: CartProduct | undefined): ShopifyCartLine | undefined {
  const visits = useCurrentCart()?.lines.nodes.filter(isVisit) ?? [];
  // One that has sold out can stand before one that has not.
  return visits.find(({ id }) => id === cartProduct?.id) ?? visits.find(hasPieces) ?? visits[0];
}
