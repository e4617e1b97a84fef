import { analytics } from '@plovista/core/analytics/analytics';
import { appSettings } from '@plovista/core/appSettings';
import { appConfig } from '@plovista/core/config/appConfig';
import { emitEvent, onEvent } from '@plovista/core/hooks/events';
import { logError } from '@plovista/core/log/developerLog';
import type { RemoteAppConfig } from '@plovista/core/types';
import { installation } from '@plovista/platform/installation';
import { push } from '@plovista/platform/push';
import { simpleLocalStore } from '@plovista/platform/simpleLocalStore';
import { Platform } from 'react-native';

declare module '@plovista/core/hooks/points' {
  interface Events {
    on_fcm_token: (token: string | null) => void;
    on_fcm_token_change: (token: string | null) => void;
    on_apns_token: (token: string) => void;
  }
}

const installIdKey = '_plovista_install_id';
const pushTokenKey = '_plovista_events_fcmToken';
const versionKey = '_plovista_app_version';

export const getPlovistaInstallId = () => simpleLocalStore.get<string>(installIdKey);

/** Tells of a first start or of a new version. */
async function reportVersion(app_instance_id: string | null, installId: string | null): Promise<void> {
  const storedVersion = await simpleLocalStore.get<string>(versionKey);
  const version = appSettings.getOption('app_version');
  if (!storedVersion && !installId) {
    await simpleLocalStore.update(versionKey, version);
    analytics.track('app_installed', { app_instance_id, version });
  } else if (storedVersion !== version) {
    void simpleLocalStore.update(versionKey, version);
    analytics.track('app_updated', { app_instance_id, version, old_version: storedVersion ?? undefined });
  }
}

/** The installation's lasting id, which the first start takes and reports. Without one, the next start is the first. */
async function identify(projectId: string): Promise<string> {
  const app_instance_id = await installation.getAppInstanceId();
  const known = await getPlovistaInstallId();
  await reportVersion(app_instance_id, known);
  if (known) return known;
  const installId = await installation.getId();
  if (!installId) throw new Error('Firebase gave the installation no id');
  await simpleLocalStore.update(installIdKey, installId);
  analytics.trackSystemEvents('app-install', { app_instance_id, projectId });
  return installId;
}

async function reportPushToken(projectId: string, uuid: string | undefined): Promise<void> {
  const reported = await simpleLocalStore.get<string>(pushTokenKey);
  const fcm_token = await push.getToken();
  if (fcm_token === reported) {
    emitEvent('on_fcm_token', fcm_token);
  } else {
    emitEvent('on_fcm_token_change', fcm_token);
    analytics.trackSystemEvents('update-fcm', { uuid, fcm_token, projectId });
  }
  await simpleLocalStore.update(pushTokenKey, fcm_token);
}

/** So often an iPhone is asked for its push token, once a second. Some never get one. */
const apnsTries = 60;
let isAwaitingApns = false;

/** An iPhone gets its push token from the network, some time after the start. */
async function announceApnsToken(): Promise<void> {
  if (isAwaitingApns) return;
  isAwaitingApns = true;
  try {
    for (let tries = 0; tries < apnsTries; tries += 1) {
      const token = await push.getApnsToken();
      if (token) return emitEvent('on_apns_token', token);
      await new Promise((resolve) => setTimeout(resolve, 1000));
    }
  } finally {
    isAwaitingApns = false;
  }
}

/** Without a project nobody would hear the reports, so they wait for the configuration that names one. */
async function onAppLoad({ projectId }: RemoteAppConfig): Promise<void> {
  if (!projectId) return;
  const installId = await identify(projectId).catch((error) => {
    logError('The installation could not be identified', error);
    return undefined;
  });
  if (Platform.OS === 'ios') void announceApnsToken().catch((error) => logError('No APNs token', error));
  await reportPushToken(projectId, installId).catch((error) => logError('No push token', error));
}

async function reportUser({ id, email }: { id?: unknown; email?: unknown }): Promise<void> {
  const uuid = await getPlovistaInstallId().catch(() => undefined);
  const { projectId } = appConfig.get() ?? {};
  analytics.trackSystemEvents('update-user', { uuid, user_id: id, user_email: email, projectId });
}

export function registerInstallIdentity(): void {
  onEvent('app-load', (config) => void onAppLoad(config ?? {}));
  onEvent('setPlovistaUser', (user) => void reportUser(user));
}
