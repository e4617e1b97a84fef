import { useAction } from '@plovista/app/actions/useAction';
import { changeAddresses, getAccessToken } from '../../actions/address/addressBook';

/** Changes of the customer's address book. Each tells whether it was made; if not, the shopper reads why. */
export function useAddressActions() {
  const deps = { handleAction: useAction() };
  return {
    deleteAddress: async (id: string): Promise<boolean> =>
      Boolean(await changeAddresses('customerAddressDelete', { id }, deps)),
    setDefaultAddress: async (addressId: string): Promise<boolean> => {
      const params = { addressId, customerAccessToken: getAccessToken() };
      return Boolean(await changeAddresses('customerDefaultAddressUpdate', params, deps));
    },
  };
}
