import { shopConfig } from '../shop/shopConfig';
import { allCountriesList } from './allCountriesList';
import { countries } from './countries';
import type { CountryAddressFormat, CountryOption } from './types';

/** None before the shop's details are known. */
const shipsTo = (code: string) =>
  shopConfig.get().shop?.shipsToCountries?.some((country) => country === code) ?? false;

/** The countries that the shop ships to. */
export const getShipsToCountries = (): CountryOption[] => countries.filter(({ value }) => shipsTo(value));

interface ShipsToOptions<Field extends keyof CountryAddressFormat> {
  /** What of a country becomes the value of its option. */
  valueField?: Field;
}

/** The same with the names and in the order of `allCountriesList`. */
export function getShipsToCountriesV2<Field extends keyof CountryAddressFormat = 'code'>({
  valueField,
}: ShipsToOptions<Field> = {}) {
  return allCountriesList
    .filter(({ code }) => shipsTo(code))
    .map((country) => ({ label: country.name, value: country[valueField ?? 'code'] }));
}
