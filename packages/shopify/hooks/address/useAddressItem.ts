import type { OnAction } from '@plovista/app/types';
import { getUser } from '@plovista/core/services/user';
import { usePageStateApi } from '@plovista/core/state/pageState';
import { useSingleRun } from '@plovista/core/state/useSingleRun';
import type { CustomerAddressDeletePayload } from '@shopify/hydrogen-react/storefront-api-types';
import { openPage } from '../../actions/navigation/openPage';
import { runShopifyMethod } from '../../data/requests/runShopifyMethod';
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

interface DeleteAnswer {
  customerAddressDelete?: CustomerAddressDeletePayload | null;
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

    /** Completes with the shop's answer, which says when it refuses. */
    deleteAddress: () =>
      deleteAlone(async () => {
        const params = { accessToken: getUser()?.accessToken, id: address?.id };
        const answer = await runShopifyMethod<DeleteAnswer>('customerAddressDelete', params);
        refetch();
        return answer?.customerAddressDelete;
      }),

    editAddress(): void {
      void onAction?.(openPage('addressFields', { pageData: { address } }));
    },
  };
}
