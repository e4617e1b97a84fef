import { logError } from '@plovista/core/log/developerLog';
import type { ActionDeps, ActionHandler } from '@plovista/core/types';
import type { CartDeliveryAddressInput } from '@shopify/hydrogen-react/storefront-api-types';
import { addCartDeliveryAddress } from '../../data/cart/directMutations';
import { getCart, saveCart } from '../../data/cart/storedCart';
import { watchStoredCart } from '../../data/cart/watchStoredCart';
import { showMessage } from '../login/showMessage';
import { preferAddress } from './addressBook';

async function deliverTo(
  address: CartDeliveryAddressInput,
  cartId: string,
  showsCart: boolean,
  deps: ActionDeps,
): Promise<void> {
  const isNews = watchStoredCart(cartId);
  const { cart, userErrors = [], error } = await addCartDeliveryAddress(address);
  if (error) logError('The cart did not get its address', error);
  if (userErrors.length > 0) {
    const message = userErrors.map((refusal) => refusal.message).join(', ');
    await showMessage(message || 'Something went wrong', deps);
    return;
  }
  if (!cart) return;
  deps.coreDispatch?.({ type: 'SET_PAGE_VAR', name: 'isAddressModalVisible', value: false });
  if (!isNews(cart)) return;
  saveCart(cart);
  if (showsCart) deps.coreDispatch?.({ type: 'SET_BLOCK_DATA', blockData: cart });
}

/** Has the bag delivered to one of the customer's addresses. Without a bag, that address becomes their default. */
export const chooseDeliveryAddress: ActionHandler = async ({ params = {} }, deps) => {
  const address = params.address as (CartDeliveryAddressInput & { id?: string }) | undefined;
  if (!address) return;
  const cartId = getCart()?.id;
  if (cartId) await deliverTo(address, cartId, !params.skipSettingBlockData, deps);
  if (params.setDefault || !cartId) await preferAddress(address.id);
};
