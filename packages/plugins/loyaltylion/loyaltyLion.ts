/*
 * Adds one entry to the account page that opens the rewards in a web view, provided the shop's
 * setting asks for it. The address and the visibility are templates over the app's stored state,
 * so logging in or out changes the entry without another activation. The project's id and the
 * service's address, however, are filled in when the entry is built.
 */
import { getProjectId } from '@plovista/core/config/project';
import { addBlocksToPage } from '@plovista/core/pages/insertBlocks';
import { isTrueOrOne } from '@plovista/core/switches';
import type { BlockRecord, PluginRecord } from '@plovista/core/types';
import { serviceUrl } from '@plovista/platform/endpoints';

declare module '@plovista/core/plugins/extensionSettings' {
  interface ExtensionSettings {
    loyaltylion: {
      enable_auto_inject_widgets?: Flag;
    };
  }
}

/**
 * An expression that both templates embed, not a token. The `?.` makes it undefined when there is
 * no user, which hides the entry.
 */
const token = 'appStorageState.user?.accessToken';

/** For whoever is logged in by the time that the entry is pressed. */
const rewards = (): BlockRecord => ({
  name: 'plovista/actionbar',
  clientId: 'my-account-menu-loyaltylion',
  attributes: {
    title: 'My Reward Coins',
    __display: `{{Boolean(${token})}}`,
    plovistaAction: {
      action: 'OPEN_IN_WEBVIEW',
      params: {
        url: `${serviceUrl('commerce')}/v2/${getProjectId()}/shopify/third-party-apps/loyaltylion/redirect-to-loyaltylion?redirect=true&accessToken={{encodeURIComponent(${token})}}&from_mobile_app=1`,
      },
    },
  },
  dependencies: { appStorageState: ['user'] },
});

/** Leads from the account to the customer's rewards. */
export const loyaltyLion: PluginRecord<'loyaltylion'> = {
  id: 'loyaltylion',
  name: 'Loyaltylion',
  // Switched off or unset, it adds nothing. Otherwise the entry goes before the orders, or next to
  // last on a page that has none: between a and b in [a, b].
  activate(entry) {
    if (!isTrueOrOne(entry?.settings?.enable_auto_inject_widgets)) return;
    const place = { before: 'my-account-menu-orders', at: -1 };
    addBlocksToPage('MyAccount', [rewards()], place, { namespace: 'bold-sub' });
  },
};
