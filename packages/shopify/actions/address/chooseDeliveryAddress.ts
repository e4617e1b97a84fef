import { withdrawMessage } from '@plovista/app/ui/shortMessage';
import type { ActionDeps } from '@plovista/core/types';
import { getCart } from '../../data/cart/stored/storedCart';
import { somethingWentWrong } from '../../data/format/failureText';
import { showFailure, showMessage } from '../showMessage';
import { preferAddress } from './addressBook';
import { type ChosenAddress, sendBagTo } from './sendBagTo';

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
  const { cart, userErrors, isKept } = await sendBagTo(address, cartId);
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
  if (isKept && showsCart) deps.coreDispatch?.({ type: 'SET_BLOCK_DATA', blockData: cart });
  return true;
}

/**
 * Has the bag delivered to one of the customer's addresses. Without a bag, that address becomes their default. Tells
 * whether the choice holds.
 */
export async function chooseDeliveryAddress(params: AddressChoice, deps: ActionDeps): Promise<boolean> {
  const { address } = params;
  if (!address) return false;
  withdrawMessage();
  const cartId = getCart()?.id;
  const isChosen = !cartId || (await deliverTo(address, cartId, !params.skipSettingBlockData, deps));
  if (cartId && !params.setDefault) return isChosen;
  if (await preferAddress(address.id)) return isChosen;
  if (isChosen) await showFailure(deps);
  return isChosen && Boolean(cartId);
}
