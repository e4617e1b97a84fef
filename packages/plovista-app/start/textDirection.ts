import { textDirection } from '@plovista/platform/textDirection';

const rightToLeft = new Set(['ar', 'arc', 'dv', 'far', 'ha', 'he', 'khw', 'ks', 'ku', 'ps', 'ur', 'yi']);

/** Goes by the language alone: "es-AR" is Spanish, whatever its region is called. */
export const isRightToLeft = (languageCode: string): boolean =>
  rightToLeft.has(languageCode.toLowerCase().split(/[-_]/, 1)[0] ?? '');

/** Turns the layout to suit a language. On a phone a change restarts the app. */
export const applyTextDirection = (languageCode: string): void =>
  textDirection.set(isRightToLeft(languageCode));
