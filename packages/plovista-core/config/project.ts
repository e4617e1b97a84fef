import { serviceUrl } from '@plovista/platform/endpoints';
import { shop } from '@plovista/platform/shop';
import { appSettings, type OptionKey } from '../appSettings';

/** The project on the platform's backend that this app belongs to, a text of digits. */
export let projectId: string = shop.projectId;

export const getProjectId = () => projectId;

export function setProjectId(id: string): void {
  projectId = id;
  appSettings.setOption('project_id', id);
}

export const getApiBaseUrl = () => `${serviceUrl('plovista', projectId)}/v2`;

export const getInAppPageBaseUrl = () => `${getApiBaseUrl()}/in-app-pages`;

/** The query of the configuration and page requests: which build of the app asks. The backend relies on the order. */
export function buildQuery(platform: string, first: Record<string, string> = {}): string {
  const option = (key: OptionKey<string>) => appSettings.getOption(key, '');
  return new URLSearchParams({
    ...first,
    platform,
    app_version_code: option('app_version_code'),
    sdk_id: option('sdk_id'),
    sdk_version: option('sdk_version'),
  }).toString();
}
