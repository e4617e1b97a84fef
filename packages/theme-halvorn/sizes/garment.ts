import { isRecord } from '@plovista/platform/isRecord';
import type { ProductRecord } from '@plovista/shopify/data/catalogue/productRecord';
import type { Metafield } from '../product/metafields';
import { readyToWearTag } from './profiles/fitProfile';

/** A product with what the catalogue says of its cut and its design. */
export interface Garment extends ProductRecord {
  custom_fit?: Metafield;
  custom_featured_customisations?: Metafield;
  global_meta_custom_attributes?: Metafield;
}

/** How the catalogue says that a garment is made. */
export function designTypeOf(garment: Garment | undefined): string | undefined {
  try {
    const design: unknown = JSON.parse(garment?.global_meta_custom_attributes?.value ?? '');
    return isRecord(design) && typeof design.designType === 'string' ? design.designType : undefined;
  } catch {
    return undefined;
  }
}

/** Sewn to measure whatever the catalogue says of the single garment, by product type in lower case. */
export const alwaysSewn = [
  't-shirts',
  'linen pants',
  'smartpants',
  'dress pants',
  'neapolitan_dress_pants',
  'chinos',
];

export const isReadyToWear = (garment: Pick<Garment, 'tags'> | undefined): boolean =>
  garment?.tags?.includes(readyToWearTag) ?? false;

const hemmedTags = ['product type_hemming', 'product type-hemming'];
/** The tags that make a garment of this type a finished one; none are needed where all of them are. */
const readyMadeTags: Readonly<Record<string, string[] | null>> = {
  shirt: [readyToWearTag.toLowerCase()],
  jeans: hemmedTags,
  jackets: hemmedTags,
  'casual chinos': hemmedTags,
  't-shirts': null,
  smartpants: null,
  'linen pants': null,
};

/** Whether a garment comes finished, so that its size goes by what is written on it. */
export function isReadyMade({ productType = '', tags = [] }: Garment): boolean {
  const type = productType.toLowerCase();
  const wanted = Object.hasOwn(readyMadeTags, type) ? readyMadeTags[type] : undefined;
  if (!wanted) return wanted === null;
  return tags.some((tag) => wanted.includes(tag.toLowerCase()));
}

/** How some garments are always made, whatever the catalogue says of the single one. */
const ownDesignTypes: Readonly<Record<string, string>> = {
  bundi: 'SEMI_STITCHED',
  'stretch denim': 'HEMMING',
  'rigid denim': 'HEMMING',
  'casual chinos': 'HEMMING',
  'pleated chinos': 'HEMMING',
  'lounge pants': 'HEMMING',
  'fatigue pants': 'HEMMING',
};

/** For a type of product, or the sizing service's code of it, such as "STRETCH_DENIM". */
export const ownDesignTypeOf = (kind: string): string | undefined =>
  ownDesignTypes[kind.toLowerCase().replaceAll('_', ' ')];

/** The way of making under which a customer's size for this garment is saved. */
export function savedDesignTypeOf(garment: Garment): string {
  const productType = garment.productType ?? '';
  if (isReadyToWear(garment)) return 'READY_TO_WEAR';
  if (productType.toLowerCase() === 'jackets') return designTypeOf(garment) ?? '';
  return ownDesignTypeOf(productType) ?? 'CUSTOM_DESIGN';
}
