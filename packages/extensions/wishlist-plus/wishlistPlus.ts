import { analytics } from '@plovista/core/analytics/analytics';
import { onEvent } from '@plovista/core/hooks/events';
import { log } from '@plovista/core/log/developerLog';
import { actions } from '@plovista/core/registries/actions';
import { onSecondChance } from '@plovista/core/services/secondChance';
import { getUser } from '@plovista/core/services/user';
import type { PluginRecord, UnknownRecord } from '@plovista/core/types';
import { wishListPage } from '@plovista/shopify/pages/wishListPage';
import { isListUnread } from './savedItems';
import { endSession, followCustomer, isSyncRegId, readListAgain, resumeSession, welcome } from './session';
import { TOGGLE_WISHLIST } from './toggleWishlist';
import { WishlistPlus } from './view/WishlistPlus';
import { holder } from './wishlistService';

export function registerActions(): void {
  actions.registerAction('TOGGLE_WISHLIST', TOGGLE_WISHLIST);
}

/** Who has just opened an account logs in with it, too. */
const logins = ['user_login', 'user_register'];

function follow(event: string, params?: UnknownRecord): void {
  if (logins.includes(event)) welcome(params);
  else if (event === 'user_logout') void endSession();
}

/** Keeps what shoppers save at a wish-list service, which knows them on each of their phones. */
export const wishlistPlus: PluginRecord<'wishlist-plus'> = {
  id: 'wishlist-plus',
  activate(entry) {
    holder.setSettings(entry?.settings);
    registerActions();
    void resumeSession(getUser());
    analytics.onTrack(follow);
    followCustomer();
    onSecondChance(() => {
      if (isListUnread.get()) void readListAgain();
    });
    // Of an account that was deleted, no report tells.
    onEvent('user.logout', endSession);
    void isSyncRegId(getUser());
    log('The wish list is active');
  },
  blocks: { 'plovista/wishlist-plus': () => WishlistPlus },
  pages: {
    WishList: { ...wishListPage, blocks: [{ name: 'plovista/wishlist-plus', attributes: {} }] },
  },
};
