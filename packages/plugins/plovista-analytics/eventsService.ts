import { appSettings } from '@plovista/core/appSettings';
import { getProjectId } from '@plovista/core/config/project';
import type { UnknownRecord } from '@plovista/core/types';
import { device } from '@plovista/platform/device';
import { serviceUrl } from '@plovista/platform/endpoints';
import { http } from '@plovista/platform/http';
import { isRecord } from '@plovista/platform/isRecord';
import { shop } from '@plovista/platform/shop';
import { Platform } from 'react-native';

/** What the service wants to know of the app with each record. */
export const aboutApp = () => ({
  app_version: appSettings.getOption('app_version'),
  app_name: appSettings.getOption('appname'),
});

/** The id of a new session, if the service gives one. */
export async function requestSession(installId: string): Promise<unknown> {
  const { data } = await http.post(`${serviceUrl('events')}/v2/events/app-sessions`, {
    project_id: String(getProjectId()),
    app_id: '',
    install_id: installId,
    template_tag: appSettings.getOption('template_tag'),
    template_branch: appSettings.getOption('template_branch'),
    template_version: appSettings.getOption('template_version'),
    device_manufacturer: device.manufacturer,
    device_model: device.model,
    device_os: Platform.OS,
    os_version: device.osVersion,
    start_time: Date.now(),
    ...aboutApp(),
  });
  return isRecord(data) ? data.session_id : undefined;
}

export const sendBatch = (events: UnknownRecord[]): Promise<unknown> =>
  http.post(`${serviceUrl('events')}/v2/events/app-events`, { events });

/** What the installation tells about itself goes by the service's older way, one by one and whole, push token included. */
export function sendInstallEvent(
  name: string,
  { projectId, ...params }: UnknownRecord = {},
): Promise<unknown> {
  const project = encodeURIComponent(String(projectId));
  return http.post(
    `${serviceUrl('events')}/v1/${project}/app-events/${encodeURIComponent(name)}`,
    { platform: Platform.OS, ...params },
    { headers: { Authorization: `Bearer ${shop.eventsToken}` } },
  );
}
