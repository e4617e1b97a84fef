import { analytics } from '@plovista/core/analytics/analytics';
import { addAction, applyFilters, defaultHooks } from '@plovista/core/hooks/bus';
import { appPluginStoreApi } from '@plovista/core/plugins/store';
import { isTrueOrOneText } from '@plovista/core/switches';
import type { ActionRecord } from '@plovista/core/types';
import { type PushNotification, push } from '@plovista/platform/push';
import { useEffect, useId } from 'react';
import { Platform } from 'react-native';
import type { OnAction } from '../types';
import { oncePerStart } from './oncePerStart';

declare module '@plovista/core/hooks/points' {
  interface Filters {
    /** Makes an action of the notification that opened the app. */
    'push-ios-notification-data': (
      notification: PushNotification | ActionRecord,
    ) => PushNotification | ActionRecord | null;
  }
}

const delay = 1000;

const openNotifications: ActionRecord = {
  action: 'OPEN_PUSH_NOTIFICATION_ACTION',
  params: { value: 'PushAction' },
};
const followLinks: ActionRecord = { action: 'DEEPLINK_ACTION', params: {} };

const startActions = (): ActionRecord[] => [
  { action: 'SUBSCRIBE_TO_PUSH_TOPIC', params: { value: 'PushAction', topic: 'general' } },
  { action: 'SUBSCRIBE_TO_PUSH_TOPIC', params: { value: 'PushAction', topic: `platform-${Platform.OS}` } },
  openNotifications,
  followLinks,
  { action: 'DYNAMIC_LINKS_ACTION', params: {} },
  { action: 'CHECK_LOGIN_STATUS', params: {} },
];

/** The page on which the app does its start work: the home page, or the shop's own one. */
function startPageId(): string {
  const settings = appPluginStoreApi().getState().plugins.shopify?.settings ?? {};
  const isCustom = isTrueOrOneText(settings.show_custom_home_page);
  return (isCustom && settings.custom_home_page_id ? String(settings.custom_home_page_id) : '') || 'home';
}

/** On an iPhone a plug-in may turn the notification that opened the app into a link. */
async function followNotification(latest: () => OnAction): Promise<void> {
  if (Platform.OS !== 'ios') return;
  const notification = await push.getInitialNotification().catch(() => null);
  if (!notification) return;
  const action = applyFilters('push-ios-notification-data', notification);
  if ((action as ActionRecord | undefined)?.type === 'DEEPLINK_ACTION') latest()(action as ActionRecord);
}

const openLaunchNotification = oncePerStart<OnAction>((latest) => void followNotification(latest));

/** Each does its own waiting; one that fails must not stop the others. */
const runAll = (actions: ActionRecord[], handleAction: OnAction) => {
  for (const action of actions) handleAction(action).catch((error) => console.error(action.action, error));
};

const start = (handleAction: OnAction) => {
  openLaunchNotification(handleAction);
  analytics.trackSystemEvents('initial_action');
  runAll(startActions(), handleAction);
};

/**
 * Every page calls it; a second after the start page has appeared, the app's start work begins. A home screen that opens
 * with another page begins it too: a tab page or a plug-in can name any, and no link or push would lead anywhere. Who
 * has to log in first gets no further than to the onboarding page, and there needs the link to a new password.
 */
export function useInitialAction({
  pageId,
  isHome = false,
  handleAction,
}: {
  pageId: string;
  isHome?: boolean;
  handleAction?: OnAction;
}): void {
  const namespace = `start-page${useId().replace(/[^a-zA-Z0-9]/g, '-')}`;
  useEffect(() => {
    if (!handleAction) return;
    if (pageId === 'Onboarding') {
      const timer = setTimeout(() => runAll([openNotifications, followLinks], handleAction), delay);
      return () => clearTimeout(timer);
    }
    if (!isHome && pageId !== startPageId() && pageId !== 'Playground') return;
    addAction('handle_deeplink_url', namespace, (url: unknown) => {
      if (url) void handleAction({ action: 'HANDLE_DEEPLINK_URL', params: { url: String(url) } });
    });
    setTimeout(() => start(handleAction), delay);
    return () => void defaultHooks.removeAction('handle_deeplink_url', namespace);
  }, [pageId, isHome, handleAction, namespace]);
}
