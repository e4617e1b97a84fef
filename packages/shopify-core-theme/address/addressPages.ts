/*
 * Describes the address pages as data: three names lead to a page with the form block, one to the
 * list of addresses. The address to edit comes with the action that opens the page, so creating
 * and editing can share a record.
 */
import type { InAppPageRecord } from '@plovista/core/types';

const addressForm = (title: string): InAppPageRecord => ({
  type: 'normal',
  title,
  attributes: {
    renderType: 'normal',
    renderInScroll: true,
    backgroundColor: '#FFFFFF',
    scrollViewContentContainerStyle: { flexGrow: 1 },
  },
  blocks: [{ name: 'shopify/create-address', clientId: 'plovista-create-address', attributes: {} }],
});

/**
 * One object under two names, so a change to it shows on both pages.
 */
const customersAddress = addressForm('Create Address');

export const addressPages: Record<string, InAppPageRecord> = {
  shippingAddressCreateGuest: addressForm('Guest: Create Address'),
  shippingAddressCreateCustomer: customersAddress,
  shippingAddressEditCustomer: customersAddress,
  AddressListCustomerCart: {
    type: 'normal',
    title: 'Shipping Address',
    attributes: { renderType: 'normal', renderInScroll: true, backgroundColor: '#ffffff' },
    blocks: [{ name: 'shopify/address-list', clientId: 'plovista-address-list', attributes: {} }],
  },
};
