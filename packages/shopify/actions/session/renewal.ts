import { analytics } from '@plovista/core/analytics/analytics';
import { applyFilters } from '@plovista/core/hooks/bus';
import type { AsyncFilter } from '@plovista/core/hooks/points';
import { logError } from '@plovista/core/log/developerLog';
import { getExtensionAsBoolean } from '@plovista/core/plugins/extensionSettings';
import { getUser } from '@plovista/core/services/user';
import { appStorageApi } from '@plovista/core/state/appStorage';
import type { ActionHandler } from '@plovista/core/types';
import type { Customer, CustomerAccessTokenRenewPayload } from '@shopify/hydrogen-react/storefront-api-types';
import { askShop } from '../../data/requests/runShopifyMethod';
import { logoutUserLocally } from '../../data/shop/logoutUserLocally';
import { identifyDefault } from '../address/followDefault';
import { openAgainAfterLogin } from '../links/openInside';
import { keepFormerCustomer } from './formerCustomer';

interface Renewal {
  customerAccessTokenRenew?: CustomerAccessTokenRenewPayload | null;
}

async function updateTags(accessToken: string): Promise<void> {
  const { data } = (await askShop<{ customer?: Customer | null }>('getCustomerInfo', { accessToken })).data;
  const tags = data?.customer?.tags;
  const user = getUser();
  if (tags && user?.accessToken === accessToken) appStorageApi().setState({ user: { ...user, tags } });
}

/**
 * Exchanges the customer's access token for a new one. A refusal logs them out and leaves the bag. Either holds only
 * while the token that was sent is still the customer's: they may have logged out meanwhile, or another one in.
 */
export async function renewCustomerAccessToken(
  accessToken: string,
  forceUpdateUserTags = false,
): Promise<void> {
  const { data } = (await askShop<Renewal>('customerAccessTokenRenew', { accessToken })).data;
  const { customerAccessToken: renewed, userErrors = [] } = data?.customerAccessTokenRenew ?? {};
  const user = getUser();
  if (user?.accessToken !== accessToken) return;

  if (userErrors.length > 0) {
    logoutUserLocally();
    keepFormerCustomer(user.id);
    openAgainAfterLogin(user.id);
    // Not the bag: some plug-ins keep the cart that they log in with here.
    appStorageApi().getState().setkeyValue('cart', null);
  } else if (renewed?.accessToken && renewed.accessToken !== accessToken) {
    const { expiresAt } = renewed;
    appStorageApi().setState({ user: { ...user, accessToken: renewed.accessToken, expiresAt } });
  }
  if (renewed && forceUpdateUserTags) await updateTags(renewed.accessToken);
}

/** Nothing for a guest. */
function currentLogin(): { accessToken: string; expiresAt?: unknown } | undefined {
  const { accessToken, expiresAt } = getUser() ?? {};
  return accessToken ? { accessToken, expiresAt } : undefined;
}

const dayLength = 24 * 60 * 60 * 1000;

const wholeDaysUntil = (moment: unknown): number =>
  Math.trunc((Date.parse(String(moment)) - Date.now()) / dayLength);

declare module '@plovista/core/hooks/points' {
  interface Filters {
    'shopify-renew-token-on-app-open': AsyncFilter<boolean, [about: { user: ReturnType<typeof getUser> }]>;
    'force-update-user-tags': AsyncFilter<boolean>;
    'min-days-required-to-renew-token': AsyncFilter<number>;
  }
}

async function renewWhenDue(): Promise<void> {
  const asked = await applyFilters('shopify-renew-token-on-app-open', false, { user: getUser() });
  const renewsOnOpen = asked || getExtensionAsBoolean('shopify', 'renew_access_token_on_open');
  const forcesTags = await applyFilters('force-update-user-tags', false);
  const login = currentLogin();
  if (!login) return;

  // A login is stored without its end, which the first renewal brings.
  if (login.expiresAt) {
    const threshold = await applyFilters('min-days-required-to-renew-token', 15);
    const daysLeft = wholeDaysUntil(login.expiresAt);
    // A date that cannot be read is no number, and so never enough.
    const isFresh = daysLeft >= threshold;
    if (isFresh && !forcesTags && !renewsOnOpen) return;
    analytics.trackSystemEvents('token-expired', { daysLeft });
  }
  await renewCustomerAccessToken(login.accessToken, forcesTags);
}

const logged =
  (renew: () => Promise<void>): ActionHandler =>
  async () => {
    try {
      await renew();
    } catch (error) {
      logError('The login could not be renewed', error);
    }
  };

/** Keeps a login from running out, at a start of the app. */
export const checkLoginStatus = logged(async () => {
  await renewWhenDue();
  await identifyDefault();
});

/** Renews the login at once: something says that it has run out. */
export const checkLoginExpired = logged(async () => {
  const login = currentLogin();
  if (login) await renewCustomerAccessToken(login.accessToken);
});
