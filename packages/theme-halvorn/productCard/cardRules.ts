import { isRecord } from '@plovista/platform/isRecord';
import type { ProductRecord } from '@plovista/shopify/data/catalogue/productRecord';
import { homeVisitSku } from '../bag/rules/offers';
import type { Metafield } from '../product/metafields';
import { settings } from '../settings';

/** A product with what its card reads besides the usual. */
export interface CardProduct extends ProductRecord {
  thumbnail_image_url?: string;
  custom_just_in?: Metafield;
  custom_colour?: Metafield;
}

const hemmed = ['product type_hemming'];
const semiStitched = ['product type_semi-stitched'];
/** The tags that say that a shopper can design a garment, by its type. Both are in lower case. */
const designTags: Readonly<Record<string, string[]>> = {
  shirt: ['product type-pre-designed', 'product type_customisable'],
  'neapolitan dress pants': semiStitched,
  'dress pants': semiStitched,
  jeans: semiStitched,
  jackets: semiStitched,
  chinos: semiStitched,
  'casual chinos': hemmed,
  'stretch denim': hemmed,
  'rigid denim': hemmed,
};

interface Kind {
  isGiftCard: boolean;
  isMembership: boolean;
  /** A home visit, which is sold as a product. */
  isHomeVisit: boolean;
  isCustomisable: boolean;
  isNew: boolean;
  isJustIn: boolean;
}

export function kindOf(product: Partial<CardProduct> | undefined): Kind {
  const { productType = '', tags = [], variants, custom_just_in } = product ?? {};
  const type = productType.toLowerCase();
  const has = (wanted: string[] = []) => tags.some((tag) => wanted.includes(tag.toLowerCase()));
  return {
    isGiftCard: type === 'gift card',
    isMembership: type === 'membership',
    isHomeVisit: variants?.edges.some(({ node }) => node.sku === homeVisitSku) ?? false,
    isCustomisable: Object.hasOwn(designTags, type) && has(designTags[type]),
    isNew: has(['__label:new']),
    isJustIn: custom_just_in?.value === 'true',
  };
}

/** How many cards stand side by side. The filter bar of a list lets the shopper choose. */
export interface GridLook {
  showSingleProduct: boolean;
  showMultipleProducts: boolean;
}

/** The size in which cards ask for their pictures. */
export function pictureSize({ showSingleProduct, showMultipleProducts }: GridLook) {
  const grid = showMultipleProducts ? 'Multiple Products Collection' : 'Grid Product Collection';
  const title = showSingleProduct ? 'Single Product Collection' : grid;
  const sizes: unknown[] = Array.isArray(settings.custom_image_size) ? settings.custom_image_size : [];
  const size = sizes.filter(isRecord).find((entry) => entry.title === title);
  return { width: String(size?.image_width ?? ''), height: String(size?.image_height ?? '460') };
}

export interface Referrer {
  name?: string;
  title?: string;
  type?: string;
}

const seldomForMembers = ['Recently Viewed', 'You May Also Like', 'Pair With'];

/** Whether a card tells what members pay. */
export function hasMemberPrice(kind: Kind, referrer: Referrer, regularPrice?: string | null): boolean {
  const isPlain = !kind.isMembership && !kind.isGiftCard && !kind.isHomeVisit;
  return (
    isPlain &&
    !regularPrice &&
    referrer.name !== 'wishlist' &&
    !seldomForMembers.includes(referrer.title ?? '')
  );
}
