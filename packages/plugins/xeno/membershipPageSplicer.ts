import { insertBlocks } from '@plovista/core/pages/insertBlocks';
import { getUser } from '@plovista/core/services/user';
import { isTrueOrOne } from '@plovista/core/switches';
import type { BlockRecord, InAppPageRecord } from '@plovista/core/types';
import { without } from './editBlocks';
import { editCartPage } from './editCartPage';
import { editProductPage } from './editProductPage';
import { isMember } from './members';
import type { XenoSettings } from './settings';

const joinBanner = ({ membershipPageId, joinBannerUrl }: XenoSettings): BlockRecord => ({
  name: 'plovista/TouchableImage',
  clientId: 'xeno-membership-button',
  attributes: {
    plovistaAction: { action: 'OPEN_INAPP_PAGE', pageId: membershipPageId, title: 'Marivo insider' },
    src: { uri: joinBannerUrl },
    style: { width: 200, height: 60, alignSelf: 'flex-start', resizeMode: 'contain', marginBottom: 32 },
  },
});

function editDrawer(page: InAppPageRecord, settings: XenoSettings): void {
  if (isTrueOrOne(settings.showMembershipPageButtonOnMenu))
    insertBlocks(page, [joinBanner(settings)], { after: 'drawer-header', at: 0 });
}

const token = 'appStorageState.user?.accessToken';

/** The rewards of whoever is logged in by the time that the entry is pressed. */
const rewards = ({ webStoreUrl }: XenoSettings): BlockRecord => ({
  name: 'plovista/actionbar',
  clientId: 'my-account-menu-xeno-subscription',
  attributes: {
    title: 'View Insider details',
    __display: `{{Boolean(${token})}}`,
    plovistaAction: {
      action: 'OPEN_IN_WEBVIEW',
      params: {
        url: `${webStoreUrl}/pages/rewards?accessToken={{encodeURIComponent(${token})}}&from_mobile_app=1&inapp=true`,
        deniedPatterns: ['shopify-login-page'],
      },
    },
  },
  dependencies: { appStorageState: ['user'] },
});

function editAccount(page: InAppPageRecord, settings: XenoSettings): void {
  const entry = rewards(settings);
  if (isMember(getUser(), settings))
    insertBlocks(page, [entry], { before: 'my-account-menu-orders', at: -1 });
  else page.blocks = without(page.blocks, 'my-account-menu-xeno-subscription');
}

const edits: Record<string, (page: InAppPageRecord, settings: XenoSettings) => void> = {
  DrawerMenu: editDrawer,
  cartPageCheckout: editCartPage,
  productDetail: editProductPage,
  MyAccount: editAccount,
};

/** Fits the programme into the shop's pages. */
export const membershipPageSplicer =
  (settings: XenoSettings) =>
  (page: InAppPageRecord, { pageId }: { pageId: string }): InAppPageRecord => {
    if (Object.hasOwn(edits, pageId)) edits[pageId]?.(page, settings);
    return page;
  };
