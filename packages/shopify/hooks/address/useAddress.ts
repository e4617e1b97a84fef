/*
 * Joins the customer's address book with the choice of a delivery address and the dialog in which
 * it is made. The list comes from `useAddressBook`; choosing an entry runs an action and then
 * reads the book again. Whether the dialog is open is kept in the page state, so other parts of
 * the page can read or set it.
 */
import type { OnAction } from '@plovista/app/types';
import { useUser } from '@plovista/core/services/user';
import { usePageState } from '@plovista/core/state/pageState';
import { useSingleRun } from '@plovista/core/state/useSingleRun';
import type { UnknownRecord } from '@plovista/core/types';
import pick from 'lodash/pick';
import { openPage } from '../../actions/navigation/openPage';
import { useAddressBook } from './useAddressBook';
import { type AddressChoice, chooseAddressAction } from './useAddressItem';

const modalFlag = 'isAddressModalVisible';

/** The customer's addresses, the choice where an order goes, and the dialog for it. */
export function useAddress({ onAction }: { onAction?: OnAction } = {}) {
  const { user } = useUser();
  const { addressList, defaultAddressID, isAddressLoading, isBookMissing, fetchAddresses } = useAddressBook();
  const [addressSelectLoading, selectAlone] = useSingleRun();
  const isAddressModalVisible = usePageState((state) => Boolean(state[modalFlag]));
  const setPageStateVar = usePageState((state) => state.setPageStateVar);
  const setAddressModalVisible = (isVisible: boolean): void => setPageStateVar(modalFlag, isVisible);

  return {
    addressList,
    formattedAddressList: addressList?.map(({ node }) =>
      pick(node, 'firstName', 'lastName', 'id', 'formatted'),
    ),
    defaultAddressID,
    user,
    isAddressLoading,
    isBookMissing,
    fetchAddresses,
    addressSelectLoading,

    // Without an action handler, or with an id that is not in the loaded list, this does nothing.
    // That includes a call made before the list has arrived.
    async selectAddress({ id }: { id?: string }, choice?: AddressChoice): Promise<void> {
      const entry = addressList?.find(({ node }) => node.id === id);
      if (!entry || !onAction) return;
      await selectAlone(async () => {
        await onAction(chooseAddressAction(entry.node, choice));
        // Fetched only after the action is done, since an earlier read could miss what the action
        // changed.
        await fetchAddresses();
      });
    },

    // Unlike a choice, this neither sets `addressSelectLoading` nor reads the book again.
    addNewAddress: async (address: UnknownRecord) =>
      onAction?.({ action: 'SET_GUEST_ADDRESS_V2', params: { address } }),
    openAddAddress(): void {
      void onAction?.(openPage('addressFields'));
    },

    isAddressModalVisible,
    setAddressModalVisible,
    // Turns round the value of the last draw, so two calls before a redraw set the same state
    // twice.
    toggleAddressModal: () => setAddressModalVisible(!isAddressModalVisible),
    openAddressModal: () => setAddressModalVisible(true),
    closeAddressModal: () => setAddressModalVisible(false),
  };
}
