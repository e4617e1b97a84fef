/*
 * Expands a short draft into a full product with ids, handle, metafields and one variant for every
 * combination of option values. The handle comes from the title and in turn keys the reviews, the
 * option ids and the sold figure, so a new title affects them all.
 */
import { averageOf, reviewsOf } from '../data/reviews';
import { gid, handleOf, numberOf } from '../ids';
import type { Paise } from '../money';
import { metafields, type Values } from './metafields';
import type { Picture, Product, Variant } from './records';

type Choice = Variant['selectedOptions'];

/** What has to be known of a product; the rest follows. */
export interface Draft {
  /**
   * Product and variant ids are built from this, so two drafts must not share a number.
   */
  number: number;
  title: string;
  productType: string;
  vendor: string;
  tags: readonly string[];
  descriptionHtml: string;
  createdAt: string;
  images: readonly Picture[];
  film?: string;
  options: readonly { name: string; values: readonly string[] }[];
  sku: string;
  /**
   * Called once for each combination, with the chosen values in the order of the options.
   */
  price: (choice: Choice) => Paise;
  compareAtPrice?: Paise;
  stock: (choice: Choice) => number;
  requiresShipping: boolean;
  metafields: Values;
}

/**
 * Pads to three digits, 7 to "007", but doesn't shorten longer numbers.
 */
const padded = (number: number) => String(number).padStart(3, '0');

export const productId = (number: number) => gid('Product', `8746860445${padded(number)}`);

/** Every way to choose one value of each option. */
const choices = (options: Draft['options']): Choice[] =>
  options.reduce<Choice[]>(
    (some, { name, values }) => some.flatMap((choice) => values.map((value) => [...choice, { name, value }])),
    [[]],
  );

/**
 * The same average and count are stored under three namespaces. Without reviews there are no
 * rating metafields at all, rather than a rating of zero.
 */
function ratingOf(handle: string): Values {
  const reviews = reviewsOf(handle);
  if (!reviews.length) return {};
  const average = averageOf(reviews).toFixed(1);
  return {
    'reviews.rating': { scale_min: '1.0', scale_max: '5.0', value: average },
    'reviews.rating_count': reviews.length,
    'loox.avg_rating': average,
    'loox.num_reviews': reviews.length,
    'stamped.reviews_average': average,
    'stamped.reviews_count': reviews.length,
  };
}

/**
 * The fields named here are taken out of the draft, so that they end up on the variants and not on
 * the product.
 */
export function productFrom({
  number,
  sku,
  price,
  compareAtPrice,
  stock,
  requiresShipping,
  ...draft
}: Draft): Product {
  const handle = handleOf(draft.title);
  // Made first with no variants, because each variant needs a link to it. The two refer to each
  // other, so JSON.stringify on either would throw.
  const product: Product = {
    ...draft,
    __typename: 'Product',
    id: productId(number),
    handle,
    options: draft.options.map((option) => ({
      id: gid('ProductOption', numberOf(`${handle} ${option.name}`)),
      ...option,
    })),
    variants: [],
    metafields: metafields({ ...ratingOf(handle), ...draft.metafields }),
    sold: numberOf(`sold ${handle}`) % 400,
  };
  // Two sizes and three colours give six choices. No options give one empty choice and so one
  // variant, while an option without values gives none.
  const all = choices(draft.options);
  product.variants = all.map((selectedOptions, index) => {
    const values = selectedOptions.map(({ value }) => value);
    return {
      __typename: 'ProductVariant',
      id: gid('ProductVariant', `46860445${padded(number)}${padded(index + 1)}`),
      product,
      title: values.join(' / '),
      sku: all.length > 1 ? `${sku}-${padded(index + 1)}` : sku,
      price: price(selectedOptions),
      compareAtPrice,
      selectedOptions,
      // Pictures of one colour have its name as their text.
      image:
        draft.images.find(({ altText }) => altText !== null && values.includes(altText)) ?? draft.images[0],
      stock: stock(selectedOptions),
      requiresShipping,
    };
  });
  return product;
}
