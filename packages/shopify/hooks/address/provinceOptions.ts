import { Countries } from '../../data/countries/addressFormats';
import type { ProvinceOption } from '../../data/countries/types';

/** The names of the provinces of a country, which is given by its code or its name. */
export function provinceOptions(country?: string | null): ProvinceOption[] {
  if (!country) return [];
  const entry = Object.values(Countries).find(({ code }) => code === country) ?? Countries[country];
  return Object.keys(entry?.provinces ?? {}).map((name) => ({ label: name, value: name }));
}
