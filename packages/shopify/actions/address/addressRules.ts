import { translate } from '@plovista/app/theme/translations';
import { applyFilters } from '@plovista/core/hooks/bus';
import type { UnknownRecord } from '@plovista/core/types';
import omit from 'lodash/omit';
import { emailForm } from '../login/registerForm';

/** Tells the shopper what is wrong with a field; nothing when it is fine. */
export type AddressRule = (value: unknown) => string | undefined;
export type AddressRules = Record<string, AddressRule>;

const filled =
  (message: string): AddressRule =>
  (value) =>
    String(value ?? '').trim() ? undefined : message;

const email: AddressRule = (value) =>
  filled('Enter an Email')(value) ??
  (emailForm.test(String(value).trim()) ? undefined : 'Please enter a valid email address');

/** For a new address, in the order of its form. */
export const addressRules: AddressRules = {
  email,
  address1: filled('Enter an address'),
  city: filled('Enter a City'),
  country: filled('Select a country'),
  firstName: filled('Enter a first name'),
  lastName: filled('Enter a last name'),
  phone: filled('Please enter a valid mobile number'),
  zip: filled('Enter a PIN code'),
};

/** The older form asks for less. */
export const olderAddressRules: AddressRules = {
  ...omit(addressRules, 'firstName', 'phone'),
  email: filled('Enter an Email'),
};

/** Everything that is wrong with an address, as one text; an empty one when nothing is. */
export function findFaults(address: UnknownRecord, rules: AddressRules): string {
  // Themes and plug-ins add, drop or change rules.
  const inForce = applyFilters('shipping-address-validator', { ...rules }, { filled });
  const faults = Object.entries(inForce).flatMap(([field, rule]) => rule(address[field]) ?? []);
  return faults.map(translate).join(' ');
}
