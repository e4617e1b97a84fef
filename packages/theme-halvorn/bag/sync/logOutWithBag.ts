import { logError } from '@plovista/core/log/developerLog';
import { getUser } from '@plovista/core/services/user';
import type { ActionHandler } from '@plovista/core/types';
import { logout } from '@plovista/shopify/actions/session/logout';
import { getCart } from '@plovista/shopify/data/cart/storedCart';
import { saveCartIdToCustomer } from './bagSync';
import { readKnownCartId } from './knownCart';

/** Milliseconds that a logout waits for the bag. */
const patience = 3000;

async function saveUnsaved(): Promise<void> {
  try {
    const known = await readKnownCartId(String(getUser()?.id));
    if (known !== getCart()?.id) await saveCartIdToCustomer();
  } catch (error) {
    logError('The bag could not be saved before a logout', error);
  }
}

/** A logout takes the bag off the phone. One that could not be saved with its customer before is saved first. */
export const logOutWithBag: ActionHandler<'LOGOUT'> = async (action, deps) => {
  await Promise.race([saveUnsaved(), new Promise((resolve) => setTimeout(resolve, patience))]);
  return logout(action, deps);
};
