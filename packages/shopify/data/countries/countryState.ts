import { countries } from './countries';
import { provinceNames } from './provinceNames';
import type { ProvinceOption } from './types';
import { zones } from './zones';

/** Countries whose zones are no part of an order's address. */
const withoutProvinces = ['CR', 'SV', 'KW', 'UY', 'VE'];

/** Where a province stands elsewhere than in `zones`: after which other one, or first. */
const places: Record<string, Record<string, string>> = {
  AR: { C: '' },
  US: { FM: 'MI', VI: 'TX', DC: 'WA' },
};

function provincesOf(country: string): ProvinceOption[] {
  const names = zones[country] ?? {};
  const moved = places[country] ?? {};
  const order = Object.keys(names).filter((code) => !(code in moved));
  for (const [code, before] of Object.entries(moved)) order.splice(order.indexOf(before) + 1, 0, code);
  return order.map((value) => ({ label: provinceNames[country]?.[value] ?? names[value] ?? value, value }));
}

/** The provinces that a form offers for each country, by its code. Most countries have none. */
export const countryState: Record<string, { provinces: ProvinceOption[] }> = Object.fromEntries(
  countries.map(({ value }) => [
    value,
    { provinces: withoutProvinces.includes(value) ? [] : provincesOf(value) },
  ]),
);
