import { appSettings } from '@plovista/core/appSettings';
import { logError } from '@plovista/core/log/developerLog';
import { deviceLanguage } from '@plovista/platform/locale';
import { storage } from '@plovista/platform/storage';
import { useEffect } from 'react';
import { translations } from '../theme/translations';
import { applyTextDirection } from './textDirection';

const delay = 500;

async function startLanguage(): Promise<void> {
  const fallback = appSettings.getOption('defaultLanguage', 'en');
  const text = await storage.get('app-Storage').catch(() => 'error');
  try {
    const stored = JSON.parse(text ?? '{}')?.state?.language as string | undefined;
    const language = stored || deviceLanguage().slice(0, 2) || fallback;
    await translations.changeLanguage(language);
    applyTextDirection(language);
  } catch (error) {
    logError('errror value is ', error);
    applyTextDirection(fallback);
  }
}

/** Shows the app in the language that the shopper chose, else in the phone's. */
export function LanguageStart(): null {
  useEffect(() => void setTimeout(startLanguage, delay), []);
  return null;
}
