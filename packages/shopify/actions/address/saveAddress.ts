import { leavePage } from '@plovista/app/actions/leavePage';
import { readRecord } from '@plovista/core/hooks/sent';
import { logError } from '@plovista/core/log/developerLog';
import { appStorageApi } from '@plovista/core/state/appStorage';
import type { ActionDeps, ActionHandler, UnknownRecord } from '@plovista/core/types';
import omit from 'lodash/omit';
import { type FormAddress, mailingAddress } from '../../data/customer/addresses';
import { askShop } from '../../data/requests/runShopifyMethod';
import { showMessage } from '../showMessage';
import { type Change, changeAddresses, getAccessToken, preferAddress, savedText } from './addressBook';
import { type AddressRules, addressRules, listFaults, olderAddressRules } from './addressRules';

/** What the address forms of a page keep in its state. */
const formOf = ({ pageState }: ActionDeps) => (pageState?._formData ?? {}) as FormAddress;

/** An older checkout gets the address too. Nobody waits for it, and an address is saved whatever it says. */
function tellOlderCheckout(address: FormAddress, guestEmail?: unknown): void {
  const checkoutId = appStorageApi().getState().checkout?.id;
  if (!checkoutId) return;
  const send = (methodName: string, params: UnknownRecord) =>
    void askShop(methodName, { checkoutId, ...params }).catch((error: unknown) =>
      logError('The older checkout did not take the address', error),
    );
  send('checkoutShippingAddressUpdateV2', { shippingAddress: mailingAddress(address) });
  if (guestEmail) send('checkoutEmailUpdateV2', { email: guestEmail });
}

const tellOf = (saved: Change, deps: ActionDeps) => showMessage(savedText(saved, 'Address Updated'), deps);

async function leaveForm(saved: Change, deps: ActionDeps): Promise<void> {
  await tellOf(saved, deps);
  await deps.handleAction(leavePage, deps);
}

/** Makes a saved address the default, or notes that nobody knows whether it is. */
const prefer = async (saved: Change, addressId: unknown): Promise<Change> =>
  (await preferAddress(addressId))
    ? saved
    : { ...saved, unsure: [...(saved.unsure ?? []), 'as your default'] };

async function addAddress(form: FormAddress, rules: AddressRules, deps: ActionDeps, setDefault?: unknown) {
  const faults = listFaults(form, rules).join(' ');
  if (faults) {
    await showMessage(faults, deps);
    return;
  }
  const address = omit(form, 'id', 'formatted', 'email');
  const added = await changeAddresses('customerAddressCreate', { address }, deps);
  if (!added) return;
  tellOlderCheckout(address, getAccessToken() ? undefined : form.email);
  await leaveForm(setDefault ? await prefer(added, added.id) : added, deps);
}

export interface AddressToSave {
  address?: FormAddress;
  /** Makes it the one that comes first in the customer's book. */
  setDefault?: unknown;
}

/** Saves a new address of a customer or a guest. */
export const saveNewAddress: ActionHandler<'SET_GUEST_ADDRESS_V2'> = ({ params = {} }, deps) =>
  addAddress(readRecord(params.address) ?? {}, addressRules, deps, params.setDefault);

/** The same for the address that the page's form holds. */
export const saveNewAddressOfForm: ActionHandler<'SET_GUEST_ADDRESS'> = (_action, deps) =>
  addAddress(formOf(deps), olderAddressRules, deps);

/** Saves what a customer changed of an address, or a guest of theirs. */
export const updateAddress: ActionHandler<'UPDATE_ADDRESS_V2'> = async ({ params = {} }, deps) => {
  const given = readRecord(params.address);
  if (!given) return;
  const address = omit(given, 'email');
  const updated = await changeAddresses('customerAddressUpdate', { address }, deps);
  if (!updated) return;
  tellOlderCheckout(address);
  await leaveForm(params.setDefault ? await prefer(updated, address.id) : updated, deps);
};

/** Saves the address that the page's form holds, and stays on the page. */
export const updateAddressOfForm: ActionHandler<'UPDATE_ADDRESS'> = async (_action, deps) => {
  const address = omit(formOf(deps), 'email');
  const updated = await changeAddresses('customerAddressUpdate', { address }, deps);
  if (updated) await tellOf(updated, deps);
};

/** Adds the address that the page's form holds to the customer's. */
export const createAddressOfForm: ActionHandler<'CREATE_ADDRESS'> = async (_action, deps) => {
  const added = await changeAddresses('customerAddressCreate', { address: formOf(deps) }, deps);
  if (added) await leaveForm(added, deps);
};
