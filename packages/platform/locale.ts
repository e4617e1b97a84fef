import { getLocales } from 'expo-localization';

/** The language that the phone's owner prefers, as a code such as "en" or "ar". */
export const deviceLanguage = (): string => getLocales()[0]?.languageCode ?? 'en';
