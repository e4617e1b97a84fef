import type { Continent } from '@plovista/core/services/countryRows';

/** What a country select offers. */
export interface CountryOption {
  label: string;
  value: string;
}

/** What a province select offers. */
export type ProvinceOption = CountryOption;

/** A state, province, region, county and the like. */
export interface CountryZone {
  name: string;
  code: string;
}

export interface FieldLabels {
  address1: string;
  address2: string;
  city: string;
  company: string;
  country: string;
  firstName: string;
  lastName: string;
  phone: string;
  postalCode: string;
  zone: string;
}

/** How a country writes its addresses. */
export interface CountryAddressFormat {
  name: string;
  code: string;
  continent: Continent;
  /** The calling code, without the plus sign. */
  phoneNumberPrefix: number;
  autocompletionField: string;
  /** What the zones are. */
  provinceKey: string;
  labels: FieldLabels;
  optionalLabels: { address2: string };
  /** Lines apart by `_`, of fields in braces: for the form, and for a finished address. */
  formatting: { edit: string; show: string };
  zones: CountryZone[];
}

export interface ProvinceDetail {
  code: string;
  /** The name in English, where it differs. */
  label?: string;
  /** Other spellings, such as the one without accents. */
  alternate_names?: string[];
}

/** Which fields a country's address form has, and what it calls them. */
export interface CountryFormatEntry {
  /** A number in the default layouts. */
  address_format: { edit: number };
  code: string;
  flag_path: string;
  labels?: Record<string, string>;
  autocompletion_field: string;
  provinces?: Record<string, ProvinceDetail>;
}
