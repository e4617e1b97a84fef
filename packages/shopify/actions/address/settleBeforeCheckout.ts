import { plovistaFunctions } from '@plovista/core/functions/plovistaFunctions';
import { addFilter } from '@plovista/core/hooks/bus';
import { within } from '@plovista/platform/within';
import { somethingWentWrong } from '../../data/format/failureText';
import { showMessage } from '../showMessage';
import { getBagAddress } from './bagAddress';
import { settleDelivery } from './watchDelivery';

/** Milliseconds. Where the bag goes is only one of the things that a checkout waits for. */
const patience = 3000;

/** Begun with the tap, beside all else that is settled then. */
let begun: Promise<string | undefined> | undefined;

async function findFault(): Promise<string | undefined> {
  const settling = begun ?? settleDelivery();
  begun = undefined;
  const fault = await within(patience, settling, null);
  if (fault !== null) return fault;
  return getBagAddress()?.isDeleted ? somethingWentWrong : undefined;
}

/** Keeps a bag from the checkout that would go to an address which its customer has deleted. */
export function settleAddressBeforeCheckout(): void {
  addFilter('bag-is-sold', 'deleted-address', (pending) => {
    begun = settleDelivery();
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
