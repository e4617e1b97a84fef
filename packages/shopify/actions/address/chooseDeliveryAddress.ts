import { logError } from '@plovista/core/log/developerLog';
import type { ActionDeps } from '@plovista/core/types';
import type { CartDeliveryAddressInput, CountryCode } from '@shopify/hydrogen-react/storefront-api-types';
import { addCartDeliveryAddress } from '../../data/cart/directMutations';
import { getCart, saveCart } from '../../data/cart/storedCart';
import { watchStoredCart } from '../../data/cart/watchStoredCart';
import { somethingWentWrong } from '../../data/format/failureText';
import { showFailure, showMessage } from '../showMessage';
import { preferAddress } from './addressBook';

interface ChosenAddress extends CartDeliveryAddressInput {
  id?: string;
  /** The name that the customer's address book has for `countryCode`. */
  countryCodeV2?: CountryCode | null;
}

export interface AddressChoice {
  address?: ChosenAddress;
  /** Also makes it the one that comes first in the customer's book. */
  setDefault?: unknown;
  /** Leaves the page as it is. */
  skipSettingBlockData?: unknown;
}

async function deliverTo(
  address: ChosenAddress,
  cartId: string,
  showsCart: boolean,
  deps: ActionDeps,
): Promise<boolean> {
  const isNews = watchStoredCart(cartId);
  const countryCode = address.countryCode ?? address.countryCodeV2;
  const { cart, userErrors = [], error } = await addCartDeliveryAddress({ ...address, countryCode });
  if (error) logError('The cart did not get its address', error);
  if (userErrors.length > 0) {
    const message = userErrors.map((refusal) => refusal.message).join(', ');
    await showMessage(message || somethingWentWrong, deps);
    return false;
  }
  if (!cart) {
    await showFailure(deps);
    return false;
  }
  deps.coreDispatch?.({ type: 'SET_PAGE_VAR', name: 'isAddressModalVisible', value: false });
  if (!isNews(cart)) return true;
  saveCart(cart);
  if (showsCart) deps.coreDispatch?.({ type: 'SET_BLOCK_DATA', blockData: cart });
  return true;
}

/**
 * Has the bag delivered to one of the customer's addresses. Without a bag, that address becomes their default. Tells
 * whether the choice holds.
 */
export async function chooseDeliveryAddress(params: AddressChoice, deps: ActionDeps): Promise<boolean> {
  const { address } = params;
  if (!address) return false;
  const cartId = getCart()?.id;
  const isChosen = !cartId || (await deliverTo(address, cartId, !params.skipSettingBlockData, deps));
  if (cartId && !params.setDefault) return isChosen;
  if (await preferAddress(address.id)) return isChosen;
  if (isChosen) await showFailure(deps);
  return isChosen && Boolean(cartId);
}
