import { isRecord } from '@plovista/platform/isRecord';
import { logError } from '../log/developerLog';
import type { UnknownRecord } from '../types';
import { appPluginStoreApi, isActivating } from './store';

/**
 * The settings of each plug-in, by its id. A plug-in declares its own here, by declaration merging, and `activate` of its
 * record gets them in the same type. So a misspelt setting doesn't compile, be it in the code or in `shop/`.
 */
export interface ExtensionSettings {
  'experimental-features': { extension_settings?: unknown };
}

export type ExtensionId = keyof ExtensionSettings & string;

/** Those that a plug-in has declared; of any other one nothing is known. */
export type SettingsOf<Id extends string> = Id extends ExtensionId ? ExtensionSettings[Id] : UnknownRecord;

/** The keys of a record, or only those whose values are of one kind. */
export type KeyOf<Settings, Kind = unknown> = {
  [Key in keyof Settings]-?: NonNullable<Settings[Key]> extends Kind ? Key : never;
}[keyof Settings] &
  string;

export type SettingKey<Id extends ExtensionId, Kind = unknown> = KeyOf<ExtensionSettings[Id], Kind>;

/** Real numbers count as empty, so there is none to read. The editor writes them as texts. */
type GivenKey<Id extends ExtensionId> = Exclude<SettingKey<Id>, SettingKey<Id, number>>;

export type Setting<Id extends ExtensionId, Key extends SettingKey<Id>> = NonNullable<
  ExtensionSettings[Id][Key]
>;

/** How the platform's editor writes most flags. Some settings take a real boolean alone: `switches.ts` names the rules. */
export type Flag = boolean | '0' | '1';

/**
 * Readers of the settings that the remote configuration gives each plug-in. Callers rely on how each one coerces:
 * numbers count as empty, and a text is never taken for a boolean.
 */

export function getExtensionSettings<Id extends ExtensionId>(
  pluginId: Id,
): ExtensionSettings[Id] | undefined {
  if (isActivating)
    logError(
      `The settings of ${pluginId} are not there yet. While it is activated, a plug-in reads entry.settings`,
    );
  return appPluginStoreApi().getState().plugins?.[pluginId]?.settings as ExtensionSettings[Id] | undefined;
}

function isEmpty(value: unknown): boolean {
  if (typeof value === 'string' || Array.isArray(value)) return value.length === 0;
  if (typeof value === 'object' && value !== null) return Object.keys(value).length === 0;
  return true;
}

/** Callers go through a list, and look into a record. Anything else in its place, or a gap in a list, would stop them. */
function readAs(value: unknown, defaultValue: unknown): unknown {
  if (Array.isArray(defaultValue)) {
    if (!Array.isArray(value)) return defaultValue;
    return value.includes(null) ? value.filter((entry) => entry !== null) : value;
  }
  return isRecord(defaultValue) && !isRecord(value) ? defaultValue : value;
}

export function getExtensionConfig<Id extends ExtensionId, Key extends GivenKey<Id>>(
  pluginId: Id,
  key: Key,
): Setting<Id, Key> | undefined;
export function getExtensionConfig<Id extends ExtensionId, Key extends GivenKey<Id>>(
  pluginId: Id,
  key: Key,
  defaultValue: Setting<Id, Key>,
): Setting<Id, Key>;
export function getExtensionConfig<Id extends ExtensionId>(
  pluginId: Id,
  key: SettingKey<Id>,
  defaultValue?: unknown,
): unknown {
  const value: unknown = getExtensionSettings(pluginId)?.[key];
  const isGiven = typeof value === 'boolean' || !isEmpty(value);
  return isGiven ? readAs(value, defaultValue) : defaultValue;
}

export function getExtensionAsBoolean<Id extends ExtensionId>(
  pluginId: Id,
  key: SettingKey<Id, boolean>,
  defaultValue = false,
): boolean {
  const value: unknown = getExtensionSettings(pluginId)?.[key];
  return typeof value === 'boolean' ? value : defaultValue;
}

const numberReader =
  (convert: (text: string) => number) =>
  <Id extends ExtensionId>(pluginId: Id, key: SettingKey<Id, string>, defaultValue: number): number => {
    const value: unknown = getExtensionSettings(pluginId)?.[key];
    if (isEmpty(value)) return defaultValue;
    try {
      return convert(String(value));
    } catch (error) {
      console.log(error);
      return defaultValue;
    }
  };

export const getExtensionConfigAsInt = numberReader((text) => Number.parseInt(text, 10));
export const getExtensionConfigAsFloat = numberReader(Number.parseFloat);

/** The same readers for components and hooks, which read anew at each drawing. */
export const useExtensionSettings = getExtensionSettings;
export const useExtensionConfig = getExtensionConfig;
export const useExtensionAsBoolean = getExtensionAsBoolean;
export const useExtensionConfigAsInt = getExtensionConfigAsInt;
export const useExtensionConfigAsFloat = getExtensionConfigAsFloat;
