import { logError } from '@plovista/core/log/developerLog';
import type { DeliveryAddress } from '../../data/cart/change/deliveryAddress';
import { addCartDeliveryAddress } from '../../data/cart/change/directMutations';
import { noteBagAddress } from '../../data/cart/stored/bagAddress';
import { saveCart } from '../../data/cart/stored/storedCart';
import { watchStoredCart } from '../../data/cart/stored/watchStoredCart';

export interface ChosenAddress extends DeliveryAddress {
  id?: string;
  /** The name that the customer's address book has for `countryCode`. */
  countryCodeV2?: string | null;
}

/** Has the bag delivered to an address. What the shop makes of the bag is kept, unless that is out of date by then. */
export async function sendBagTo(address: ChosenAddress, cartId: string) {
  const isNews = watchStoredCart(cartId);
  const countryCode = address.countryCode ?? address.countryCodeV2;
  const { cart, userErrors = [], error } = await addCartDeliveryAddress({ ...address, countryCode });
  if (error) logError('The cart did not get its address', error);
  const kept = cart && userErrors.length === 0 && isNews(cart) ? cart : undefined;
  if (kept) saveCart(kept);
  if (cart && userErrors.length === 0) noteBagAddress(address, cart);
  return { cart, userErrors, isKept: kept !== undefined };
}
