import { isRecord } from '@plovista/platform/isRecord';
import { logError } from '../log/developerLog';
import type { UnknownRecord } from '../types';
import { appPluginStoreApi, isActivating } from './store';

/**
 * Readers of the settings that the remote configuration gives each plug-in. Callers rely on how each one coerces:
 * numbers count as empty, and a text is never taken for a boolean.
 */

export function getExtensionSettings(pluginId: string): UnknownRecord | undefined {
  if (isActivating)
    logError(
      `The settings of ${pluginId} are not there yet. While it is activated, a plug-in reads entry.settings`,
    );
  return appPluginStoreApi().getState().plugins?.[pluginId]?.settings;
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

export function getExtensionConfig<T = unknown>(pluginId: string, key: string, defaultValue?: T): T {
  const value = getExtensionSettings(pluginId)?.[key];
  const isGiven = typeof value === 'boolean' || !isEmpty(value);
  return (isGiven ? readAs(value, defaultValue) : defaultValue) as T;
}

export function getExtensionAsBoolean(pluginId: string, key: string, defaultValue = false): boolean {
  const value = getExtensionSettings(pluginId)?.[key];
  return typeof value === 'boolean' ? value : defaultValue;
}

function readNumber(
  convert: (text: string) => number,
  pluginId: string,
  key: string,
  defaultValue: number,
): number {
  const value = getExtensionSettings(pluginId)?.[key];
  if (isEmpty(value)) return defaultValue;
  try {
    return convert(String(value));
  } catch (error) {
    console.log(error);
    return defaultValue;
  }
}

export const getExtensionConfigAsInt = (pluginId: string, key: string, defaultValue: number): number =>
  readNumber((text) => Number.parseInt(text, 10), pluginId, key, defaultValue);

export const getExtensionConfigAsFloat = (pluginId: string, key: string, defaultValue: number): number =>
  readNumber(Number.parseFloat, pluginId, key, defaultValue);

/** The same readers for components and hooks, which read anew at each drawing. */
export const useExtensionSettings = getExtensionSettings;
export const useExtensionConfig = getExtensionConfig;
export const useExtensionAsBoolean = getExtensionAsBoolean;
export const useExtensionConfigAsInt = getExtensionConfigAsInt;
export const useExtensionConfigAsFloat = getExtensionConfigAsFloat;
