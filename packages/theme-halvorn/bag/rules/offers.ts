import { isRecord } from '@plovista/platform/isRecord';
import { hasPieces } from '@plovista/shopify/data/cart/hasGoods';
import type { LegacyLineItem } from '@plovista/shopify/data/cart/shown/legacyCart';
import { isGift } from './lineAttributes';

/** A garment in the bag as offers see it: the variant of a line, in the cart's shape or in that of the older checkout. */
interface OfferVariant {
  sku?: string | null;
  compareAtPrice?: unknown;
  product?: { productType?: string };
}

/** The stylist's home visit, which the shop sells as a product. */
export const homeVisitSku = 'ZELMO';

export const isMembershipLine = (variant: OfferVariant): boolean =>
  variant.product?.productType === 'membership';

/** Whether a bag sells a membership. One that has sold out can still stand in it. */
export const holdsMembership = (lines: readonly LegacyLineItem[]): boolean =>
  lines.some(({ node }) => hasPieces(node) && isMembershipLine(node.variant));

/** What is in the bag and no garment. */
export const isSpecialCartLine = (variant: OfferVariant): boolean =>
  isMembershipLine(variant) || variant.product?.productType === 'Gift Card' || variant.sku === homeVisitSku;

/** Garments that are reduced already take no part in other offers. */
export const isOfferEligibleLine = (variant: OfferVariant): boolean =>
  !isSpecialCartLine(variant) && !variant.compareAtPrice;

/** What the shop's offers count in a bag: the variant of each piece. Gifts don't earn any more. */
export const offerVariants = (lines: readonly LegacyLineItem[]) =>
  lines
    .filter(({ node }) => isOfferEligibleLine(node.variant) && !isGift(node.customAttributes))
    .flatMap(({ node }) => Array.from({ length: node.quantity }, () => node.variant));

/** The programme tags of a customer. */
export function programmeTags(metafields: readonly unknown[] | null | undefined): string[] {
  const tags = metafields?.find((field) => isRecord(field) && field.key === 'tags');
  const value = isRecord(tags) && typeof tags.value === 'string' ? tags.value : '';
  return value.split(',').map((tag) => tag.trim());
}

/** Employees, friends and family have an offer of their own, and can't buy a membership. */
export const isMembershipExcluded = (metafields: readonly unknown[] | null | undefined): boolean =>
  programmeTags(metafields).some((tag) => tag === 'DUNV-EMP' || tag === 'FNF');

const setSize = 6;
const products = (count: number) => `${count} ${count > 1 ? 'products' : 'product'}`;

/** How near the bag is to a free product; nothing while that is far. It begins with a blank. */
export function freeProductNudge(pieces: number): string | undefined {
  const next = Math.floor(pieces / setSize) + 1;
  const missing = next * setSize - pieces;
  if (missing > 2) return undefined;
  const more = `${missing} more ${missing > 1 ? 'products' : 'product'}`;
  return ` Add ${more} to get ${products(next)} for free`;
}
