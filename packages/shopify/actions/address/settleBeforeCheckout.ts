import { plovistaFunctions } from '@plovista/core/functions/plovistaFunctions';
import { within } from '@plovista/platform/within';
import { somethingWentWrong } from '../../data/format/failureText';
import { showMessage } from '../showMessage';
import { getBagAddress } from './bagAddress';
import { settleDelivery } from './watchDelivery';

/** Milliseconds. Where the bag goes is only one of the things that a checkout waits for. */
const patience = 3000;

async function findFault(): Promise<string | undefined> {
  const fault = await within(patience, settleDelivery(), null);
  if (fault !== null) return fault;
  return getBagAddress()?.isDeleted ? somethingWentWrong : undefined;
}

/** Keeps a bag from the checkout that would go to an address which its customer has deleted. */
export function settleAddressBeforeCheckout(): void {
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
