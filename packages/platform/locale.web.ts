/** The language that the browser's owner prefers, as a code such as "en" or "ar". */
export const deviceLanguage = (): string => navigator.language?.split('-')[0] || 'en';
