import { translate } from '@plovista/app/theme/translations';
import { applyFilters } from '@plovista/core/hooks/bus';
import omit from 'lodash/omit';
import * as yup from 'yup';
import { provincesIn, showsProvince } from '../../data/countries/findCountry';
import { emailForm } from '../../data/format/emailForm';

export type AddressRules = Record<string, yup.Schema>;

const filled = (message: string) => yup.string().trim().required(message);

/** Demanded where the country that was chosen beside it has provinces to choose from. */
const province = (isAsked: (country: string) => boolean) =>
  yup
    .string()
    .nullable()
    .when('country', ([country], rule) =>
      typeof country === 'string' && isAsked(country) ? filled('Select a Province') : rule,
    );

const hasProvinces = (country: string) => provincesIn(country).length > 0;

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
  province: province(hasProvinces),
};

/** The older form asks for less. */
export const olderAddressRules: AddressRules = {
  ...omit(addressRules, 'firstName', 'phone'),
  email: filled('Enter an Email'),
  province: province(showsProvince),
};

declare module '@plovista/core/hooks/points' {
  interface Filters {
    'shipping-address-validator': (rules: AddressRules, builder: typeof yup) => AddressRules;
  }
}

/** Everything that is wrong with an address, in the order of the rules. */
export function listFaults(address: object, rules: AddressRules): string[] {
  // Themes and plug-ins add, drop or change rules, for which they get the builder.
  const inForce = applyFilters('shipping-address-validator', { ...rules }, yup);
  try {
    yup.object(inForce).validateSync(address, { abortEarly: false });
    return [];
  } catch (error) {
    if (error instanceof yup.ValidationError) return error.errors.map(translate);
    throw error;
  }
}
