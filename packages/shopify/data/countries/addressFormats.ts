import deburr from 'lodash/deburr';
import mapValues from 'lodash/mapValues';
import { alternateNames } from './alternateNames';
import { countries } from './countries';
import { countryState } from './countryState';
import { ownLabels } from './labels';
import { layoutsOf } from './layouts';
import { defaultFormTemplates } from './templates';
import type { CountryFormatEntry, CountryOption, ProvinceDetail, ProvinceOption } from './types';
import { zones } from './zones';

const fieldsOf = (template: string) => Array.from(template.matchAll(/\{(\w+)\}/g), ([, field = '']) => field);

/** What most countries call the fields, and the layouts that forms choose from, as their fields and as templates. */
export const CountriesDefaultInfo = {
  labels: {
    address1: 'Address',
    address2: 'Apartment, suite, etc. (optional)',
    city: 'City',
    company: 'Company (optional)',
    country: 'Country/region',
    first_name: 'First name (optional)',
    last_name: 'Last name',
    phone: 'Phone (optional)',
    province: 'Region',
    zip: 'Postal code',
  },
  address_format: { items: mapValues(defaultFormTemplates, fieldsOf), edit: defaultFormTemplates },
};

/** Layouts of countries that are in no other list, have one of their own, or one with provinces that nobody chooses. */
const otherLayouts: Record<string, number> = {
  AN: 2,
  BR: 4,
  BV: 17,
  CA: 5,
  CR: 17,
  CU: 1,
  HM: 17,
  IR: 17,
  KP: 2,
  KW: 1,
  SV: 17,
  SY: 2,
  UY: 1,
  VE: 17,
};

const withOptionalZip = 'AF AL BB BF BH BT BV CL CR CU CV DO EG ET IO KH KY SV SZ'.split(' ');

function labelsFor(country: string, hasProvinces: boolean): Record<string, string> {
  const { address1, address2, city, postalCode, zone } = ownLabels[country] ?? {};
  const zip = withOptionalZip.includes(country) ? 'Postal code (optional)' : postalCode;
  return {
    ...(zip && { zip }),
    ...(zone && hasProvinces && { province: zone }),
    ...(address1 && { address1 }),
    ...(city && { city }),
    ...(address2 && { address2: `${address2} (optional)` }),
  };
}

function provinceDetail(country: string, { label: name, value: code }: ProvinceOption): ProvinceDetail {
  const label = zones[country]?.[code];
  const plain = deburr(name);
  const others = alternateNames[country]?.[code] ?? (plain === name ? [] : [plain]);
  return {
    code,
    ...(label !== name && { label }),
    ...(others.length > 0 && { alternate_names: others }),
  };
}

/** The app brings no flags along: in place of a file's digest. */
const noFile = '0'.repeat(64);

function formatEntry({ value: code }: CountryOption): CountryFormatEntry {
  const provinces = countryState[code]?.provinces ?? [];
  const labels = labelsFor(code, provinces.length > 0);
  return {
    address_format: { edit: otherLayouts[code] ?? layoutsOf(code)[0] },
    code,
    flag_path: `/assets/flags/${code.toLowerCase()}-${noFile}.svg`,
    ...(Object.keys(labels).length > 0 && { labels }),
    autocompletion_field: 'address1',
    ...(provinces.length > 0 && {
      provinces: Object.fromEntries(
        provinces.map((province) => [province.label, provinceDetail(code, province)]),
      ),
    }),
  };
}

/** The address form of each country, by the names that `countries` has. */
export const Countries: Record<string, CountryFormatEntry> = Object.fromEntries(
  countries.map((country) => [country.label, formatEntry(country)]),
);
