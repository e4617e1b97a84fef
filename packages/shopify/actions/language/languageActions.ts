/*
 * Shows the languages a shopper can choose from and carries out the choice. One handler gathers
 * the codes that have texts and hands them, with the current language, to the switcher page; the
 * other stores the chosen code, changes the texts and, where needed, turns the text direction.
 * Both work on the stored `language`, which outranks the one that the translations resolved.
 */
import { isRightToLeft } from '@plovista/app/start/textDirection';
import { takeInLanguages, translations } from '@plovista/app/theme/translations';
import { log, logError } from '@plovista/core/log/developerLog';
import { appStorageApi } from '@plovista/core/state/appStorage';
import { allStored } from '@plovista/core/state/persist';
import type { ActionHandler, ActionTable } from '@plovista/core/types';
import { textDirection } from '@plovista/platform/textDirection';
import { openPage } from '../navigation/openPage';
import { storageOf } from '../shopper';

const names = new Map([
  ['en', 'English'],
  ['ar', 'Arabic'],
]);

const openLanguages: ActionHandler<'OPEN_LANGUAGES_PAGE'> = (_action, deps) => {
  // Right after the start the app has only its own texts yet.
  takeInLanguages();
  const translated = Object.keys(translations.store.data);
  // With no texts loaded the page still gets one row, English.
  const codes = translated.length > 0 ? translated : ['en'];
  const languages = codes.map((id) => ({ id, name: names.get(id) ?? `language - ${id}` }));
  // Whoever never chose one reads the app in the language of the phone.
  const language = storageOf(deps).language ?? translations.resolvedLanguage;
  return deps.handleAction(openPage('languageSwitcher', { pageData: { languages, language } }));
};

const setLanguage: ActionHandler<'SET_LANGUAGE'> = async ({ params }) => {
  if (!params?.language) throw new Error('SET_LANGUAGE names no language');
  const language = String(params.language);
  appStorageApi().getState().setkeyValue('language', language);
  // Not waited for: a failed load is only logged, and the choice stored above stays.
  void translations.changeLanguage(language, (error) => {
    if (error) logError('something went wrong loading', error);
  });
  const rightToLeft = isRightToLeft(language);
  // From English to Arabic the two differ and the code goes on; between two left-to-right
  // languages it ends here, without a restart.
  if (rightToLeft === textDirection.isRightToLeft()) return;
  log('The text direction changes with the language', language);
  // A phone restarts for it, and must find the new language then.
  await allStored();
  textDirection.set(rightToLeft);
};

declare module '@plovista/core/hooks/points' {
  interface Actions {
    OPEN_LANGUAGES_PAGE: object;
    SET_LANGUAGE: { params: { language: string } };
  }
}

export const languageActions: ActionTable = {
  OPEN_LANGUAGES_PAGE: openLanguages,
  SET_LANGUAGE: setLanguage,
};
