import { readOnce } from '@plovista/core/services/sharedReads';
import { getUser } from '@plovista/core/services/user';
import type { UnknownRecord } from '@plovista/core/types';
import { http } from '@plovista/platform/http';
import { isRecord } from '@plovista/platform/isRecord';
import { fetchUser } from '@plovista/shopify/data/customer/fetchUser';
import { watchShopper } from '@plovista/shopify/data/customer/watchShopper';
import { numericId } from '@plovista/shopify/data/format/shopifyId';
import { retailerEnvironment } from './environment';
import { sizingHeaders } from './headers';

/** The signed-in customer, as the retailer's backend wants to hear of him. */
export interface RetailerCustomer {
  /** "IN-" and the number of the customer's id. */
  customerIdentifier: string;
  email: string;
  /** The key of the customer at the sizing service. */
  metadata: string;
}

/** How the retailer's backend names a customer or an order. */
export const retailerId = (globalId: string): string => `IN-${numericId(globalId)}`;

const customerMetafields = [
  { namespace: 'custom', key: 'enigma_customer_key' },
  { namespace: 'custom', key: 'cart_id' },
];

async function readCustomer(): Promise<RetailerCustomer | undefined> {
  const user = await fetchUser({ metafields: customerMetafields });
  if (typeof user?.id !== 'string') return undefined;
  const key = user.metafields?.find((field) => field?.key === 'enigma_customer_key');
  return { customerIdentifier: retailerId(user.id), email: user.email ?? '', metadata: key?.value ?? '' };
}

/** As the shop has told of him last. */
let known: { customer: RetailerCustomer; isCurrent: () => boolean } | undefined;

async function readAnew(): Promise<RetailerCustomer | undefined> {
  const isStillHere = watchShopper();
  const email = getUser()?.email;
  const customer = await readCustomer();
  const isCurrent = () => isStillHere() && getUser()?.email === email;
  known = customer && { customer, isCurrent };
  return customer;
}

const knownCustomer = () => (known?.isCurrent() ? known.customer : undefined);

/** Gives nothing for a guest, and when the shop does not answer. Who has a key keeps it for long. */
export async function loadCustomer(): Promise<RetailerCustomer | undefined> {
  const customer = knownCustomer();
  if (customer?.metadata) return customer;
  // Several calls in a row need it once.
  return readOnce({ key: `customer of ${getUser()?.accessToken}`, read: readAnew, isGood: Boolean });
}

/** Milliseconds that a shopper may have to wait for an answer. */
export const patience = 10_000;

/** The backend refuses a call now and then whose credentials are right. */
const isRefused = (reply: unknown): boolean =>
  isRecord(reply) && isRecord(reply.error) && String(reply.error.errorCode) === '403';

/**
 * Asks the sizing service something for the signed-in customer, a refused call once more. Gives what it answers, null
 * when it answers that it can't, and nothing for a guest and after a failure.
 */
export async function askSizing(
  path: string,
  body: (customer: RetailerCustomer) => UnknownRecord,
): Promise<UnknownRecord | null | undefined> {
  for (let attempt = 0; attempt < 2; attempt += 1) {
    // A refused call is repeated with the customer's newest key, which he may not have had before.
    const customer = attempt === 0 ? (knownCustomer() ?? (await loadCustomer())) : await readAnew();
    if (!customer) return undefined;
    const environment = retailerEnvironment();
    try {
      const { data } = await http.post(`${environment.url}${path}`, body(customer), {
        headers: sizingHeaders(environment, customer.metadata),
        patience,
      });
      if (!isRecord(data)) return undefined;
      if (isRecord(data.success)) return data.success;
      if (!isRefused(data)) return null;
    } catch {
      return undefined;
    }
  }
  return null;
}
