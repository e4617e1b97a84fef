import { getUser } from '@plovista/core/services/user';
import type { Customer, MailingAddress } from '@shopify/hydrogen-react/storefront-api-types';
import { type Compared, compared } from '../../data/cart/stored/bagAddress';
import { runShopifyMethod } from '../../data/requests/runShopifyMethod';

/** The customer's address book, as the shop has it now. One that can't be read is not empty: that fails. */
export async function readAddressBook(): Promise<Pick<Customer, 'addresses' | 'defaultAddress'>> {
  const answer = await runShopifyMethod<{ customer?: Customer | null }>('customerAddressList', getUser());
  if (!answer?.customer) throw new Error('The address book could not be read');
  return answer.customer;
}

export const readSavedAddresses = async (): Promise<MailingAddress[]> =>
  (await readAddressBook()).addresses.edges.map(({ node }) => node);

const textOf = (value: string | null | undefined) => value?.trim() || '';

export const isSameAddress = (one: Compared, other: Compared): boolean =>
  compared.every((field) => textOf(one[field]) === textOf(other[field]));
