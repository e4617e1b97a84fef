import { oncePerStart } from '@plovista/app/start/oncePerStart';
import { analytics } from '@plovista/core/analytics/analytics';
import { dataSourceHandler } from '@plovista/core/dataSources/runDataSource';
import { applyFilters } from '@plovista/core/hooks/bus';
import type { AsyncFilter } from '@plovista/core/hooks/points';
import { logError } from '@plovista/core/log/developerLog';
import { redact } from '@plovista/core/log/redact';
import { appStorageApi } from '@plovista/core/state/appStorage';
import type { ActionDeps, ActionTable, HandleAction } from '@plovista/core/types';
import { getLaunchLink, onLink } from '@plovista/platform/launchLink';
import { storeUrl } from '../../data/client/storefrontAccess';
import { readResult } from '../cart/changeBag';
import { readableAddress, splitAddress } from './address';
import { getActionFromURL } from './getActionFromURL';
import { withStorageOfNow } from './laterDeps';
import { fillsBag, leadsToPassword } from './linkRoutes';
import { getWaitingLink, isInside, openInside, openWaiting, type WayIn } from './openInside';
import { openNotification, startPushNotifications } from './pushNotifications';

declare module '@plovista/core/hooks/points' {
  interface Filters {
    /** True when the plug-in has opened the link. */
    'deeplink-url-handle': AsyncFilter<boolean, [link: { url: string }]>;
    /** The link that the app was started with, when the phone knows none. */
    'deeplink-url': AsyncFilter<string | null>;
    'handle-dynamic-links': (storeUrl: string, handleAction: HandleAction) => unknown;
  }
  interface Actions {
    DEEPLINK_ACTION: { params?: { url?: string } };
    HANDLE_DEEPLINK_URL: { params?: { url?: string } };
    DYNAMIC_LINKS_ACTION: object;
    OPEN_PUSH_NOTIFICATION_ACTION: object;
  }
}

declare module '@plovista/core/state/appStorage' {
  interface AppStorage {
    /** The last link from the phone that has filled the bag. */
    bagLink?: string | null;
  }
}

const saveBagLink = (link: string | null) => appStorageApi().getState().setkeyValue('bagLink', link);

const shopifyURL = (): string => storeUrl(dataSourceHandler({ sourceId: 'shopify' })?.config ?? {});

async function openLink(url: unknown, deps: ActionDeps): Promise<unknown> {
  const action = url ? await getActionFromURL(String(url), { shopifyURL: shopifyURL() }) : undefined;
  return action && deps.handleAction(action, deps);
}

const logFailure = (error: unknown) => logError('error deeplink- ', error);

/**
 * Opens a link that the phone handed over, unless a plug-in takes it. One that may be old and has filled the bag before only
 * opens that: what it put there may be bought or taken out by then.
 */
async function follow(url: string, mayBeOld: boolean, latest: () => ActionDeps): Promise<void> {
  if (await applyFilters('deeplink-url-handle', false, { url })) return;
  const deps = withStorageOfNow(latest());
  if (mayBeOld && url === appStorageApi().getState().bagLink) {
    await deps.handleAction({ action: 'OPEN_CART' }, deps);
    return;
  }
  const result = await openLink(url, deps);
  if (fillsBag(url) && readResult(result).status === 'success') saveBagLink(url);
}

function enter(way: WayIn, latest: () => ActionDeps): void {
  if ('notification' in way) openNotification(way.notification, latest);
  else follow(way.url, way.mayBeOld, latest).catch(logFailure);
}

function openPhoneLink(url: string, type: 'intial_url' | 'listen', latest: () => ActionDeps): void {
  analytics.trackSystemEvents('deep_link_handle', { url: redact(url), type });
  // Started anew, the app is given its last link once more.
  const way = { url, mayBeOld: type === 'intial_url' };
  const open = () => enter(way, latest);
  // Anywhere else in the link, these words would open any page without a login.
  if (leadsToPassword(splitAddress(readableAddress(url)))) open();
  else openInside(way, open);
}

const startLinks = oncePerStart<ActionDeps>((latest) => {
  const openLaunchLink = async () => {
    const waiting = getWaitingLink();
    const url = (await getLaunchLink()) || (await applyFilters('deeplink-url', null));
    // The phone hands no older one out any more.
    const { bagLink } = appStorageApi().getState();
    if (url !== bagLink && waiting !== bagLink) saveBagLink(null);
    // The home page opens what has waited since an earlier start.
    if (url && !(url === waiting && isInside())) openPhoneLink(String(url), 'intial_url', latest);
  };
  openLaunchLink().catch(logFailure);
  return onLink((url) => openPhoneLink(url, 'listen', latest));
});

/** Links and notifications that lead into the app. */
export const linkActions: ActionTable = {
  DEEPLINK_ACTION: async ({ params }, deps) => {
    startLinks(deps);
    openWaiting((way) => enter(way, () => deps));
    await openLink(params?.url, deps);
  },
  HANDLE_DEEPLINK_URL: ({ params }, deps) => openLink(params?.url, deps),
  /** For a plug-in that knows a service of links which keep their target elsewhere. */
  DYNAMIC_LINKS_ACTION: async (_action, { handleAction }) => {
    await applyFilters('handle-dynamic-links', shopifyURL(), handleAction);
    return null;
  },
  OPEN_PUSH_NOTIFICATION_ACTION: (_action, deps) => startPushNotifications(deps),
};
