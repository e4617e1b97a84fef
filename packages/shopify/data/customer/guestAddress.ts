import { simpleLocalStore } from '@plovista/platform/simpleLocalStore';
import type { MailingAddressInput } from '@shopify/hydrogen-react/storefront-api-types';

const storageKey = 'shopify-local-address';

/** The one address of a shopper who is not logged in; null when there is none. */
export const getLocalAddress = () => simpleLocalStore.get<MailingAddressInput>(storageKey);

/** Replaces the whole address, so that nothing of an earlier one stays behind. */
export const setLocalAddress = (address?: MailingAddressInput): Promise<void> =>
  simpleLocalStore.save(storageKey, address);
