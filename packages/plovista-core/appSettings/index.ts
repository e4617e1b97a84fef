import { isFalse, isOn, isTrue } from '../switches';
import type { UnknownRecord } from '../types';
import { appSettingsConfig } from './config';
import { readOption, readSetting, toInteger } from './readers';

export type { AppSettingsConfig } from './config';

let current: UnknownRecord = appSettingsConfig;

export function setSettings(values?: UnknownRecord, replace = false): void {
  current = replace ? { ...values } : { ...current, ...values };
}

export const getSettings = (): UnknownRecord => current;

/** Gives the default for an option that is missing, empty, false or the number 0; the text "0" is a value. */
export const getOption = <T = unknown>(key: string, defaultValue?: T): T =>
  readOption(current, key, defaultValue);

export function setOption(key: string, value: unknown): void {
  current[key] = value;
}

/** A flag that is off gives the default too, not false. */
export function getOptionAsBoolean(key: string, defaultValue = false): boolean {
  return isOn(current[key]) || defaultValue;
}

export const getExtensionOption = <T = unknown>(pluginId: string, key: string, defaultValue?: T): T =>
  readSetting(current, ['extensions', pluginId, key], defaultValue);

export const getExtensionOptionAsInt = (pluginId: string, key: string, defaultValue?: unknown): number =>
  toInteger(getExtensionOption(pluginId, key, defaultValue));

/** Knows true and false and their names; anything else, "1" and "0" included, gives the default. */
export function getExtensionOptionAsBoolean(pluginId: string, key: string, defaultValue = false): boolean {
  const value = getExtensionOption(pluginId, key);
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
export const getExtensionBuildConfig = <T = unknown>(pluginId: string, key: string, defaultValue?: T): T =>
  readSetting(appSettingsConfig, ['extensions', pluginId, key], defaultValue);

export const getThemeBuildConfig = <T = unknown>(key: string, defaultValue?: T): T =>
  readSetting(appSettingsConfig, ['theme', 'settings', key], defaultValue);

export const getAppSettingsBuildConfig = <T = unknown>(key: string, defaultValue?: T): T =>
  readOption(appSettingsConfig, key, defaultValue);
