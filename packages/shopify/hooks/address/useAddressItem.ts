import type { OnAction } from '@plovista/app/types';
import { usePageStateApi } from '@plovista/core/state/pageState';
import { useSingleRun } from '@plovista/core/state/useSingleRun';
import { askForAddressChange } from '../../actions/address/addressBook';
import { openPage } from '../../actions/navigation/openPage';
import { addressNodeToInput, type SavedAddressNode } from './addressRecord';

interface AddressItemOptions {
  /** The address, or its entry in the list. */
  address?: SavedAddressNode | { node: SavedAddressNode };
  onAction?: OnAction;
  defaultAddressID?: string;
}

export interface AddressChoice {
  setDefault?: boolean;
  /** Leaves the page's data, which is the cart where addresses are chosen in the bag. */
  skipSettingBlockData?: boolean;
}

export const chooseAddressAction = (
  address: SavedAddressNode | undefined,
  { setDefault = false, skipSettingBlockData = false }: AddressChoice = {},
) => ({
  action: 'SET_SHIPPING_ADDRESS_V2',
  params: { setDefault, skipSettingBlockData, address: addressNodeToInput(address) },
});

/** One address of the customer's book, and what can be done with it. */
export function useAddressItem({ address: given, onAction, defaultAddressID }: AddressItemOptions) {
  const address = given && 'node' in given ? given.node : given;
  const page = usePageStateApi();
  const [addressSelectLoading, selectAlone] = useSingleRun();
  const [addressDeleteLoading, deleteAlone] = useSingleRun();

  /** `useAddress` on the same page reads the book again. */
  const refetch = (): void => {
    const { refetchCount, setPageStateVar } = page.getState();
    setPageStateVar('refetchCount', Number(refetchCount ?? 0) + 1);
  };

  return {
    address,
    isDefault: address !== undefined && address.id === defaultAddressID,
    addressSelectLoading,
    addressDeleteLoading,

    async selectAddress(choice?: AddressChoice): Promise<void> {
      if (!onAction) return;
      await selectAlone(async () => {
        await onAction(chooseAddressAction(address, choice));
        refetch();
      });
    },

    /** Completes with the deleted address's id, or with what the shop has against it. */
    deleteAddress: () =>
      deleteAlone(async () => {
        const { faults } = await askForAddressChange('customerAddressDelete', { id: address?.id });
        refetch();
        const isDeleted = faults.length === 0;
        return { customerUserErrors: faults, deletedCustomerAddressId: isDeleted ? address?.id : null };
      }),

    editAddress(): void {
      void onAction?.(openPage('addressFields', { pageData: { address } }));
    },
  };
}
