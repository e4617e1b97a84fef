import { logError } from '@plovista/core/log/developerLog';
import type { MailingAddress } from '@shopify/hydrogen-react/storefront-api-types';
import { shouldAssociateAddressToCart } from '../../data/cart/cartSettings';
import { cartBuyerIdentityUpdate } from '../../data/cart/change/directMutations';
import { findDestination, getBagAddress } from '../../data/cart/stored/bagAddress';
import { getCart } from '../../data/cart/stored/storedCart';
import { sendBagTo } from '../address/sendBagTo';

interface Buyer {
  accessToken: string;
  email?: string | null;
  phone?: string | null;
  /** False leaves the cart as it is. */
  associateCheckout?: boolean;
  defaultAddress?: MailingAddress | null;
  /** An earlier login of the same customer has ended, who may have sent the bag elsewhere, also on another phone. */
  isOwnBag?: boolean;
}

/** Makes the stored cart the customer's. Completes with true when there was one to ask for. */
export async function associateCustomerWithCart({
  accessToken,
  email,
  phone,
  associateCheckout = true,
  defaultAddress,
  isOwnBag = false,
}: Buyer): Promise<true | undefined> {
  const cartId = getCart()?.id;
  if (!associateCheckout || !cartId) return undefined;
  try {
    await cartBuyerIdentityUpdate({
      customerAccessToken: accessToken,
      email: email ?? undefined,
      phone: phone ?? undefined,
    });
    const chosen = getBagAddress();
    const isSent = chosen ? !chosen.isDeleted : isOwnBag && findDestination();
    if (defaultAddress && !isSent && shouldAssociateAddressToCart()) await sendBagTo(defaultAddress, cartId);
    return true;
  } catch (error) {
    logError('The cart did not become the customer’s', error);
    return undefined;
  }
}
