import type { LineToUpdate } from '@plovista/shopify/data/cart/change/changeRecord';
import type { ShopifyCartLine } from '@plovista/shopify/data/client/documents/types';
import { membershipSettings } from '../../membership/membershipSettings';
import { settings } from '../../settings';

/**
 * What makes a membership from the web store the app's own, which is sold under another variant, and one of two that were
 * joined on two phones. Nothing for a line that stays as it is.
 */
export function toOwnMembership({
  id,
  merchandise,
  quantity,
}: Pick<ShopifyCartLine, 'id' | 'merchandise' | 'quantity'>): LineToUpdate | undefined {
  const own = membershipSettings().variantId;
  if (own && merchandise.id === own) return quantity > 1 ? { id, quantity: 1 } : undefined;
  if (merchandise.product.id !== settings.web_membership_id) return undefined;
  const variantId = own || merchandise.id;
  return quantity === 1 && merchandise.id === variantId ? undefined : { id, quantity: 1, variantId };
}
