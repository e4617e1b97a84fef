import { applyFilters } from '@plovista/core/hooks/bus';
import { deviceLanguage } from '@plovista/platform/locale';
import { createInstance, type Resource } from 'i18next';
import isEqual from 'lodash/isEqual';
import { useSyncExternalStore } from 'react';
import english from './english.json';

declare module '@plovista/core/hooks/points' {
  interface Filters {
    'plovista-languages': (languages: Resource) => Resource;
  }
}

/**
 * The one translation set of the app. Plug-ins add a language with `addResourceBundle`; `changeLanguage` switches.
 * A text is its own key, so colons and full stops in it mean nothing.
 */
export const translations = createInstance();

translations.init({
  lng: deviceLanguage(),
  fallbackLng: 'en',
  ns: 'translation',
  defaultNS: 'translation',
  resources: { en: { translation: english } },
  keySeparator: false,
  nsSeparator: false,
  initAsync: false,
});

/** Takes in the languages that packages have offered, by their codes. */
export function takeInLanguages(): void {
  const offered = applyFilters('plovista-languages', { en: { translation: { ...english } } });
  for (const [language, texts] of Object.entries(offered)) {
    translations.addResourceBundle(language, 'translation', texts.translation, true, true);
  }
}

export type Translate = (text: string) => string;

/** A product's name may look like a reference to another text. */
const asItStands = { skipInterpolation: true };

/** For code outside screens. */
export const translate: Translate = (text) => translations.t(text, asItStands);

/** All texts as they are now: those of the language over those that stand in where it has none. */
const textsNow = (): Record<string, string> =>
  Object.assign(
    {},
    ...[...translations.languages]
      .reverse()
      .map((code) => translations.getResourceBundle(code, 'translation')),
  );

let texts = textsNow();

/** Another function when the texts are others, so that whoever keeps a translated text by it translates that text again. */
let inThisLanguage: Translate = (text) => translate(text);
translations.on('languageChanged', () => {
  const next = textsNow();
  // Each start goes from "en-IN" to "en", and would draw all of the app a second time.
  if (isEqual(next, texts)) return;
  texts = next;
  inThisLanguage = (text) => translate(text);
});

function subscribe(listener: () => void): () => void {
  translations.on('languageChanged', listener);
  return () => translations.off('languageChanged', listener);
}

/**
 * For screens: they draw again when the language changes. Nearly every text of the app uses it, and the translation
 * library's own hook costs more than drawing the text.
 */
export const useTranslate = (): Translate => useSyncExternalStore(subscribe, () => inThisLanguage);

export const useLanguage = (): string => useSyncExternalStore(subscribe, () => translations.language);
