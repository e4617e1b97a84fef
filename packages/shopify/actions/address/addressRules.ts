import { translate } from '@plovista/app/theme/translations';
import { applyFilters } from '@plovista/core/hooks/bus';
import type { UnknownRecord } from '@plovista/core/types';
import omit from 'lodash/omit';
import * as yup from 'yup';
import { emailForm } from '../login/registerForm';

export type AddressRules = Record<string, yup.Schema>;

const filled = (message: string) => yup.string().trim().required(message);

/** For a new address, in the order of its form. */
export const addressRules: AddressRules = {
  email: filled('Enter an Email').matches(emailForm, {
    message: 'Please enter a valid email address',
    excludeEmptyString: true,
  }),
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
  // Themes and plug-ins add, drop or change rules, for which they get the builder.
  const inForce = applyFilters('shipping-address-validator', { ...rules }, yup);
  try {
    yup.object(inForce).validateSync(address, { abortEarly: false });
    return '';
  } catch (error) {
    if (error instanceof yup.ValidationError) return error.errors.map(translate).join(' ');
    throw error;
  }
}
