import type { ProductRecord } from '@plovista/shopify/data/catalogue/productRecord';
import dayjs from 'dayjs';
import advancedFormat from 'dayjs/plugin/advancedFormat';
import type { Metafield } from '../metafields';

dayjs.extend(advancedFormat);

type DetailName =
  | 'product_details_product_note'
  | 'custom_size_fit_description'
  | 'custom_fit'
  | 'custom_weight'
  | 'custom_weave'
  | 'custom_weave_description'
  | 'custom_weave_image_url'
  | 'custom_product_tat'
  | 'global_meta_composition'
  | 'global_meta_Weight_Class'
  | 'global_meta_weave'
  | 'global_meta_Mill_Name'
  | 'global_meta_Mill_Description'
  | 'global_meta_Wash'
  | 'global_meta_Stretch';

/** A product with what the catalogue says of its make and its cloth. */
export type DetailedProduct = ProductRecord & { [name in DetailName]?: Metafield };

export const detail = (product: DetailedProduct, name: DetailName): string | undefined =>
  product[name]?.value || undefined;

const readyToWearTags = ['Product Type-ready-to-wear', 'Product Type_ready-to-wear'];
const readyMadeTags = [...readyToWearTags, 'Product Type-Hemming', 'Product Type_Hemming'];
const customMadeTags = [
  'Product Type_Customisable',
  'Product Type-Pre-Designed',
  'Product Type-Semi-Stitched',
];
const readyMadeTypes = ['t-shirts', 'smartpants', 'linen pants'];

const hasOneOf = ({ tags = [] }: DetailedProduct, wanted: string[]) =>
  wanted.some((tag) => tags.includes(tag));

/** How a garment is made, as the details of its page say it. Its head and its card have rules of their own. */
export function makeOf(product: DetailedProduct): string | undefined {
  if (hasOneOf(product, readyMadeTags)) return 'Ready-Made';
  if (readyMadeTypes.includes(product.productType?.toLowerCase() ?? '')) return 'Ready-Made';
  return hasOneOf(product, customMadeTags) ? 'Custom-Made' : undefined;
}

/** Only what is ready to wear has a fit; everything else is made to fit. */
export const fitOf = (product: DetailedProduct): string | undefined =>
  hasOneOf(product, readyToWearTags) ? detail(product, 'custom_fit') : undefined;

/** As in "Light (3.5 Oz)". */
export function weightOf(product: DetailedProduct): string | undefined {
  const weightClass = detail(product, 'global_meta_Weight_Class');
  const ounces = detail(product, 'custom_weight');
  return weightClass && ounces ? `${weightClass} (${ounces} Oz)` : weightClass;
}

/** Instructions come in one text, with bars between them. */
export const washCareOf = (product: DetailedProduct): string | undefined =>
  detail(product, 'global_meta_Wash')
    ?.split(' | ')
    .map((instruction) => `• ${instruction}</br>`)
    .join('');

/** The day on which a garment leaves that takes so many days, as in "1st Jan". */
export function deliveryDay(days: string | undefined): string | undefined {
  const count = Number.parseInt(days ?? '', 10);
  return Number.isNaN(count) ? undefined : dayjs().add(count, 'day').format('Do MMM');
}
