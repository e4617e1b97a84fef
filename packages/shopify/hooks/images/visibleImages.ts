import { applyFilters } from '@plovista/core/hooks/bus';

export interface GalleryImage {
  /** The picture in the size of the gallery. */
  thumbnail?: string;
  width?: number | null;
  height?: number | null;
  uri?: string;
  altText?: string | null;
}

/** Which images go with the option that the shopper has chosen. Shops name it in an image's alt text. */
export interface ImageFilterOptions {
  enabled: boolean;
  optionKey?: string;
  /** The alt text of the images to show, with "{{optionKey}}", "{{optionValue}}" and "{{sku}}" in it. */
  optionKeyMatchString?: string;
  optionKeyMatchStrings?: string[];
  /** Puts the option's value into handle form. */
  handlizeOptionKey?: boolean;
  /** Puts the option's key into handle form. */
  handlizeOptionValue?: boolean;
  /** Alt texts of images that always show. */
  alwaysShowImageOptions?: Record<string, string> | string[] | '';
}

export interface Choice {
  selectedOptions?: Record<string, unknown>;
  selectedVariantSKU?: string | null;
}

/** A text as it would stand in an address: "Crème Brûlée" becomes "creme-brulee". */
export function toHandle(text: unknown): string {
  if (typeof text !== 'string') return '';
  return text
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .replace(/[^A-Za-z0-9_]+/g, '-')
    .replace(/^-|-$/g, '')
    .toLowerCase();
}

function matchTexts(
  options: ImageFilterOptions,
  { selectedOptions = {}, selectedVariantSKU }: Choice,
): string[] {
  const { optionKey = '', optionKeyMatchString = '', optionKeyMatchStrings = [] } = options;
  const chosen = selectedOptions[optionKey];
  const value = options.handlizeOptionKey ? toHandle(chosen) : String(chosen ?? '');
  const key = options.handlizeOptionValue ? toHandle(optionKey) : optionKey;
  const fill = (text: string) =>
    text
      .replace('{{optionKey}}', () => key)
      .replace('{{optionValue}}', () => value)
      .replace('{{sku}}', () => selectedVariantSKU ?? '');
  return [optionKeyMatchString, ...optionKeyMatchStrings].map(fill).filter(Boolean);
}

interface Gallery extends Choice {
  imageList: GalleryImage[];
  imageFilterOptions: ImageFilterOptions;
}

declare module '@plovista/core/hooks/points' {
  interface Filters {
    'shopify-product-image-filter-options': (options: ImageFilterOptions) => ImageFilterOptions;
    /** The images to show, chosen in the app's place. */
    'shopify-product-image-filter': (
      images: GalleryImage[] | null,
      gallery: Gallery,
    ) => GalleryImage[] | null;
  }
}

/** The images that the gallery shows for what the shopper has chosen. Plug-ins may choose in its place. */
export function getVisibleImages(
  imageList: GalleryImage[],
  imageFilterOptions: ImageFilterOptions,
  choice: Choice,
): GalleryImage[] {
  const context = { imageList, imageFilterOptions, ...choice };
  const own = applyFilters('shopify-product-image-filter', null, context);
  if (own) return own;

  const { enabled, optionKey, alwaysShowImageOptions } = imageFilterOptions;
  if (!enabled || (optionKey && !choice.selectedOptions?.[optionKey])) return imageList;
  const texts = [...Object.values(alwaysShowImageOptions ?? {}), ...matchTexts(imageFilterOptions, choice)];
  return imageList.filter(({ altText }) => !altText || texts.includes(altText));
}
