/*
 * Builds the list of countries for a select from the shared `countryRows`, with this list's own
 * names laid over it and a few countries added that have no row there. The other tables take their
 * codes and order from the result, so a changed name can also move a country.
 */
import { countryRows } from '@plovista/core/services/countryRows';
import type { CountryOption } from './types';

/** Countries that this list names otherwise than `countryRows` does. */
const otherNames: Record<string, string> = {
  AG: 'Antigua And Barbuda',
  AX: 'Aland Islands',
  BA: 'Bosnia And Herzegovina',
  BL: 'Saint Barthélemy',
  CD: 'Congo, The Democratic Republic Of The',
  CG: 'Congo',
  CM: 'Republic of Cameroon',
  CZ: 'Czech Republic',
  FK: 'Falkland Islands (Malvinas)',
  GS: 'South Georgia And The South Sandwich Islands',
  GW: 'Guinea Bissau',
  HK: 'Hong Kong',
  IM: 'Isle Of Man',
  KN: 'Saint Kitts And Nevis',
  LA: "Lao People's Democratic Republic",
  LC: 'Saint Lucia',
  LY: 'Libyan Arab Jamahiriya',
  MD: 'Moldova, Republic of',
  MF: 'Saint Martin',
  MM: 'Myanmar',
  MO: 'Macao',
  PM: 'Saint Pierre And Miquelon',
  PN: 'Pitcairn',
  PS: 'Palestinian Territory, Occupied',
  RE: 'Reunion',
  SH: 'Saint Helena',
  SJ: 'Svalbard And Jan Mayen',
  ST: 'Sao Tome And Principe',
  TC: 'Turks and Caicos Islands',
  TL: 'Timor Leste',
  TT: 'Trinidad and Tobago',
  TZ: 'Tanzania, United Republic Of',
  UM: 'United States Minor Outlying Islands',
  VA: 'Holy See (Vatican City State)',
  VC: 'St. Vincent',
  VG: 'Virgin Islands, British',
  WF: 'Wallis And Futuna',
  CI: "Côte d'Ivoire",
};

/** Countries whose addresses have no form of their own. */
const moreNames: Record<string, string> = {
  AN: 'Netherlands Antilles',
  BV: 'Bouvet Island',
  CU: 'Cuba',
  HM: 'Heard Island And Mcdonald Islands',
  IR: 'Iran, Islamic Republic Of',
  KP: "Korea, Democratic People's Republic Of",
  SY: 'Syria',
};

/**
 * Compares character codes, not the order of a language: "Côte d'Ivoire" comes after "Czech
 * Republic", because ô has a higher code than z. It has no result for equal labels, so labels must
 * stay unique. `Countries` is expected in this same order.
 */
const byCharacter = (one: CountryOption, other: CountryOption) => (one.label < other.label ? -1 : 1);

/** Every country that a form may offer. */
export const countries: CountryOption[] = [
  ...Object.entries(countryRows).map(([value, [name]]) => ({ label: otherNames[value] ?? name, value })),
  ...Object.entries(moreNames).map(([value, label]) => ({ label, value })),
].sort(byCharacter);
