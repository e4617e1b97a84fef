import { logError } from '@plovista/core/log/developerLog';
import { getUser } from '@plovista/core/services/user';
import { appStorageApi } from '@plovista/core/state/appStorage';
import type { ActionDeps, UnknownRecord } from '@plovista/core/types';
import type {
  MailingAddress,
  MailingAddressInput,
  Mutation,
} from '@shopify/hydrogen-react/storefront-api-types';
import { askForLogin } from '../../data/client/endedLogin';
import type { StorefrontResponse } from '../../data/client/response';
import { type FormAddress, mailingAddress } from '../../data/customer/addresses';
import { sessionExpired, somethingWentWrong } from '../../data/format/failureText';
import { numericId } from '../../data/format/shopifyId';
import { askShop } from '../../data/requests/runShopifyMethod';
import { createSendOnce } from '../../data/requests/sendOnce';
import { showMessage } from '../showMessage';
import { followDefault } from './followDefault';
import { isSameAddress, readSavedAddresses } from './savedAddresses';
import { watchDeletion, watchDelivery } from './watchDelivery';

type AddressChange =
  | 'customerAddressCreate'
  | 'customerAddressUpdate'
  | 'customerAddressDelete'
  | 'customerDefaultAddressUpdate';

/** Why a change was not made, and of which field the shop says so. */
export interface AddressFault {
  message: string;
  field?: string[] | null;
}

export interface Change {
  /** None when the change was made. */
  faults: AddressFault[];
  /** The id of an address that is new in a customer's book. */
  id?: string;
  /** What a saved address was wanted for, too, and may not be used for yet. */
  unsure?: ('for your bag' | 'as your default')[];
  /** The bag was going to the address that was deleted. */
  isMissedByBag?: boolean;
  /** It was saved on the phone alone, for the login of its customer has run out. */
  isOnPhoneOnly?: boolean;
}

export const getAccessToken = () => getUser()?.accessToken;

const hasLoginRunOut = (): boolean =>
  !getAccessToken() && Boolean(appStorageApi().getState().formerCustomerId);

async function askForChange(name: AddressChange, params: UnknownRecord): Promise<Change> {
  const accessToken = getAccessToken();
  const hasLoginEnded = hasLoginRunOut();
  const address = params.address as FormAddress | undefined;
  // A saved address would be changed on the phone alone, where nobody looks for it again. The others need the customer.
  if (hasLoginEnded && (!address || address.id)) {
    await askForLogin();
    return { faults: [{ message: sessionExpired }] };
  }
  const response: StorefrontResponse<Pick<Mutation, AddressChange>> | undefined = await askShop(name, {
    accessToken,
    ...params,
  });
  // A guest's address is kept on the phone, which answers nothing.
  if (!response && !accessToken) return { faults: [], isOnPhoneOnly: hasLoginEnded };
  const { data, errors = [] } = response?.data ?? {};
  const payload = data?.[name];
  const faults: AddressFault[] = [
    ...(payload?.customerUserErrors ?? []),
    ...errors.map(({ message }) => ({ message })),
  ];
  if (!payload && faults.length === 0) return { faults: [{ message: somethingWentWrong }] };
  return { faults, id: data?.customerAddressCreate?.customerAddress?.id };
}

const digitsOf = (phone: string | null | undefined) => phone?.replace(/\D/g, '') ?? '';

const saysTheSame = (known: MailingAddress, address: MailingAddressInput): boolean =>
  isSameAddress(known, address) &&
  (known.company || '') === (address.company || '') &&
  digitsOf(known.phone) === digitsOf(address.phone);

const addOnce = createSendOnce<MailingAddressInput, Change>();

function addAddress(params: UnknownRecord): Promise<Change> {
  const address = mailingAddress(params.address as FormAddress | undefined);
  return addOnce(address, {
    send: () => askForChange('customerAddressCreate', params),
    async findArrived() {
      if (!getAccessToken()) return undefined;
      const saved = (await readSavedAddresses()).find((known) => saysTheSame(known, address));
      return saved && { faults: [], id: saved.id };
    },
  });
}

async function updateAddress(params: UnknownRecord): Promise<Change> {
  const followChange = await watchDelivery((params.address as FormAddress | undefined)?.id);
  const change = await askForChange('customerAddressUpdate', params);
  if (change.faults.length > 0 || (await followChange())) return change;
  return { ...change, unsure: ['for your bag'] };
}

/** Who deletes an address that has gone has what he wants. Perhaps only the answer to his first try got lost. */
async function deleteAddress(params: UnknownRecord): Promise<Change> {
  const hasGone = async () => {
    const id = numericId(params.id);
    return (await readSavedAddresses()).every((saved) => numericId(saved.id) !== id);
  };
  const isDone = () => hasGone().catch(() => false);
  const leaveAddress = await watchDeletion(params.id);
  try {
    const change = await askForChange('customerAddressDelete', params);
    if (change.faults.length > 0 && !(await isDone())) return change;
  } catch (error) {
    if (!(await isDone())) throw error;
  }
  return { faults: [], isMissedByBag: await leaveAddress() };
}

const changes: Partial<Record<AddressChange, (params: UnknownRecord) => Promise<Change>>> = {
  customerAddressCreate: addAddress,
  customerAddressUpdate: updateAddress,
  customerAddressDelete: deleteAddress,
};

/** Changes the shopper's addresses, or tells why the shop refuses that. A request without an answer fails. */
export async function askForAddressChange(name: AddressChange, params: UnknownRecord): Promise<Change> {
  const change = await (changes[name] ?? ((asked) => askForChange(name, asked)))(params);
  if (change.faults.length === 0) await followDefault();
  return change;
}

/** The same for callers to whom a failure is one more reason why it was not done. */
export async function requestAddressChange(name: AddressChange, params: UnknownRecord): Promise<Change> {
  try {
    return await askForAddressChange(name, params);
  } catch (error) {
    logError('The addresses could not be changed', error);
    return { faults: [{ message: somethingWentWrong }] };
  }
}

/** The same for callers without a form: when it fails, the shopper reads why, and there is no result. */
export async function changeAddresses(
  name: AddressChange,
  params: UnknownRecord,
  deps: ActionDeps,
): Promise<Change | undefined> {
  const change = await requestAddressChange(name, params);
  if (change.faults.length === 0) return change;
  await showMessage(joinFaults(change.faults), deps);
  return undefined;
}

export const joinFaults = (faults: AddressFault[]): string =>
  faults.map(({ message }) => message).join(', ') || somethingWentWrong;

/** What the shopper reads of an address that was saved: `done`, unless something is left to him. */
export function savedText({ unsure = [], isOnPhoneOnly }: Change, done: string): string {
  if (isOnPhoneOnly) return 'Your session has expired, so the address is saved on this phone only';
  return unsure.length > 0
    ? `The address is saved. Please choose it once more ${unsure.join(' and ')}`
    : done;
}

export const missedText = 'Address Deleted. Please choose another one for your bag';

/** Makes an address of the customer's book the one that comes first. Guests have no book. False when that failed. */
export async function preferAddress(addressId: unknown): Promise<boolean> {
  const customerAccessToken = getAccessToken();
  if (!addressId || !(customerAccessToken || hasLoginRunOut())) return true;
  const { faults } = await requestAddressChange('customerDefaultAddressUpdate', {
    customerAccessToken,
    addressId,
  });
  return faults.length === 0;
}
