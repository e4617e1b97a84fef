import { quietly } from '@plovista/platform/quietly';
import { emitEvent } from '../hooks/events';
import { appPluginStoreApi } from '../plugins/store';
import { forgetStartBundle, prepareStartBundle, runStartBundle } from '../remote/startBundle';
import { appStorageRestored } from '../state/appStorage';
import { createValue } from '../state/createValue';
import type { RemoteAppConfig } from '../types';
import { setProjectId } from './project';
import { requestConfig } from './requestConfig';

declare module '../hooks/points' {
  interface Events {
    'app-load': (config: RemoteAppConfig) => void;
  }
}

/** The remote configuration as it stands: empty, loading, loaded, or the record of a failure. */
export const appConfig = createValue<RemoteAppConfig>({});

/** What the last load brought. */
export let remoteAppConfig: RemoteAppConfig | undefined;

let activationStarted = false;

/** Activation runs at most once in the life of the process, also when two loads overlap. */
async function activateOnce({ plugins, theme, remoteBundle }: RemoteAppConfig): Promise<void> {
  if (!plugins || activationStarted || appPluginStoreApi().getState().allPluginsActivated) return;
  activationStarted = true;
  // Plug-ins read and change what is stored, so the stored record comes first.
  await appStorageRestored;
  if (remoteBundle?.enabled === true) await runStartBundle(remoteBundle);
  else quietly(forgetStartBundle);
  await appPluginStoreApi().getState().activatePlugins(plugins, theme);
}

/** Loads the configuration, activates what it names, and emits "app-load" whether that worked or not. */
export async function loadInititalConfig(): Promise<void> {
  appConfig.set({ status: 'loading' });
  const answer = requestConfig();
  if (!activationStarted) prepareStartBundle();
  const config = await answer;
  remoteAppConfig = config;
  appConfig.set(config);
  await activateOnce(config);
  emitEvent('app-load', config);
}

export async function setProject({ id }: { id: string }): Promise<void> {
  setProjectId(id);
  await loadInititalConfig();
}

/** Brings fresh plug-in and theme settings into the plug-in store; activates nothing and reports nothing. */
export async function syncPluginAndThemeSettings(): Promise<void> {
  try {
    const { plugins, theme } = await requestConfig();
    if (plugins) appPluginStoreApi().getState().updatePlugins(plugins, theme);
  } catch {
    // The settings stay as they were.
  }
}

export function setAppForceUpdateStatus(forceUpdate: boolean): void {
  appConfig.set((config) => ({ ...config, forceUpdate }));
}

/** A value of the configuration's free `config` record; the empty text for one that is missing or empty. */
export const themeHelper = (key: string): unknown => appConfig.get()?.config?.[key] || '';
