import { appSettings } from '@plovista/core/appSettings';
import { logError } from '@plovista/core/log/developerLog';
import { appStorageApi, appStorageRestored } from '@plovista/core/state/appStorage';
import { deviceLanguage } from '@plovista/platform/locale';
import { useEffect } from 'react';
import { takeInLanguages, translations } from '../theme/translations';
import { applyTextDirection } from './textDirection';

const delay = 500;

async function startLanguage(): Promise<void> {
  const fallback = appSettings.getOption('defaultLanguage', 'en');
  try {
    takeInLanguages();
    await appStorageRestored;
    const language = appStorageApi().getState().language || deviceLanguage().slice(0, 2) || fallback;
    await translations.changeLanguage(language);
    applyTextDirection(language);
  } catch (error) {
    logError('errror value is ', error);
    applyTextDirection(fallback);
  }
}

/** Shows the app in the language that the shopper chose, else in the phone's. */
export function LanguageStart(): null {
  useEffect(() => {
    const timer = setTimeout(startLanguage, delay);
    return () => clearTimeout(timer);
  }, []);
  return null;
}
