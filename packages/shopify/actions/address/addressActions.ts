/*
 * Maps the names of address actions to their handlers, and declares what each action carries. Some
 * handlers only open a page or set a page variable. The others pass the action's params or the
 * page's form on to the modules that talk to the shop and show the shopper the outcome.
 */
import { readRecord } from '@plovista/core/hooks/sent';
import type { ActionHandler, ActionTable } from '@plovista/core/types';
import { openPage, pageOpener } from '../navigation/openPage';
import { getAccessToken } from './addressBook';
import { type AddressChoice, chooseDeliveryAddress } from './chooseDeliveryAddress';
import { deleteAddress } from './deleteAddress';
import {
  type AddressToSave,
  createAddressOfForm,
  saveNewAddress,
  saveNewAddressOfForm,
  updateAddress,
  updateAddressOfForm,
} from './saveAddress';

const addressList = 'AddressListCustomerCart';

/** The addresses of a customer; for a guest the form of theirs. */
const openAddresses: ActionHandler<'CHOOSE_ADDRESS'> = (_action, { handleAction }) =>
  handleAction(
    getAccessToken() ? openPage(addressList) : openPage('shippingAddressCreateGuest', { pageData: {} }),
  );

/**
 * The modal stays open until chooseDeliveryAddress sets the same variable to false, which it does
 * once the shop has taken the address for the bag.
 */
const openAddressModal: ActionHandler<'OPEN_ADDRESS_MODAL'> = (_action, { coreDispatch }) =>
  coreDispatch?.({ type: 'SET_PAGE_VAR', name: 'isAddressModalVisible', value: true });

/**
 * Drops the boolean of chooseDeliveryAddress, so whoever sends the action doesn't learn from its
 * result whether the choice holds.
 */
const setDeliveryAddress: ActionHandler<'SET_SHIPPING_ADDRESS_V2'> = async ({ params = {} }, deps) => {
  // The address must come after the spread, or the unread one from params would replace it.
  // Without an address, chooseDeliveryAddress returns before it changes anything.
  await chooseDeliveryAddress({ ...params, address: readRecord(params.address) }, deps);
};

declare module '@plovista/core/hooks/points' {
  interface Actions {
    CHOOSE_ADDRESS: object;
    OPEN_ADDRESS_LIST_PAGE: object;
    OPEN_SHIPPING_ADDRESS_CREATE: object;
    EDIT_SHIPPING_ADDRESS_CUSTOMER: object;
    OPEN_ADDRESS_MODAL: object;
    OPEN_CHOOSE_SHIPPING_METHOD: object;
    SET_SHIPPING_ADDRESS_V2: { params?: AddressChoice };
    SET_GUEST_ADDRESS_V2: { params?: AddressToSave };
    UPDATE_ADDRESS_V2: { params?: AddressToSave };
    SET_GUEST_ADDRESS: object;
    CREATE_ADDRESS: object;
    UPDATE_ADDRESS: object;
    DELETE_ADDRESS: { params?: { id?: string } };
  }
  // A deletion that failed completes with undefined, so callers must test for true.
  interface ActionResults {
    DELETE_ADDRESS: true;
  }
}

/** Where an order goes. Actions with a V2 take the address along, the older ones read the form of their page. */
export const addressActions: ActionTable = {
  CHOOSE_ADDRESS: openAddresses,
  OPEN_ADDRESS_LIST_PAGE: pageOpener(addressList),
  OPEN_SHIPPING_ADDRESS_CREATE: pageOpener('shippingAddressCreateCustomer'),
  EDIT_SHIPPING_ADDRESS_CUSTOMER: pageOpener('shippingAddressEditCustomer'),
  OPEN_ADDRESS_MODAL: openAddressModal,
  OPEN_CHOOSE_SHIPPING_METHOD: pageOpener('PickShippingMethod'),

  SET_SHIPPING_ADDRESS_V2: setDeliveryAddress,
  SET_GUEST_ADDRESS_V2: saveNewAddress,
  UPDATE_ADDRESS_V2: updateAddress,

  SET_GUEST_ADDRESS: saveNewAddressOfForm,
  CREATE_ADDRESS: createAddressOfForm,
  UPDATE_ADDRESS: updateAddressOfForm,
  DELETE_ADDRESS: deleteAddress,
};
