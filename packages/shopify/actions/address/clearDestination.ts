import { logError } from '@plovista/core/log/developerLog';
import { removeCartDeliveryAddresses } from '../../data/cart/change/directMutations';
import { findDestination, forgetBagAddress } from '../../data/cart/stored/bagAddress';
import { getCart, saveCart, updateCartPageState } from '../../data/cart/stored/storedCart';
import { refreshCart } from '../../data/cart/stored/syncCart';
import { watchStoredCart } from '../../data/cart/stored/watchStoredCart';
import type { ShopifyCart } from '../../data/client/documents/types';

async function removeCopies({ id, delivery }: ShopifyCart): Promise<void> {
  const isNews = watchStoredCart(id);
  const copyIds = delivery.addresses.map((copy) => copy.id);
  const { cart, userErrors = [] } = await removeCartDeliveryAddresses(id, copyIds);
  if (userErrors.length > 0) logError('The bag keeps its address', userErrors);
  else if (cart && isNews(cart)) saveCart(cart);
}

/**
 * Has the bag go nowhere until the shopper chooses again. What he had chosen before goes, too: it would take the place of the
 * address. Tells whether that is done.
 */
export async function clearDestination(): Promise<boolean> {
  const before = getCart();
  const copyId = findDestination(before)?.id;
  const isThere = () => getCart()?.delivery.addresses.some(({ id }) => id === copyId) ?? false;
  if (!before || !copyId) return true;
  try {
    await removeCopies(before);
  } catch (error) {
    logError('The shop did not say whether the bag has lost its address', error);
  }
  // Perhaps only the answer got lost.
  if (isThere()) await refreshCart(before).catch((error) => logError('The bag could not be read', error));
  if (isThere()) return false;
  forgetBagAddress();
  updateCartPageState(getCart());
  return true;
}
