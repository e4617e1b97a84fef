import { Platform } from 'react-native';
import { appSettings } from '../appSettings';
import { logError } from '../log/developerLog';
import type { PluginSettingsRecord, UnknownRecord } from '../types';

interface VersionRule {
  android_app_version?: unknown;
  android_comparison_type?: unknown;
  ios_app_version?: unknown;
  ios_comparison_type?: unknown;
  experimental_feature?: unknown;
}

/** A step that fails is told, and counts as having found nothing. */
function attempt<T>(step: string, work: () => T): T | undefined {
  try {
    return work();
  } catch (error) {
    logError(`Error in ${step}:`, error);
    return undefined;
  }
}

function matches(rule: VersionRule, appVersion: number): boolean {
  const [version, comparison] =
    Platform.OS === 'ios'
      ? [rule.ios_app_version, rule.ios_comparison_type]
      : [rule.android_app_version, rule.android_comparison_type];
  if (typeof version !== 'string' || version === '') return false;
  const wanted = Number.parseInt(version, 10);
  if (Number.isNaN(wanted)) {
    console.warn('Invalid version in extension settings');
    return false;
  }
  if (comparison === 'lte') return appVersion <= wanted;
  if (comparison === 'gte') return appVersion >= wanted;
  return appVersion === wanted;
}

/** The features that the first rule for this app's version brings. */
function findFeatures(plugins: PluginSettingsRecord[]): unknown {
  const entry = attempt('isExperimentalFeaturePluginEnabled', () =>
    plugins.find((plugin) => plugin.id === 'experimental-features'),
  );
  if (!entry) return undefined;
  const appVersion = Number.parseInt(String(appSettings.getOption('app_version_code')), 10);
  if (Number.isNaN(appVersion)) {
    console.warn('Invalid app version code');
    return undefined;
  }
  const rules = entry.settings?.extension_settings;
  if (!Array.isArray(rules)) return undefined;
  return attempt('checkExperimentalFeaturePluginVersion', () =>
    (rules as VersionRule[]).find((rule) => matches(rule, appVersion)),
  )?.experimental_feature;
}

/** The settings that lie over those of the plug-ins, by plug-in id. */
function findOverrides(plugins: PluginSettingsRecord[]): Map<unknown, UnknownRecord | undefined> | undefined {
  const features = findFeatures(plugins);
  if (!Array.isArray(features)) return undefined;
  return attempt(
    'getExperimentalFeatures',
    () =>
      new Map(
        (features as Partial<PluginSettingsRecord>[])
          .filter((feature) => feature?.id)
          .map((feature) => [feature.id, feature.settings]),
      ),
  );
}

/**
 * Lays the settings that the entry "experimental-features" gives for this version of the app over those of the
 * plug-ins it names. A faulty entry never stops the start: the list then stays as it is.
 */
export function overrideExperimentalFeatures(plugins: PluginSettingsRecord[]): PluginSettingsRecord[] {
  try {
    const overrides = findOverrides(plugins ?? []);
    if (!overrides) return plugins;
    return plugins.map((plugin) =>
      overrides.has(plugin.id)
        ? { ...plugin, settings: { ...plugin.settings, ...overrides.get(plugin.id) } }
        : plugin,
    );
  } catch (error) {
    logError('Error in overrideExperimentalFeatures:', error);
    return plugins;
  }
}
