import type { UnknownRecord } from '@plovista/core/types';
import type { Customer, Mutation } from '@shopify/hydrogen-react/storefront-api-types';
import { payloadOf, type StorefrontResponse } from '../../data/client/response';
import { askShop } from '../../data/requests/runShopifyMethod';

/** What the shop has to say against a request. */
export interface CustomerError {
  code?: string | null;
  field?: string[] | null;
  message: string;
}

type CustomerMutation =
  | 'customerAccessTokenCreate'
  | 'customerAccessTokenCreateWithMultipass'
  | 'customerCreate'
  | 'customerRecover'
  | 'customerReset'
  | 'customerUpdate';

export interface CustomerAnswer<Name extends CustomerMutation> {
  payload: Mutation[Name];
  errors: CustomerError[];
  response: StorefrontResponse<Pick<Mutation, Name>>;
}

/** Asks for a change of a customer. `methodName` is for the one whose method has another name than its mutation. */
export async function requestChange<Name extends CustomerMutation>(
  name: Name,
  params: UnknownRecord,
  methodName: string = name,
): Promise<CustomerAnswer<Name>> {
  const response = await askShop<Pick<Mutation, Name>>(methodName, params);
  const { data, errors = [] } = response.data;
  const payload = data?.[name];
  if (!payload && errors.length === 0) throw new Error(`The shop did not answer ${name}`);
  return { payload, errors: payload?.customerUserErrors ?? errors, response };
}

/** The customer whom an access token stands for. */
export async function readCustomer(accessToken: string): Promise<Customer> {
  const { customer } = payloadOf(await askShop<{ customer?: Customer }>('getCustomerInfo', { accessToken }));
  if (!customer) throw new Error('The access token stands for nobody');
  return customer;
}

export const isEmailTaken = (errors: CustomerError[]): boolean =>
  errors.some(({ code, field }) => code === 'TAKEN' && field?.includes('email'));

/** The first error, as the shopper reads it. */
export function getUserErrorMessage(errors?: CustomerError[] | null): string | undefined {
  const [error] = errors ?? [];
  return error?.code === 'UNIDENTIFIED_CUSTOMER' ? 'Email or password is incorrect' : error?.message;
}
