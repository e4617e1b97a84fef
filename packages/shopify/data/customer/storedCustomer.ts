import type { Customer, MailingAddress } from '@shopify/hydrogen-react/storefront-api-types';

declare module '@plovista/core/state/appStorage' {
  /** The shop's own record of them, of which a login may have brought only a part. */
  interface StoredCustomer extends Partial<Omit<Customer, 'defaultAddress' | 'metafields' | '__typename'>> {
    defaultAddress?: Partial<MailingAddress> | null;
    /** When their access token runs out. */
    expiresAt?: string;
  }
}
