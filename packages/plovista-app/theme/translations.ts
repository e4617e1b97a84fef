import { applyFilters } from '@plovista/core/hooks/bus';
import { deviceLanguage } from '@plovista/platform/locale';
import { createInstance, type Resource } from 'i18next';
import { useSyncExternalStore } from 'react';
import english from './english.json';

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
  const offered = applyFilters<Resource>('plovista-languages', { en: { translation: { ...english } } });
  for (const [language, texts] of Object.entries(offered)) {
    translations.addResourceBundle(language, 'translation', texts.translation, true, true);
  }
}

type Translate = (text: string) => string;

/** For code outside screens. */
export const translate: Translate = (text) => translations.t(text);

/** Another function for each language, so that whoever keeps a translated text by it translates that text again. */
let inThisLanguage: Translate = (text) => translate(text);
translations.on('languageChanged', () => {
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
