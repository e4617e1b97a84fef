import type { MailingAddress } from '@shopify/hydrogen-react/storefront-api-types';
import mapValues from 'lodash/mapValues';
import omit from 'lodash/omit';
import pick from 'lodash/pick';
import { addressFields } from '../../data/customer/addresses';
import type { Profile } from '../account/changeCustomer';

/** An address as the forms keep it. The country and the province are codes. */
export interface MailingAddressInput {
  /** Only a saved address has one. */
  id?: string;
  /** Not part of an address; orders of guests need it. */
  email: string;
  address1: string;
  address2: string;
  city: string;
  company: string;
  country: string;
  firstName: string;
  lastName: string;
  phone: string;
  province: string;
  zip: string;
}

export const emptyMailingAddress: MailingAddressInput = {
  email: '',
  address1: '',
  address2: '',
  city: '',
  company: '',
  country: '',
  firstName: '',
  lastName: '',
  phone: '',
  province: '',
  zip: '',
};

/** An address of the customer's book. The country and the province are names, with their codes beside them. */
export type SavedAddressNode = Pick<
  MailingAddress,
  | 'id'
  | 'firstName'
  | 'lastName'
  | 'address1'
  | 'address2'
  | 'city'
  | 'province'
  | 'provinceCode'
  | 'company'
  | 'country'
  | 'countryCodeV2'
  | 'phone'
  | 'zip'
  | 'formatted'
>;

type Nullable<Record> = { [Field in keyof Record]?: Record[Field] | null };

/** Any record of an address, with whichever codes it has. */
export type AddressLike = Nullable<
  MailingAddressInput & Pick<SavedAddressNode, 'countryCodeV2' | 'formatted' | 'provinceCode'>
> & { countryCode?: string | null; provinceCodeV2?: string | null };

/** What is sent of an address, with the id and the e-mail address that may stand elsewhere. */
export const toAddressRecord = (
  address: AddressLike,
  { id, email }: Pick<AddressLike, 'id' | 'email'> = address,
) => ({ ...(id && { id }), ...(email && { email }), ...pick(address, addressFields) });

/** The address as a cart takes it to be delivered to. */
export const addressNodeToInput = (address?: AddressLike) =>
  address && {
    ...toAddressRecord(address),
    countryCode: address.countryCode || address.countryCodeV2,
    provinceCode: address.provinceCode || address.provinceCodeV2,
  };

/** What a form starts with: the address, if there is one, over what is known of the shopper. */
export function startAddressForm(profile: Profile, address: AddressLike = {}): MailingAddressInput {
  const { provinceCode, countryCodeV2 } = address;
  // Only the customer's book has it; its countries and provinces are names.
  const isSaved = Boolean(address.formatted);
  const given = isSaved ? { ...address, province: provinceCode, country: countryCodeV2 } : address;
  const own = omit(given, 'formatted', 'provinceCode', 'countryCode', 'countryCodeV2');
  return { ...emptyMailingAddress, ...profile, ...mapValues(own, (text) => text ?? '') };
}
