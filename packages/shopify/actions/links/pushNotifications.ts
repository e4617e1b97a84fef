import { oncePerStart } from '@plovista/app/start/oncePerStart';
import { analytics } from '@plovista/core/analytics/analytics';
import { applyFilters } from '@plovista/core/hooks/bus';
import type { AsyncFilter } from '@plovista/core/hooks/points';
import { log, logError } from '@plovista/core/log/developerLog';
import { redact } from '@plovista/core/log/redact';
import { appStorageApi } from '@plovista/core/state/appStorage';
import { markFromOutside } from '@plovista/core/template/outside';
import type { ActionDeps, ActionRecord } from '@plovista/core/types';
import { type PushNotification, push } from '@plovista/platform/push';
import { Platform } from 'react-native';
import { getActionFromURL } from './getActionFromURL';
import { withStorageOfNow } from './laterDeps';
import { isInside, openInside } from './openInside';

type AppState = 'background' | 'quit' | 'foreground';

const logFailure = (error: unknown) => logError('Push messages are not available', error);

function report(event: string, notification: PushNotification, appState: AppState): void {
  const reported = redact(notification);
  analytics.trackSystemEvents(event, { notification: reported }, { notification: reported, appState });
}

declare module '@plovista/core/hooks/points' {
  interface Filters {
    'plovista-notfication-data-with-payload': AsyncFilter<PushNotification>;
  }
}

/** Runs the action that a notification carries as JSON, then the one that its address stands for. */
async function runNotification(notification: PushNotification, deps: ActionDeps): Promise<void> {
  const { data } = await applyFilters('plovista-notfication-data-with-payload', notification);
  const pushed: ActionRecord | undefined = data?.action ? JSON.parse(String(data.action)) : undefined;
  if (pushed) await deps.handleAction(markFromOutside(pushed), deps);
  const action = data?.url ? await getActionFromURL(String(data.url)) : undefined;
  if (action) await deps.handleAction(action, deps);
}

export const openNotification = (notification: PushNotification, latest: () => ActionDeps): void =>
  void runNotification(notification, withStorageOfNow(latest())).catch((error) =>
    logError('A notification could not be opened', error),
  );

/** On an iPhone, plug-ins may make a link of the notification that started the app. The home page opens that. */
function isOpenedAsLink(notification: PushNotification): boolean {
  if (Platform.OS !== 'ios') return false;
  const action = applyFilters('push-ios-notification-data', notification) as ActionRecord | null;
  return action?.type === 'DEEPLINK_ACTION';
}

declare module '@plovista/core/state/appStorage' {
  interface AppStorage {
    /**
     * The notification that was opened last. Phones tell of it twice: an iPhone when it has started the app, Android when the
     * app starts anew, also by itself.
     */
    openedNotification?: string;
  }
}

const isOpened = ({ messageId }: PushNotification) =>
  messageId !== undefined && messageId === appStorageApi().getState().openedNotification;

async function findLaunch(): Promise<PushNotification | null> {
  const first = await push.getInitialNotification();
  return first && isOpened(first) ? push.getInitialNotification() : first;
}

/** Gives what ends it. */
function listen(latest: () => ActionDeps): () => void {
  const open = (notification: PushNotification, appState: AppState, rest = notification) => {
    if (isOpened(notification)) return;
    if (notification.messageId) appStorageApi().setState({ openedNotification: notification.messageId });
    report('notification_opened', notification, appState);
    openInside({ notification }, () => openNotification(rest, latest));
  };

  const stops = [
    push.onReceived((notification) => report('notification_received', notification, 'foreground')),
  ];
  let isOver = false;
  const followOpened = async () => {
    const launch = await findLaunch();
    if (launch) {
      const data = isOpenedAsLink(launch) ? { ...launch.data, url: undefined } : launch.data;
      // Where it has to wait for a login, the home page no longer knows of it, so all of it waits.
      open(launch, 'quit', { ...launch, data });
    }
    if (!isOver) stops.push(push.onOpened((notification) => open(notification, 'background')));
  };
  followOpened().catch(logFailure);
  return () => {
    isOver = true;
    for (const stop of stops) stop?.();
  };
}

async function askPermission(): Promise<void> {
  const status = await push.requestPermission();
  if (status !== null) log('Permission status:', status);
}

const startAsking = oncePerStart<ActionDeps>(() => void askPermission().catch(logFailure));
const startListening = oncePerStart<ActionDeps>(listen);

/** Nobody is asked for the permission before the login, but what is opened by then waits for that. */
export function startPushNotifications(deps: ActionDeps): void {
  if (isInside()) startAsking(deps);
  startListening(deps);
}
