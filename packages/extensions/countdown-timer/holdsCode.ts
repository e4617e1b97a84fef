import { isSameCode } from '@plovista/shopify/data/cart/change/discountCodes';
import type { LegacyCart } from '@plovista/shopify/data/cart/shown/legacyCart';

/** Whether a code does something for a checkout. One that the shop has refused can stay in its list. */
export function holdsCode(
  checkout: Partial<LegacyCart> | null | undefined,
  code: string | undefined,
): boolean {
  if (!checkout || !code) return false;
  const ofLines = (checkout.lineItems?.edges ?? []).flatMap(({ node }) =>
    node.discountAllocations.map(({ discountApplication }) => discountApplication),
  );
  const ofAll = (checkout.discountApplications?.edges ?? []).map(({ node }) => node);
  return [...ofLines, ...ofAll].some((discount) => discount.applicable && isSameCode(discount.code, code));
}
