import { log, logError } from '@plovista/core/log/developerLog';
import type { ExtensionSettings } from '@plovista/core/plugins/extensionSettings';
import { storage } from '@plovista/platform/storage';
import type { Attribute } from '@shopify/hydrogen-react/storefront-api-types';
import type { CartResult } from '../change/cartAnswers';
import { manageShopifyCartMutation } from '../change/changeInTurn';
import type { StoredCartChange } from '../change/changeRecord';
import { getCart } from '../stored/storedCart';

/** A checkout that an older version of the app has left on the phone. */
export interface StoredCheckout {
  id?: string;
  note?: string | null;
  customAttributes?: Attribute[];
  lineItems?: {
    edges?: {
      node: { quantity: number; variant?: { id: string } | null; customAttributes?: Attribute[] };
    }[];
  };
  discountApplications?: { edges?: { node: { __typename?: string; code?: string } }[] };
}

const migratedKey = 'shopify_checkout_migrated';

const toInputs = (attributes: Attribute[] = []) =>
  attributes.map(({ key, value }) => ({ key, value: value ?? '' }));

function toChange({
  note,
  customAttributes,
  lineItems,
  discountApplications,
}: StoredCheckout): StoredCartChange {
  const discount = discountApplications?.edges?.find(
    ({ node }) => node.__typename === 'DiscountCodeApplication' && node.code,
  );
  return {
    // What the shop no longer sells is left behind, and may have no variant by now.
    lineItemsToAdd: (lineItems?.edges ?? []).flatMap(({ node: { quantity, variant, customAttributes } }) =>
      variant
        ? { variantId: variant.id, quantity, customAttributes: toInputs(customAttributes), isExtra: true }
        : [],
    ),
    cartCustomAttributes: toInputs(customAttributes),
    applyDiscountCode: discount?.node.code,
    cartNoteToUpdate: note ?? '',
  };
}

/** Moves an older checkout into a new cart, once on each phone. Null when there was nothing to move. */
export async function migrateCheckoutToCart({
  checkout,
  settings,
}: {
  checkout?: StoredCheckout | null;
  settings?: ExtensionSettings['shopify'];
}): Promise<CartResult | null | undefined> {
  try {
    if (settings?.advanced?.disable_checkout_migration || getCart()?.id) return null;
    if (!checkout?.id?.startsWith('gid://shopify/Checkout/') || !checkout.lineItems?.edges) return null;
    if ((await storage.get(migratedKey)) !== null) return null;

    const result = await manageShopifyCartMutation(toChange(checkout));
    if (result?.cart) {
      await storage.set(migratedKey, 'true');
      log('[Shopify] migrateCheckoutToCart: Successfully marked checkout as migrated');
    }
    return result;
  } catch (error) {
    logError('[Shopify] migrateCheckoutToCart: Error', error);
    return null;
  }
}
