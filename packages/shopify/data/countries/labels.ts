/*
 * Gives the captions of the address fields for a country by laying its own few words over a usual
 * set.
 */
import type { FieldLabels } from './types';

/**
 * This set has to be complete, since a country's own entry may leave out any field.
 */
const usual: FieldLabels = {
  address1: 'Address',
  address2: 'Apartment, suite, etc.',
  city: 'City',
  company: 'Company',
  country: 'Country/region',
  firstName: 'First name',
  lastName: 'Last name',
  phone: 'Phone',
  postalCode: 'Postal code',
  zone: 'Region',
};

/**
 * DK, NL and NO hold this very object while others spread it, so changing it in place would change
 * those three together.
 */
const streetAndNumber = { address1: 'Street and house number' };

/** What a country calls otherwise. */
export const ownLabels: Record<string, Partial<FieldLabels>> = {
  AE: { zone: 'Emirate' },
  AR: { zone: 'Province' },
  AT: { ...streetAndNumber, address2: 'Additional address' },
  AU: { city: 'Suburb', postalCode: 'Postcode', zone: 'State/territory' },
  BR: { ...streetAndNumber, zone: 'State' },
  CA: { zone: 'Province' },
  CH: { ...streetAndNumber, address2: 'Additional address' },
  CN: { address1: 'Full address', zone: 'Province' },
  CO: { zone: 'Province' },
  CR: { zone: 'Province' },
  DE: { ...streetAndNumber, address2: 'Additional address' },
  DK: streetAndNumber,
  EG: { zone: 'Governorate' },
  ES: { ...streetAndNumber, zone: 'Province' },
  GB: { postalCode: 'Postcode' },
  HK: { city: 'District' },
  ID: { zone: 'Province' },
  IE: { zone: 'County' },
  IN: { postalCode: 'PIN code', zone: 'State' },
  IT: { ...streetAndNumber, zone: 'Province' },
  JP: { city: 'City/ward/town/village', zone: 'Prefecture' },
  KR: { zone: 'Province' },
  KW: { zone: 'Governorate' },
  MC: { city: 'Ward' },
  MO: { city: 'Area' },
  MX: { ...streetAndNumber, zone: 'State' },
  MY: { postalCode: 'Postcode', zone: 'State/territory' },
  NG: { zone: 'State' },
  NL: streetAndNumber,
  NO: streetAndNumber,
  NZ: { address2: 'Suburb' },
  RO: { zone: 'County' },
  SE: { ...streetAndNumber, city: 'City/town' },
  SV: { zone: 'Department' },
  TH: { zone: 'Province' },
  US: { postalCode: 'ZIP code', zone: 'State' },
  UY: { zone: 'Department' },
  ZA: { address2: 'Suburb', zone: 'Province' },
};

/**
 * A country without an entry gets the usual labels, as spreading undefined adds nothing. For DE,
 * `address1` becomes "Street and house number" and `address2` "Additional address", and the other
 * eight stay. Each call makes a new object.
 */
export const labelsOf = (country: string): FieldLabels => ({ ...usual, ...ownLabels[country] });
