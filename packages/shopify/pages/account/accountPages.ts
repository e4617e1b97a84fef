import type { BlockRecord, InAppPageRecord, UnknownRecord } from '@plovista/core/types';
import { styles } from '@plovista/ui/base/theme/styles';
import { centred, formPage, whiteScreen } from './pageParts';

const { color, spacing } = styles;

const entry = (
  clientId: string,
  title: string,
  plovistaAction: UnknownRecord,
  attributes?: UnknownRecord,
): BlockRecord => ({
  name: 'plovista/actionbar',
  clientId,
  attributes: { title, plovistaAction, ...attributes },
});

const myAccount: InAppPageRecord = {
  title: 'My Account',
  attributes: { renderType: 'normal', renderInScroll: true, backgroundColor: color.white },
  blocks: [
    {
      name: 'plovista/shopify-access-token-checker',
      attributes: { user: '{{appStorageState.user}}' },
    },
    { name: 'shopify/profile-card-item', attributes: {} },
    {
      // Plug-ins replace this entry, and put others before it.
      ...entry('my-account-menu-orders', 'Orders', {
        action: 'OPEN_INAPP_PAGE',
        pageId: 'OrderList',
        params: { pageData: '{{appStorageState.user}}' },
      }),
      dependencies: { appStorageState: ['user'] },
    },
    entry(
      'address-list',
      'Address',
      { action: 'OPEN_ADDRESS_LIST_PAGE', params: {} },
      { __display: '{{!checkIfTrueFalse(plugins.shopify.settings.hide_myaccount_address)}}' },
    ),
    entry(
      'my-account-menu',
      'Delete account',
      { action: 'OPEN_INAPP_PAGE', pageId: 'DeleteAccountConfirmation' },
      { __display: '{{__platformOS === "ios"}}' },
    ),
    entry('my-account-menu', 'Log out', { action: 'LOGOUT', params: {} }),
  ],
};

const blockPage = (name: string): InAppPageRecord => ({
  title: 'My Account',
  attributes: { renderType: 'normal', rootContainerStyle: whiteScreen.rootContainerStyle },
  blocks: [{ name, attributes: {} }],
});

const answer = (
  id: string,
  content: string,
  action: string,
  fontColor: string,
  backgroundColor: string,
): BlockRecord => ({
  name: 'plovista/ActionButton',
  clientId: `delete-account-confirmation-button-${id}`,
  attributes: {
    content,
    baseSize: true,
    fontColor,
    wholeContainerStyle: { backgroundColor, marginTop: spacing.base },
    plovistaAction: { action },
  },
});

const deleteAccountConfirmation = formPage(
  'Delete Account',
  centred(
    {},
    {
      name: 'plovista/remoteImage',
      attributes: {
        name: 'DELETE_ACCOUNT_WARNING',
        resizeMode: 'contain',
        style: { width: 150, height: 150, alignSelf: 'center' },
      },
    },
    {
      name: 'plovista/text',
      attributes: {
        content:
          'Your account will be permanently deleted and you will lose access to your orders and other data.',
        category: 'h1Heading',
        size: 'lg',
        style: { textAlign: 'center', marginVertical: spacing.lg },
      },
    },
    answer('no', 'Keep account and Go back', 'GO_BACK', '#047857', '#BBF7D0'),
    answer('yes', 'Delete account anyway', 'DELETE_ACCOUNT', '#B91C1C', '#FECACA'),
  ),
  { renderType: 'normal' },
);

/** What customers see and change of their account. */
export const accountPages: Record<string, InAppPageRecord> = {
  MyAccount: myAccount,
  UserProfileUpdate: blockPage('shopify/user-profile-update'),
  UserPasswordUpdate: blockPage('shopify/user-password-update'),
  DeleteAccountConfirmation: deleteAccountConfirmation,
};
