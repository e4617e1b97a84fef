import { logError } from '@plovista/core/log/developerLog';
import { getUser } from '@plovista/core/services/user';
import type { ActionDeps, UnknownRecord } from '@plovista/core/types';
import type { Mutation } from '@shopify/hydrogen-react/storefront-api-types';
import type { StorefrontResponse } from '../../data/client/response';
import { askShop } from '../login/customerRequest';
import { showMessage } from '../login/showMessage';

type AddressChange = 'customerAddressCreate' | 'customerAddressUpdate' | 'customerAddressDelete';

interface Change {
  /** Why it was not made. */
  fault?: string;
  /** The id of an address that is new in a customer's book. */
  id?: string;
}

export const getAccessToken = () => getUser()?.accessToken;

async function requestChange(name: AddressChange, params: UnknownRecord): Promise<Change> {
  const response: StorefrontResponse<Pick<Mutation, AddressChange>> | undefined = await askShop(name, {
    accessToken: getAccessToken(),
    ...params,
  });
  // A guest's address is kept on the phone, which answers nothing.
  if (!response) return {};
  const { data, errors = [] } = response.data;
  const payload = data?.[name];
  const problems = payload?.customerUserErrors ?? errors;
  if (payload && problems.length === 0) return { id: data?.customerAddressCreate?.customerAddress?.id };
  return { fault: problems.map(({ message }) => message).join(', ') || 'Something went wrong' };
}

/** Changes the shopper's addresses. When that fails, the shopper reads why, and there is no result. */
export async function changeAddresses(
  name: AddressChange,
  params: UnknownRecord,
  deps: ActionDeps,
): Promise<Change | undefined> {
  const change = await requestChange(name, params).catch((error: unknown): Change => {
    logError('The addresses could not be changed', error);
    return { fault: 'Something went wrong' };
  });
  if (!change.fault) return change;
  await showMessage(change.fault, deps);
  return undefined;
}

/** Makes an address of the customer's book the one that comes first. Guests have no book. */
export async function preferAddress(addressId: unknown): Promise<void> {
  const customerAccessToken = getAccessToken();
  if (!customerAccessToken || !addressId) return;
  try {
    await askShop('customerDefaultAddressUpdate', { customerAccessToken, addressId });
  } catch (error) {
    logError('The default address could not be changed', error);
  }
}
