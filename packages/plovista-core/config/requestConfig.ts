/*
 * Fetches the app configuration with a retrying GET and gives back what the backend sent once its
 * project id has been checked. What is thrown on the way, the check included, ends in one catch
 * that closes the trace, reports the error and returns an error record. The promise therefore
 * resolves on failure too, and callers have to look at `status` instead of catching.
 */
import { nativeAnalytics } from '@plovista/platform/analytics';
import { serviceUrl } from '@plovista/platform/endpoints';
import { http } from '@plovista/platform/http';
import { monitoring } from '@plovista/platform/monitoring';
import { Platform } from 'react-native';
import type { RemoteAppConfig } from '../types';
import { buildQuery, getApiBaseUrl } from './project';

const configTimeout = 60_000;

const noCache = { 'Cache-Control': 'no-cache', Pragma: 'no-cache', Expires: '0' };

/** An answer that names no project cannot be this app's configuration. An empty one is let through. */
function checkProject(config: RemoteAppConfig): void {
  // `{}` passes, while `{ plugins: [] }` throws, and so does a `projectId` that is the number 9001
  // and not a text.
  if (Object.keys(config).length === 0 || (typeof config.projectId === 'string' && config.projectId !== ''))
    return;
  const message = 'App config request failed. ProjectId is empty.';
  // Not awaited, and its own failure is swallowed, so a broken report can neither delay nor
  // replace the error thrown below.
  http.post(serviceUrl('capture'), { message }).catch(() => {});
  throw new Error('ProjectId is empty');
}

/** Asks the backend for the app's configuration. A failure comes back as a record with `status` "error". */
export async function requestConfig(): Promise<RemoteAppConfig> {
  const url = `${getApiBaseUrl()}/app-config?${buildQuery(Platform.OS)}`;
  const trace = monitoring.startTrace('app_config_request');
  monitoring.log('App config request started.');
  try {
    const options = { headers: noCache, timeout: configTimeout };
    const answer = await http.getWithRetry<RemoteAppConfig | null>(url, options);
    // A body of null becomes `{}`, which the check lets through.
    const config = answer.data || {};
    checkProject(config);
    trace.stop();
    return config;
  } catch (thrown) {
    const error = thrown instanceof Error ? thrown : new Error(String(thrown));
    trace.putAttribute('error', 'true');
    trace.stop();
    console.error('config load error', error);
    monitoring.log(`App config request failed.- e. message: ${error.message}`);
    nativeAnalytics.logEvent('app_config_request_failed', { message: error.message });
    monitoring.recordError(error, 'App config request failed.');
    return { status: 'error', errorType: 'network-issue', errorStack: error, url };
  }
}
