import type { LegacyCart } from '../cart/shown/legacyCart';
import type { FieldTree } from '../fields/fieldTree';

/**
 * The checkout that came before carts. Version 2025-01 of the API has none, so all that is in this folder serves only
 * a shop that sets the client to an older version.
 */
export interface Checkout {
  id: string;
  /** The variant is null once the shop has deleted it. */
  lineItems?: { edges: { node: { id: string; variant?: object | null } }[] };
  [field: string]: unknown;
}

/** The service's own checkouts have the shape that carts are given since. */
export const toStoredCheckout = (checkout: Pick<Partial<Checkout>, 'id'>) => checkout as Partial<LegacyCart>;

/** What each operation answers, with the fragments of `checkoutFragments`. */
export const checkoutAnswer: FieldTree = {
  checkout: { __all_on: ['CheckoutFragment'] },
  checkoutUserErrors: { __all_on: ['CheckoutErrorsFragment'] },
};

/** A new checkout, then the others from the last that a request runs to the first. */
const operations = [
  'checkoutCreate',
  'checkoutDiscountCodeRemove',
  'checkoutDiscountCodeApplyV2',
  'checkoutAttributesUpdateV2',
  'checkoutEmailUpdateV2',
  'checkoutShippingAddressUpdateV2',
  'checkoutLineItemsRemove',
  'checkoutLineItemsUpdate',
  'checkoutLineItemsAdd',
] as const;

/** A read has the checkout in `node`, a mutation below the names of its operations. */
export interface CheckoutData
  extends Partial<Record<(typeof operations)[number], { checkout?: Checkout | null }>> {
  node?: Checkout | null;
}

/** The checkout as the last operation of an answer left it. */
export function checkoutOfResponse(data?: CheckoutData | null): Checkout | undefined {
  const changed = operations.map((name) => data?.[name]?.checkout).find(Boolean);
  return data?.node ?? changed ?? undefined;
}
