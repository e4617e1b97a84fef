import { getUser } from '@plovista/core/services/user';
import type { Customer, MailingAddress } from '@shopify/hydrogen-react/storefront-api-types';
import { runShopifyMethod } from '../../data/requests/runShopifyMethod';

/** The customer's address book, as the shop has it now. One that can't be read is not empty: that fails. */
export async function readAddressBook(): Promise<Pick<Customer, 'addresses' | 'defaultAddress'>> {
  const answer = await runShopifyMethod<{ customer?: Customer | null }>('customerAddressList', getUser());
  if (!answer?.customer) throw new Error('The address book could not be read');
  return answer.customer;
}

export const readSavedAddresses = async (): Promise<MailingAddress[]> =>
  (await readAddressBook()).addresses.edges.map(({ node }) => node);

export const compared = ['firstName', 'lastName', 'address1', 'address2', 'city', 'zip'] as const;

export type Compared = Partial<Record<(typeof compared)[number], string | null>>;

const textOf = (value: string | null | undefined) => value?.trim() || '';

/** The shop writes countries, regions and phone numbers in its own way. */
export const isSameAddress = (one: Compared, other: Compared): boolean =>
  compared.every((field) => textOf(one[field]) === textOf(other[field]));
