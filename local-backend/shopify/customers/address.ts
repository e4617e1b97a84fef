import type {
  CartDeliveryAddressInput,
  CountryCode,
  MailingAddressInput,
} from '@shopify/hydrogen-react/storefront-api-types';
import { countries, countryName, stateCode, stateName } from '../data/places';

export interface Address {
  firstName: string | null;
  lastName: string | null;
  company: string | null;
  address1: string | null;
  address2: string | null;
  city: string | null;
  provinceCode: string | null;
  countryCode: string | null;
  zip: string | null;
  phone: string | null;
}

/** An address in a customer's book or on an order. */
export interface MailingAddress extends Address {
  __typename: 'MailingAddress';
  id: string;
}

/** A country by its code or its name; nothing when the shop does not know it. */
const countryCode = (country: string) =>
  [...countries].find((code) =>
    [code, countryName(code)].some((name) => name.toLowerCase() === country.trim().toLowerCase()),
  );

type Given = Partial<
  Record<keyof MailingAddressInput | keyof CartDeliveryAddressInput, string | null | undefined>
>;

/** The address with what was given laid over it. A country that the shop does not know is no country. */
export function addressFrom(given: Given, before?: Address): Address {
  const read = (name: keyof Address & keyof Given) =>
    given[name] === undefined ? (before?.[name] ?? null) : given[name];
  const place = given.country ?? given.countryCode;
  const country =
    place === undefined ? (before?.countryCode ?? null) : ((place && countryCode(place)) ?? null);
  const state = given.province ?? given.provinceCode;
  return {
    firstName: read('firstName'),
    lastName: read('lastName'),
    company: read('company'),
    address1: read('address1'),
    address2: read('address2'),
    city: read('city'),
    provinceCode:
      state === undefined ? (before?.provinceCode ?? null) : state && stateCode(country ?? '', state),
    countryCode: country,
    zip: read('zip'),
    phone: read('phone'),
  };
}

const filled = (parts: readonly (string | null | undefined)[], separator: string) =>
  parts.filter((part) => part?.trim()).join(separator) || null;

const country = ({ countryCode: code }: Address) => (code ? countryName(code) : null);
const province = ({ countryCode: code, provinceCode }: Address) =>
  provinceCode && stateName(code ?? '', provinceCode);
const nameOf = ({ firstName, lastName }: Address) => filled([firstName, lastName], ' ');

/** The lines of an address as one would write them on a parcel. */
export const addressLines = (address: Address, { withName = false, withCompany = true } = {}): string[] =>
  [
    withName ? nameOf(address) : null,
    withCompany ? address.company : null,
    address.address1,
    address.address2,
    filled([filled([address.city, address.zip], ' '), province(address)], ', '),
    country(address),
  ].flatMap((line) => line || []);

export const addressFields = {
  name: nameOf,
  formatted: addressLines,
  formattedArea: (address: Address) => filled([address.city, province(address), country(address)], ', '),
};

export const mailingAddressFields = {
  ...addressFields,
  country,
  province,
  countryCodeV2: ({ countryCode: code }: Address) => code as CountryCode | null,
};
