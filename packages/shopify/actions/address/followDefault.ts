import { logError } from '@plovista/core/log/developerLog';
import { getUser } from '@plovista/core/services/user';
import { appStorageApi } from '@plovista/core/state/appStorage';
import type { MailingAddress } from '@shopify/hydrogen-react/storefront-api-types';
import { shouldAssociateAddressToCart } from '../../data/cart/cartSettings';
import { readAddressBook } from './savedAddresses';

async function readDefault(): Promise<Partial<MailingAddress> | undefined> {
  const { addresses, defaultAddress } = await readAddressBook();
  const entry = addresses.edges.find(({ node }) => node.id === defaultAddress?.id)?.node;
  return entry && { ...entry, countryCode: entry.countryCodeV2 ?? undefined };
}

/** Call it at a start: a default address that was stored without its id can't be known again once it is deleted elsewhere. */
export async function identifyDefault(): Promise<void> {
  const { defaultAddress } = getUser() ?? {};
  if (defaultAddress?.address1 && !defaultAddress.id) await followDefault();
}

/** Call it when the book has changed. In some shops, each new bag goes to the default address that is stored on the phone. */
export async function followDefault(): Promise<void> {
  const login = getUser()?.accessToken;
  if (!login || !shouldAssociateAddressToCart()) return;
  const defaultAddress = await readDefault().catch((error) => {
    logError('The default address could not be read, so no bag gets one', error);
    return undefined;
  });
  const user = getUser();
  if (user?.accessToken === login) appStorageApi().setState({ user: { ...user, defaultAddress } });
}
