/*
 * Builds the record of the account page: a header that stays in place, the customer's profile, the
 * menu and a button to log out. `entry` makes a row of the menu and `openPage` the action behind
 * most of them. Texts in double braces are templates, left here as strings to be filled in later
 * from the stored user. The pages of `loginPages` are added to the same table, where one of the
 * same name would replace the account page.
 */
import type { ActionRecord, BlockRecord, InAppPageRecord, UnknownRecord } from '@plovista/core/types';
import { serviceUrl } from '@plovista/platform/endpoints';
import { shop } from '@plovista/platform/shop';
import { Platform } from 'react-native';
import { isStaging } from '../retailer/environment';
import { webPage } from '../retailer/webPage';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { loginPages } from './loginPages';
import { below, block, white } from './pageParts';

const { color, spacing } = HvnStyleTokens;

const ofUser = { appStorageState: ['user'] };

/**
 * One template for two uses: it tells the profile card whether the user is a member, and decides
 * whether the entry for the membership plan is displayed.
 */
const isMember = '{{hasTag("Member", appStorageState.user.tags)}}';
const userAsData = { pageData: '{{appStorageState.user}}' };

/**
 * Without `params` the action has no such key at all. An empty object counts as given and is kept,
 * as for `DeleteAccountConfirmation`.
 */
const openPage = (pageId: string, params?: UnknownRecord): ActionRecord => ({
  action: 'OPEN_INAPP_PAGE',
  pageId,
  ...(params && { params }),
});

/** Plug-ins find their place in the menu by this id, which most entries share. */
const menuId = 'my-account-menu-orders';

/**
 * A row of the menu; "orders" as `icon` gives the file orders-icon-96x96.webp. Leaving out
 * `clientId` gives the shared id, while null, as for the appointments, gives the block none,
 * because a default stands in for undefined only. Other attributes are spread last, so they can
 * add to those set here, such as `__display`, or replace them.
 */
const entry = (
  icon: string,
  title: string,
  plovistaAction: ActionRecord,
  { clientId = menuId, ...attributes }: UnknownRecord & { clientId?: string | null } = {},
): BlockRecord => ({
  ...block(
    'plovista/actionbar',
    {
      title,
      featureImg: `${serviceUrl('shopify')}/files/${icon}-icon-96x96.webp`,
      imageResize: 'contain',
      rightIcon: 'arrow-up-right',
      plovistaAction,
      ...attributes,
    },
    clientId ?? undefined,
  ),
  dependencies: ofUser,
});

/**
 * Built once, when the module loads. `isStaging()` and `Platform.OS` are read at that moment, so
 * the contact page and the store link stay as first chosen, whereas conditions in double braces,
 * such as the one that keeps the deletion of an account to iOS, are still open. The entries show
 * in the order in which they stand here.
 */
const myAccount: InAppPageRecord = {
  title: 'My Account',
  attributes: { headerShown: false, insideSafeAreaView: true, ...white() },
  stickyHeader: { blocks: [block('halvorn/profile-header')] },
  blocks: below(
    block('plovista/shopify-access-token-checker', { user: '{{appStorageState.user}}' }),
    {
      ...block('plovista/profile-card-item', {
        displayName: '{{appStorageState.user.displayName}}',
        email: '{{appStorageState.user.email}}',
        phone: '{{appStorageState.user.phone}}',
        member: isMember,
        viewSingle: true,
        content: 'provider',
        rewardAmount: 3000,
      }),
      dependencies: ofUser,
    },
    entry(
      'orders',
      'My Orders',
      openPage('OrderList', { pageData: '{{ {...appStorageState.user, hasPage: true } }}' }),
    ),
    entry('appointments', 'My Appointments', openPage('AppointmentList'), { clientId: null }),
    entry('home', 'Saved Addresses', { action: 'OPEN_ADDRESS_LIST_PAGE', params: {} }),
    entry('member', 'Membership Plan', openPage('membershipProductDetail'), { __display: isMember }),
    entry('exchange', 'Alterations, Exchange & Refunds Policy', openPage('alterationsexchangesrefunds'), {
      screen_name: 'alterations, exchange & refunds policy screen',
      screen_class: 'Alterations, Exchange & Refunds Policy',
    }),
    entry('contact', 'Contact Us', openPage(isStaging() ? 'contactus' : 'Z29QRa3Sx6', userAsData)),
    entry('store', 'Our Stores', openPage('OurStore')),
    entry(
      'terms',
      'Terms & Conditions',
      {
        action: 'OPEN_WEBVIEW',
        title: 'Terms & Conditions',
        url: webPage('terms-conditions'),
      },
      { screen_name: 'Terms & Condition Screen', screen_class: 'Terms & Condition Screen' },
    ),
    entry('rate', 'Rate us on app store', {
      action: 'OPEN_URL',
      params: { url: Platform.OS === 'ios' ? shop.iosAppLink : shop.androidAppLink },
    }),
    entry('about', 'About Us', openPage('AboutUs', userAsData)),
    entry('delete', 'Delete account', openPage('DeleteAccountConfirmation', {}), {
      clientId: 'my-account-menu-delete-account',
      __display: '{{__platformOS === "ios"}}',
    }),
    block(
      'plovista/button',
      {
        content: 'LOGOUT',
        small: true,
        fontColor: color.white,
        wholeContainerStyle: {
          marginHorizontal: spacing.lg,
          marginVertical: spacing.md,
          borderRadius: spacing.small,
          backgroundColor: color.primaryBlack,
        },
        plovistaAction: { action: 'LOGOUT', params: {} },
      },
      'my-account-menu-account',
    ),
    // Takes its room, but is not seen.
    block('plovista/text', {
      content: 'App version : 3.0.10.0',
      category: 'highlighter2',
      fontColor: color.white,
      style: { textAlign: 'center' },
    }),
  ),
};

/** The account, and the ways into it. */
export const accountPages: Record<string, InAppPageRecord> = { MyAccount: myAccount, ...loginPages };
