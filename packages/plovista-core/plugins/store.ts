import { isRecord } from '@plovista/platform/isRecord';
import { addFilter, applyFilters } from '../hooks/bus';
import { emitEvent } from '../hooks/events';
import { log, logError } from '../log/developerLog';
import { syncBlockStore } from '../registries/blocks';
import { listAllPlugins } from '../registries/plugins';
import { filledIn } from '../services/filledIn';
import { createStateStore, type Recipe } from '../state/createStateStore';
import { type Compare, useSelected } from '../state/useSelected';
import type { PluginRecord, PluginSettingsRecord, ThemeConfig, UnknownRecord } from '../types';
import { overrideExperimentalFeatures } from './experimentalFeatures';
import type { ExtensionId, SettingsOf } from './extensionSettings';
import { registerParts } from './registerParts';
import { activateTheme } from './themes';

declare module '../hooks/points' {
  interface Filters {
    'extension-with-config': (plugins: PluginSettingsRecord[]) => PluginSettingsRecord[];
    'theme-with-config': (theme: ThemeConfig) => ThemeConfig;
  }
  interface Events {
    'all-plugins-activated': () => void;
    'theme-activated': (theme: ThemeConfig) => void;
    'theme-default-activated': () => void;
  }
}

/** Those that have declared their settings; the record holds every other plug-in, too. */
export type ConfiguredPlugins = { [Id in ExtensionId]?: PluginSettingsRecord<SettingsOf<Id>> };

export interface PluginStore {
  /** Completed activations. */
  pluginAcitvatedCount: number;
  allPluginsActivated: boolean;
  /** The configured plug-ins by id, failed and unknown ones included; empty until activation has ended. */
  plugins: ConfiguredPlugins;
  initialLoading: boolean;
  theme?: ThemeConfig;
  setState(change: Recipe<PluginStore>): void;
  activatePlugins(plugins?: PluginSettingsRecord[], theme?: ThemeConfig): Promise<void>;
  /** Takes over new settings without activating anything. */
  updatePlugins(plugins?: PluginSettingsRecord[], theme?: ThemeConfig): void;
  setPlugins(plugins: Record<string, PluginSettingsRecord<object> | undefined>): void;
}

export const convertPluginArraytoObject = (
  plugins: PluginSettingsRecord[],
): Record<string, PluginSettingsRecord> => Object.fromEntries(plugins.map((plugin) => [plugin.id, plugin]));

/** Downloaded and local extensions have their say in the start. A fault of theirs must not keep the shop closed. */
function contain<T>(step: string, run: () => T, otherwise: T): T {
  try {
    return run();
  } catch (error) {
    logError(`${step}=>Error`, error);
    return otherwise;
  }
}

/** What can't be read as a plug-in is left out, and settings that are no record count as none. */
function readEntries(given: unknown): PluginSettingsRecord[] {
  const entries: unknown[] = Array.isArray(given) ? given : [];
  return entries.flatMap((entry) => {
    if (!isRecord(entry) || typeof entry.id !== 'string') {
      logError('The configuration names a plug-in that can’t be read', entry);
      return [];
    }
    const { id, settings } = entry;
    return [{ ...entry, id, settings: isRecord(settings) ? filledIn(settings) : undefined }];
  });
}

function readConfiguration(given: unknown, givenTheme: ThemeConfig) {
  const plugins = readEntries(given);
  const theme = filledIn(givenTheme);
  const extended = contain(
    'extension-with-config',
    () => applyFilters('extension-with-config', plugins),
    plugins,
  );
  return {
    plugins: overrideExperimentalFeatures(extended),
    theme: contain('theme-with-config', () => applyFilters('theme-with-config', theme), theme),
  };
}

async function activatePlugin(entry: PluginSettingsRecord, plugin: PluginRecord | undefined): Promise<void> {
  if (!plugin) {
    log(`Plugin Not found - ${entry.id}`);
    return;
  }
  try {
    log(`Activating plugin - ${entry.id}`);
    await plugin.activate(entry);
    registerParts(plugin);
  } catch (error) {
    logError(`${entry.id}=>Error`, error);
  }
}

async function activateConfiguredTheme(theme: ThemeConfig): Promise<void> {
  try {
    if (theme?.id) {
      await activateTheme(theme.tag, theme.settings);
      emitEvent('theme-activated', theme);
    } else {
      emitEvent('theme-default-activated');
    }
  } catch (error) {
    logError(`theme:${theme?.id}=>Error`, error);
  }
}

/** The store gets the settings of all plug-ins once all of them are active. */
export let isActivating = false;

const store = createStateStore<PluginStore>((change) => ({
  pluginAcitvatedCount: 0,
  allPluginsActivated: false,
  plugins: {},
  initialLoading: true,
  theme: undefined,
  setState: change,

  async activatePlugins(pluginList = [], themeConfig = {}) {
    isActivating = true;
    const registered = listAllPlugins();
    const { plugins, theme } = readConfiguration(pluginList, themeConfig);
    for (const entry of plugins) await activatePlugin(entry, registered[entry.id]);
    contain('all-plugins-activated', () => emitEvent('all-plugins-activated'), undefined);
    await activateConfiguredTheme(theme);
    syncBlockStore();
    isActivating = false;
    change((draft) => {
      draft.plugins = convertPluginArraytoObject(plugins);
      draft.theme = theme;
      draft.allPluginsActivated = true;
      draft.pluginAcitvatedCount += 1;
    });
  },

  updatePlugins(pluginList = [], themeConfig = {}) {
    const { plugins, theme } = readConfiguration(pluginList, themeConfig);
    store.setState({ plugins: convertPluginArraytoObject(plugins), theme });
  },

  setPlugins: (plugins) => store.setState({ plugins }),
}));

export const appPluginStoreApi = () => store;

export function usePluginStore<S>(selector: (state: PluginStore) => S, compare?: Compare<S>): S {
  return useSelected(store, selector, compare);
}

/** The settings of the configured theme. */
export const useThemeSettings = (): UnknownRecord | undefined =>
  usePluginStore((state) => state.theme?.settings);

/** Activates one more plug-in after the configured ones. Takes effect only when called before activation. */
export function activateLocalExtension(entry: PluginSettingsRecord): void {
  addFilter('extension-with-config', 'custom-extension', (plugins) => [...plugins, entry]);
}

/** Puts another theme in the place of the configured one. Takes effect only when called before activation. */
export function activateLocalTheme(theme: ThemeConfig): void {
  addFilter('theme-with-config', 'custom-theme', () => theme);
}
