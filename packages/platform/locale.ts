import { getLocales } from 'expo-localization';

/** The language that the phone's owner prefers, as a code such as "en" or "ar". */
export function deviceLanguage(): string {
  const language = getLocales()[0]?.languageCode;
  if (!language) console.log('Couldnt get locale');
  return language ?? 'en';
}
