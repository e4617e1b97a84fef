import { useAction } from '@plovista/app/actions/useAction';
import { changeAddresses, getAccessToken, missedText } from '../../actions/address/addressBook';
import { showMessage } from '../../actions/showMessage';

/** Changes of the customer's address book. Each tells whether it was made; if not, the shopper reads why. */
export function useAddressActions() {
  const deps = { handleAction: useAction() };
  return {
    async deleteAddress(id: string): Promise<boolean> {
      const deleted = await changeAddresses('customerAddressDelete', { id }, deps);
      if (deleted?.isMissedByBag) await showMessage(missedText, deps);
      return Boolean(deleted);
    },
    setDefaultAddress: async (addressId: string): Promise<boolean> => {
      const params = { addressId, customerAccessToken: getAccessToken() };
      return Boolean(await changeAddresses('customerDefaultAddressUpdate', params, deps));
    },
  };
}
