import type { ActionRecord } from '@plovista/core/types';
import { isRecord } from '@plovista/platform/isRecord';
import { allCountriesList } from '@plovista/shopify/data/countries/allCountriesList';

/** An address as the form opens with it. */
export type EditedAddress = Partial<Record<(typeof fields)[number], string>>;

const fields = [
  'id',
  'country',
  'province',
  'firstName',
  'lastName',
  'company',
  'address1',
  'address2',
  'city',
  'zip',
  'phone',
] as const;

/**
 * Reads an address of the customer's book, or one that a form has kept. The country and the province get the names
 * that the form offers: other forms keep their codes.
 */
export function readAddress(address: unknown): EditedAddress {
  if (!isRecord(address)) return {};
  const known: EditedAddress = {};
  for (const field of fields) {
    const value = address[field];
    if (typeof value === 'string') known[field] = value;
  }
  const { countryCodeV2 = known.country, provinceCode = known.province } = address;
  const country = allCountriesList.find(({ code }) => code === countryCodeV2);
  const zone = country?.zones.find(({ code }) => code === provinceCode);
  return { ...known, ...(country && { country: country.name }), ...(zone && { province: zone.name }) };
}

/** The address that the action which opened the page brings along. */
export function addressOfAction(action?: ActionRecord): EditedAddress {
  const pageData = action?.params?.pageData;
  const node = isRecord(pageData) ? pageData.node : undefined;
  return readAddress(isRecord(node) && isRecord(node.node) ? node.node : node);
}
