import { takeInLanguages } from '@plovista/app/theme/translations';
import { addFilter } from '@plovista/core/hooks/bus';
import { logError } from '@plovista/core/log/developerLog';
import type { PluginRecord } from '@plovista/core/types';
import { isRecord } from '@plovista/platform/isRecord';
import merge from 'lodash/merge';

declare module '@plovista/core/plugins/extensionSettings' {
  interface ExtensionSettings {
    'plovista-language-parser': {
      language?: { languageCode?: string; translation?: { key?: string; value?: string }[] }[];
    };
  }
}

type Texts = Record<string, string>;

/** The texts of a bundle by their keys, of two with the same key the later one. */
function readTexts(pairs: unknown): Texts {
  if (!Array.isArray(pairs)) throw new Error('Its translation is no list');
  const named = pairs.filter((pair) => pair?.key && pair.value);
  return Object.fromEntries(named.map(({ key, value }) => [String(key), String(value)]));
}

/** Nothing at all when one of the bundles is none. */
function readBundles(setting: unknown): { languageCode: string; texts: Texts }[] {
  const bundles: unknown[] = Array.isArray(setting) ? setting : [];
  if (!bundles.every((bundle) => isRecord(bundle) && (bundle.translation || bundle.languageCode))) return [];
  return bundles.filter(isRecord).flatMap(({ languageCode, translation }) => {
    if (typeof languageCode !== 'string' || !languageCode) return [];
    try {
      return [{ languageCode, texts: readTexts(translation) }];
    } catch (error) {
      logError('Error while adding resource bundle', error);
      return [];
    }
  });
}

/** Adds translations that the shop writes in its settings. They come over those that the app has. */
export const languageParser: PluginRecord<'plovista-language-parser'> = {
  id: 'plovista-language-parser',
  name: 'Plovista Language Parser',
  activate(entry) {
    const bundles = readBundles(entry?.settings?.language);
    if (bundles.length === 0) return;
    addFilter('plovista-languages', 'plovista-language-parser', (languages) =>
      merge(
        {},
        languages,
        ...bundles.map(({ languageCode, texts }) => ({ [languageCode]: { translation: texts } })),
      ),
    );
    // The app takes them in soon after its start, which may already have happened.
    takeInLanguages();
  },
};
