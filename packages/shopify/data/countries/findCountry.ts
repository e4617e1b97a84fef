import { countryRows } from '@plovista/core/services/countryRows';
import { Countries, CountriesDefaultInfo } from './addressFormats';
import { countries } from './countries';
import { countryState } from './countryState';
import type { ProvinceOption } from './types';

/** The code of a country that an address names by its code, or by its name in either list. */
export const findCountryCode = (country: string): string | undefined =>
  country in countryState
    ? country
    : countries.find(({ label, value }) => country === label || country === countryRows[value]?.[0])?.value;

/** The provinces to choose from in a country that is given by its code or its name. */
export const provincesIn = (country: string): ProvinceOption[] =>
  countryState[findCountryCode(country) ?? '']?.provinces ?? [];

/** Whether the country's layout has a field for the province. */
export function showsProvince(country: string): boolean {
  const code = findCountryCode(country);
  const layout = Object.values(Countries).find((entry) => entry.code === code)?.address_format.edit ?? 0;
  return CountriesDefaultInfo.address_format.items[layout]?.includes('province') ?? false;
}
