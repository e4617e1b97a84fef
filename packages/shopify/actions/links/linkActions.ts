import { oncePerProcess } from '@plovista/app/start/oncePerProcess';
import { analytics } from '@plovista/core/analytics/analytics';
import { dataSourceHandler } from '@plovista/core/dataSources/runDataSource';
import { applyFilters } from '@plovista/core/hooks/bus';
import { logError } from '@plovista/core/log/developerLog';
import { redact } from '@plovista/core/log/redact';
import type { ActionDeps, ActionHandler } from '@plovista/core/types';
import { getLaunchLink, onLink } from '@plovista/platform/launchLink';
import { storeUrl } from '../../data/client/store';
import { getActionFromURL } from './getActionFromURL';
import { withStorageOfNow } from './laterDeps';
import { startPushNotifications } from './pushNotifications';

const shopifyURL = (): string => storeUrl(dataSourceHandler({ sourceId: 'shopify' })?.config ?? {});

async function openLink(url: unknown, deps: ActionDeps): Promise<unknown> {
  const action = url ? await getActionFromURL(String(url), { shopifyURL: shopifyURL() }) : undefined;
  return action && deps.handleAction(action, deps);
}

/** A link that the phone handed over, unless a plug-in takes it. */
async function openPhoneLink(url: string, type: string, deps: ActionDeps): Promise<void> {
  analytics.trackSystemEvents('deep_link_handle', { url: redact(url), type });
  const isTaken = await applyFilters<unknown>('deeplink-url-handle', false, { url });
  if (!isTaken) await openLink(url, withStorageOfNow(deps));
}

const logFailure = (error: unknown) => logError('error deeplink- ', error);

const startLinks = oncePerProcess<ActionDeps>((latest) => {
  const openLaunchLink = async () => {
    const url = (await getLaunchLink()) || (await applyFilters<unknown>('deeplink-url', null));
    if (url) await openPhoneLink(String(url), 'intial_url', latest());
  };
  openLaunchLink().catch(logFailure);
  onLink((url) => void openPhoneLink(url, 'listen', latest()).catch(logFailure));
});

/** Links and notifications that lead into the app. */
export const linkActions: Record<string, ActionHandler> = {
  DEEPLINK_ACTION: async ({ params }, deps) => {
    startLinks(deps);
    await openLink(params?.url, deps);
  },
  HANDLE_DEEPLINK_URL: ({ params }, deps) => openLink(params?.url, deps),
  /** For a plug-in that knows a service of links which keep their target elsewhere. */
  DYNAMIC_LINKS_ACTION: async (_action, { handleAction }) => {
    await applyFilters<unknown>('handle-dynamic-links', shopifyURL(), handleAction);
    return null;
  },
  OPEN_PUSH_NOTIFICATION_ACTION: (_action, deps) => startPushNotifications(deps),
};
