import type { theme } from '../../../shop/theme';
import type { KeyOf } from '../plugins/extensionSettings';
import { isFalse, isOn, isTrue } from '../switches';
import type { UnknownRecord } from '../types';
import type { BuildSettings } from './BuildSettings';
import { type AppSettingsConfig, appSettingsConfig } from './config';
import { readOption, readSetting, toInteger } from './readers';

export type { AppSettingsConfig } from './config';

/** Those that `shop/options.ts` and the build give. Whoever reads an option that they may lack declares it here. */
export interface Options extends AppSettingsConfig {
  /** Of the phone's status bar, unless it is that of the toolbar. */
  statusBarColor?: string;
}

/** The names of all options, or only of those whose values are of one kind. */
export type OptionKey<Kind = unknown> = KeyOf<Options, Kind>;

type Option<Key extends OptionKey> = NonNullable<Options[Key]>;

type BuildId = keyof BuildSettings;
type BuildKey<Id extends BuildId, Kind = unknown> = KeyOf<BuildSettings[Id], Kind>;
type BuildSetting<Id extends BuildId, Key extends BuildKey<Id>> = NonNullable<BuildSettings[Id][Key]>;

let current: UnknownRecord = appSettingsConfig;

export function setSettings(values?: UnknownRecord, replace = false): void {
  current = replace ? { ...values } : { ...current, ...values };
}

export const getSettings = (): UnknownRecord => current;

/** Gives the default for an option that is missing, empty, false or the number 0; the text "0" is a value. */
export function getOption<Key extends OptionKey>(key: Key): Option<Key> | undefined;
export function getOption<Key extends OptionKey>(key: Key, defaultValue: Option<Key>): Option<Key>;
export function getOption(key: OptionKey, defaultValue?: unknown): unknown {
  return readOption(current, key, defaultValue);
}

export function setOption<Key extends OptionKey>(key: Key, value: Options[Key]): void {
  current[key] = value;
}

/** A flag that is off gives the default too, not false. */
export function getOptionAsBoolean(key: OptionKey, defaultValue = false): boolean {
  return isOn(current[key]) || defaultValue;
}

export function getExtensionOption<Id extends BuildId, Key extends BuildKey<Id>>(
  pluginId: Id,
  key: Key,
): BuildSetting<Id, Key> | undefined;
export function getExtensionOption<Id extends BuildId, Key extends BuildKey<Id>>(
  pluginId: Id,
  key: Key,
  defaultValue: BuildSetting<Id, Key>,
): BuildSetting<Id, Key>;
export function getExtensionOption(pluginId: BuildId, key: string, defaultValue?: unknown): unknown {
  return readSetting(current, ['extensions', pluginId, key], defaultValue);
}

export const getExtensionOptionAsInt = <Id extends BuildId>(
  pluginId: Id,
  key: BuildKey<Id, number | string>,
  defaultValue?: unknown,
): number => toInteger(readSetting(current, ['extensions', pluginId, key], defaultValue));

/** Knows true and false and their names; anything else, "1" and "0" included, gives the default. */
export function getExtensionOptionAsBoolean<Id extends BuildId>(
  pluginId: Id,
  key: BuildKey<Id, boolean>,
  defaultValue = false,
): boolean {
  const value = readSetting(current, ['extensions', pluginId, key]);
  if (isTrue(value)) return true;
  return isFalse(value) ? false : defaultValue;
}

/** The same readers for components and hooks, which read anew at each drawing. */
export const useOption = getOption;
export const useOptionAsBoolean = getOptionAsBoolean;
export const useExtensionOptionAsBoolean = getExtensionOptionAsBoolean;

/** The settings that the app runs with: at first those of the build, which plug-ins may change. */
export const appSettings = {
  _appSettingsConfig: appSettingsConfig,
  setSettings,
  getSettings,
  getOption,
  setOption,
  getOptionAsBoolean,
  getExtensionOption,
  getExtensionOptionAsInt,
  getExtensionOptionAsBoolean,
};

/** The build-config readers always read what the build was made with, whatever has been set since. */
export const getExtensionBuildConfig = <Id extends BuildId, Key extends BuildKey<Id>>(
  pluginId: Id,
  key: Key,
  defaultValue?: BuildSetting<Id, Key>,
) =>
  readSetting(appSettingsConfig, ['extensions', pluginId, key], defaultValue) as
    | BuildSetting<Id, Key>
    | undefined;

export const getThemeBuildConfig = (key: keyof typeof theme.settings, defaultValue?: unknown): unknown =>
  readSetting(appSettingsConfig, ['theme', 'settings', key], defaultValue);

export const getAppSettingsBuildConfig = <Key extends OptionKey>(key: Key, defaultValue?: Option<Key>) =>
  readOption(appSettingsConfig, key, defaultValue) as Option<Key> | undefined;
