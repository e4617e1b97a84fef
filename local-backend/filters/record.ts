/*
 * Turns the shop's product records into the flat JSON that the filter service answers with.
 * `productRecord` puts the whole together from the smaller converters, which all follow the same
 * rules: amounts go from paise to rupees, global ids become plain numbers for products, variants
 * and pictures, and file names become addresses below the `url` that the caller passes down.
 * Nothing here changes the records that it reads.
 */
import { fileUrl, filmSources } from '../shopify/catalogue/fields';
import { shopUrl } from '../shopify/catalogue/metafields';
import { mediaList } from '../shopify/catalogue/pictures';
import type { Collection, Metafields, Picture, Product, Variant } from '../shopify/catalogue/records';
import { numberIn } from '../shopify/ids';
import type { Paise } from '../shopify/money';

/**
 * 249900 paise become 2499. A missing amount becomes null rather than undefined, because JSON
 * would leave an undefined field out; an amount of 0 stays 0.
 */
export const inRupees = (amount: Paise | undefined) => (amount === undefined ? null : amount / 100);

/** All metafields of a record, as services keep them. */
export const metafieldList = (metafields: Metafields, url: string) =>
  Object.entries(metafields).map(([name, value]) => {
    // Only the first dot separates, so "custom.care.wash" gives the namespace "custom" and the key
    // "care.wash". The name must contain a dot: without one, `indexOf` gives -1 and the namespace
    // would be the name short of its last letter.
    const dot = name.indexOf('.');
    return {
      namespace: name.slice(0, dot),
      key: name.slice(dot + 1),
      value: value.replaceAll(shopUrl, url),
    };
  });

export const pictureList = (pictures: readonly Picture[], url: string) =>
  pictures.map(({ id, file, altText, width, height }) => ({
    id: Number(numberIn(id)),
    src: fileUrl(file, url),
    alt: altText,
    width,
    height,
  }));

/**
 * The lowest and the highest amount: 249900 and 199900 give 1999 and 2499. An empty list is caught
 * first, since `Math.min()` of nothing is Infinity.
 */
const ends = (amounts: readonly Paise[]) =>
  amounts.length > 0 ? [Math.min(...amounts), Math.max(...amounts)].map(inRupees) : [null, null];

/**
 * Option names are put in lower case but their values are not, so a size M reads "size:M".
 */
const variantRecord = (variant: Variant, url: string) => ({
  id: Number(numberIn(variant.id)),
  title: variant.title,
  price: inRupees(variant.price),
  compare_at_price: inRupees(variant.compareAtPrice),
  inventory_quantity: variant.stock,
  available: variant.stock > 0,
  sku: variant.sku,
  image: variant.image && fileUrl(variant.image.file, url),
  merged_options: variant.selectedOptions.map(({ name, value }) => `${name.toLowerCase()}:${value}`),
});

/** With what the page of a product tells of its collections. */
const collectionRecord = ({ id, title, handle, metafields }: Collection, url: string) => ({
  id,
  title,
  handle,
  ...Object.fromEntries(metafieldList(metafields, url).map(({ key, value }) => [key, { value }])),
});

/**
 * Collections are matched by identity, so they must hold the same product objects; a caller that
 * passes an empty list gets a record without any. Their metafields are spread in by key alone, so
 * of two with the same key the later one wins.
 */
export function productRecord(product: Product, collections: readonly Collection[], url: string) {
  const { variants, images } = product;
  const source = ({ file }: Picture) => ({ originalSrc: fileUrl(file, url) });
  const [price_min, price_max] = ends(variants.map(({ price }) => price));
  // Variants without a former price drop out here, as an undefined among the amounts would turn
  // both ends into NaN. If none has one, both ends are null.
  const [compare_at_price_min, compare_at_price_max] = ends(
    variants.flatMap(({ compareAtPrice }) => compareAtPrice ?? []),
  );
  return {
    id: Number(numberIn(product.id)),
    title: product.title,
    handle: product.handle,
    vendor: product.vendor,
    product_type: product.productType,
    body_html: product.descriptionHtml,
    original_tags: product.tags,
    price_min,
    price_max,
    compare_at_price_min,
    compare_at_price_max,
    collections: collections
      .filter(({ products }) => products.includes(product))
      .map((collection) => collectionRecord(collection, url)),
    options_with_values: product.options.map(({ name, values }) => ({
      name: name.toLowerCase(),
      values: values.map((title) => ({ title })),
    })),
    variants: variants.map((variant) => variantRecord(variant, url)),
    images_info: pictureList(images, url),
    media: mediaList(product).map((medium) =>
      medium.__typename === 'Video'
        ? {
            id: medium.id,
            mediaContentType: 'VIDEO',
            sources: filmSources(medium.file, url),
            preview: medium.previewImage && { image: source(medium.previewImage) },
          }
        : {
            id: medium.id,
            mediaContentType: 'IMAGE',
            image: source(medium.image),
            preview: { image: source(medium.image) },
          },
    ),
    metafields: metafieldList(product.metafields, url),
  };
}
