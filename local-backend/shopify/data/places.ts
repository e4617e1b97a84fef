import { provinceNames } from '@plovista/shopify/data/countries/provinceNames';
import { zones } from '@plovista/shopify/data/countries/zones';

/** Where the shop sells, and the language and measures of the place. */
export const countries = ['IN', 'AE', 'GB', 'SG', 'US', 'AU', 'CA'] as const;

const names = new Intl.DisplayNames('en', { type: 'region' });

export const countryName = (code: string) => names.of(code) ?? code;

/** The states of a country as pairs of code and name. */
export const statesOf = (country: string) => Object.entries(zones[country] ?? {});

export const stateName = (country: string, code: string) => zones[country]?.[code] ?? code;

/** The code of a state that is given by its code or a name. Elsewhere an address keeps what it was given. */
export function stateCode(country: string, state: string): string {
  const wanted = state.trim().toLowerCase();
  const known = [...statesOf(country), ...Object.entries(provinceNames[country] ?? {})];
  return known.find((words) => words.some((word) => word.toLowerCase() === wanted))?.[0] ?? state;
}
