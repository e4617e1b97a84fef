import { runDataSource } from '@plovista/core/dataSources/runDataSource';
import { logError } from '@plovista/core/log/developerLog';
import type { ActionDeps, UnknownRecord } from '@plovista/core/types';
import type { StorefrontResponse } from '../../data/client/response';
import {
  type Checkout,
  type CheckoutData,
  checkoutOfResponse,
  toStoredCheckout,
} from '../../data/legacyCheckout/checkout';
import { runShopifyMethod } from '../../data/requests/runShopifyMethod';
import { isShippingMethodAutomatic } from './checkoutOptions';

/** The checkout that came before carts. Only a shop that sets the client to an older version still has it. */

interface RatesData {
  node?: { availableShippingRates?: { shippingRates?: { handle: string }[] | null } | null } | null;
}

/** Chooses how a checkout is shipped when there is only one way. Tells whether it did. */
export async function autoSelectShippingMethod({ id: checkoutId }: { id?: string }): Promise<boolean> {
  if (!isShippingMethodAutomatic()) return false;
  try {
    const data = await runShopifyMethod<RatesData>('availableShippingRates', checkoutId);
    const rates = data?.node?.availableShippingRates?.shippingRates ?? [];
    const [rate] = rates;
    if (!rate || rates.length > 1) return false;
    const params = { shippingRateHandle: rate.handle, checkoutId };
    const answer = await runShopifyMethod<{ checkoutShippingLineUpdate?: { checkout?: object | null } }>(
      'checkoutShippingLineUpdate',
      params,
    );
    return Boolean(answer?.checkoutShippingLineUpdate?.checkout);
  } catch (error) {
    logError('error', error);
    return false;
  }
}

/** Keeps a checkout in the place of the bag. */
export const saveCartToLocal = (cart: Checkout, { coreDispatch }: Pick<ActionDeps, 'coreDispatch'>): void =>
  coreDispatch?.({ type: 'SET_APP_VAR_LOCAL', name: 'checkout', value: toStoredCheckout(cart) });

interface Rebuild {
  /** The page's cart. */
  cartProducts?: {
    lines?: { edges?: { node: { id: string; quantity: number; variant: { id: string } } }[] };
  };
  dataSource?: { source?: string; attributes?: UnknownRecord };
  appId?: string;
  /** The change that the old checkout did not take. */
  params?: { quantity?: number; product?: { id?: string } };
  runDataSource?: ActionDeps['runDataSource'];
  selectedVariant?: { id: string } | null;
}

/** Makes a new checkout of a cart's lines and a change of them, when the old one takes no more changes. */
export async function manageCart({
  cartProducts,
  dataSource,
  appId,
  params: { quantity, product } = {},
  runDataSource: run = runDataSource,
  selectedVariant,
}: Rebuild): Promise<Checkout | undefined> {
  const edges = cartProducts?.lines?.edges;
  if (!edges) return undefined;
  const lineItems = edges
    .filter(({ node }) => quantity !== 0 || node.id !== product?.id)
    .map(({ node }) => ({ quantity: node.quantity, variantId: node.variant.id }));
  if (quantity && quantity > 0) {
    if (!selectedVariant) throw new Error('There is no variant to add');
    lineItems.push({ quantity, variantId: selectedVariant.id });
  }
  const [response] = await run(
    { dataSource, appId },
    { methodName: 'checkoutCreate', params: { lineItems } },
  );
  return checkoutOfResponse((response as StorefrontResponse<CheckoutData> | undefined)?.data.data);
}
