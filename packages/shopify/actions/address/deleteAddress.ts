import { logError } from '@plovista/core/log/developerLog';
import { getUser } from '@plovista/core/services/user';
import type { ActionDeps, ActionHandler } from '@plovista/core/types';
import type { Customer } from '@shopify/hydrogen-react/storefront-api-types';
import { runShopifyMethod } from '../../data/requests/runShopifyMethod';
import { showMessage } from '../showMessage';
import { changeAddresses, missedText } from './addressBook';

async function reloadList({ coreDispatch }: ActionDeps): Promise<void> {
  try {
    const data = await runShopifyMethod<{ customer?: Customer }>('customerAddressList', getUser());
    if (data?.customer) coreDispatch?.({ type: 'SET_BLOCK_DATA', blockData: data.customer });
  } catch (error) {
    logError('The list of addresses could not be read again', error);
  }
}

/** Deletes an address of the list that the page shows. Completes with true when it is gone. */
export const deleteAddress: ActionHandler<'DELETE_ADDRESS'> = async ({ params = {} }, deps) => {
  const deleted = await changeAddresses('customerAddressDelete', { id: params.id }, deps);
  // Also after a failure: perhaps only the answer got lost.
  await reloadList(deps);
  if (!deleted) return undefined;
  await showMessage(deleted.isMissedByBag ? missedText : 'Address Deleted', deps);
  return true;
};
