import type { InAppPageRecord } from '@plovista/core/types';
import { styles } from '@plovista/ui/base/theme/styles';
import { shopifySource } from '../../data/requests/shopifySource';
import { block, blocks, layout } from './formBlocks';

const { color, spacing } = styles;

const fillScreen = { flex: 1 };
const rootContainerStyle = { ...fillScreen, backgroundColor: color.white };

const page = (title: string, { attributes, ...rest }: InAppPageRecord): InAppPageRecord => ({
  type: 'normal',
  title,
  attributes: {
    renderType: 'normal',
    insideSafeAreaView: true,
    rootContainerStyle,
    contentContainerStyle: fillScreen,
    ...attributes,
  },
  ...rest,
});

const saveButton = (content: string, action: string) =>
  block(
    'button',
    { content, loading: false, wholeContainerStyle: { borderRadius: 0 }, plovistaAction: { action } },
    'checkout-sumbit',
  );

const form = (title: string, showLoadingTillData: boolean, rest: InAppPageRecord): InAppPageRecord =>
  page(title, { attributes: { renderInScroll: true, showLoadingTillData }, blocks, ...rest });

export const shippingAddressCreateGuest = form('Guest Create Address', true, {
  fixedFooter: saveButton('Save Address Guest', 'SET_GUEST_ADDRESS'),
  dataSource: {
    source: 'shopify',
    repeatable: 'Yes',
    repeatItem: 'DataSource',
    attributes: { methodName: 'getLocalAddress', params: '' },
  },
});

export const shippingAddressCreateCustomer = form('Create Address', false, {
  fixedFooter: saveButton('Save Address Guest', 'SET_GUEST_ADDRESS'),
});

export const shippingAddressEditCustomer = form('Edit Address', true, {
  fixedFooter: saveButton('Save Address', 'UPDATE_ADDRESS'),
});

/** What the form for an address reads of one. */
export const formFields = [
  'id',
  'firstName',
  'lastName',
  'address1',
  'address2',
  'city',
  'province',
  'company',
  'country',
  'phone',
  'zip',
  'formatted',
];
const ofAddress = formFields.map((field) => [field, `{{ blockItem.node.${field} }}`]);

export const AddressListCustomerCart = page('Shipping Address', {
  attributes: { showLoadingTillData: true },
  dataSource: shopifySource('customerAddressList', 'data.data.customer', {
    dependencies: { appStorageState: ['user'] },
    attributes: { params: '{{ appStorageState.user }}', reloadOnFocus: true },
  }),
  blocks: [
    layout(
      {
        padding: spacing.md,
        borderTopWidth: spacing.small,
        borderBottomWidth: spacing.small,
        borderColor: color.light,
      },
      block('button', {
        content: '+ Add new address',
        small: true,
        outline: true,
        status: 'primary',
        wholeContainerStyle: { borderWidth: 0 },
        plovistaAction: { action: 'OPEN_SHIPPING_ADDRESS_CREATE' },
      }),
    ),
    block('address-chooser', {
      ...Object.fromEntries(ofAddress),
      defaultAddressId: '{{ ((pageState.blockData || {}).defaultAddress || {}).id }}',
      loading: false,
      plovistaAction: { action: 'SET_SHIPPING_ADDRESS', params: { address: '{{ blockItem.node }}' } },
      plovistaEditAction: {
        action: 'EDIT_SHIPPING_ADDRESS_CUSTOMER',
        params: { pageData: '{{ blockItem }}' },
      },
      dataSource: {
        source: 'variables',
        repeatable: 'Yes',
        repeatItem: 'DataVariable',
        responseType: 'replace',
        dependencies: { pageState: ['blockData'] },
        attributes: { params: '{{ pageState.blockData.addresses.edges }}' },
      },
    }),
  ],
});

const addressFields: InAppPageRecord = {
  title: 'Shipping Address',
  attributes: { renderType: 'normal', rootContainerStyle, contentContainerStyle: fillScreen },
  blocks: [{ name: 'shopify/edit-address', clientId: 'edit-address', attributes: { style: {} } }],
};

/** Where shoppers keep their addresses. */
export const addressPages: Record<string, InAppPageRecord> = {
  AddressListCustomerCart,
  addressFields,
  shippingAddressCreateCustomer,
  shippingAddressCreateGuest,
  shippingAddressEditCustomer,
};
