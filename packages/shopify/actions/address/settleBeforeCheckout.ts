import { plovistaFunctions } from '@plovista/core/functions/plovistaFunctions';
import { addFilter } from '@plovista/core/hooks/bus';
import { isLoggedIn } from '@plovista/core/services/user';
import { quietly } from '@plovista/platform/quietly';
import { within } from '@plovista/platform/within';
import { getBagAddress } from '../../data/cart/stored/bagAddress';
import { somethingWentWrong } from '../../data/format/failureText';
import { showMessage } from '../showMessage';
import { readSavedAddresses } from './savedAddresses';
import { settleDelivery } from './watchDelivery';

/** Milliseconds. Where the bag goes is only one of the things that a checkout waits for. */
const patience = 3000;

/**
 * The address book, asked for with the tap, beside all else that is settled then. What follows from it waits for the end of
 * that: the bag may turn out to go elsewhere, or the tap end with another word.
 */
let book: ReturnType<typeof readSavedAddresses> | undefined;

async function findFault(): Promise<string | undefined> {
  const settling = settleDelivery(book);
  book = undefined;
  const fault = await within(patience, settling, null);
  if (fault !== null) return fault;
  return getBagAddress()?.isDeleted ? somethingWentWrong : undefined;
}

/** Keeps a bag from the checkout that would go to an address which its customer has deleted. */
export function settleAddressBeforeCheckout(): void {
  addFilter('bag-is-sold', 'deleted-address', (pending) => {
    book = getBagAddress() && isLoggedIn() ? quietly(readSavedAddresses) : undefined;
    return pending;
  });
  plovistaFunctions.registerPlovistaFn({
    trigger: 'validate-checkout',
    namespace: 'deleted-address',
    fn: async (pending, deps) => {
      const state = await pending;
      const fault = await findFault();
      if (!fault) return state;
      await showMessage(fault, deps);
      return { ...state, canCheckout: false };
    },
  });
}
