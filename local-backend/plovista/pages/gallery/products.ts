/*
 * Shows a grid of made-up products that reach the card in the shape of Shopify's product edges,
 * without a query. Short samples are expanded into full nodes with variants, price ranges and
 * images, and the resulting list travels inside a 'variables' data source, one card for each
 * entry. The samples are chosen for their extremes: a very long title, a missing picture, a
 * sold-out item, several sizes.
 */
import type { DataSourceRecord } from '@plovista/core/types';
import type { PictureName, Wishes } from '../../../pictures';
import { block, screen } from '../../build';
import type { Desk, Page } from '../../page';

/**
 * The optional fields bring out the special cases; leaving one out selects the default described
 * beside it.
 */
interface Sample {
  title: string;
  /**
   * The arguments for the desk's `picture`, as a tuple so that they can be spread. Without it the
   * product has an empty image list.
   */
  picture?: [PictureName, Wishes?];
  price: string;
  /**
   * The price before the sale. Without it a variant's `compareAtPrice` is null, while the
   * product's range still exists and reads 0.00.
   */
  fullPrice?: string;
  /**
   * Each size becomes one variant; without the field there is a single 'M'.
   */
  sizes?: string[];
  /**
   * Holds for the product and for all of its variants together.
   */
  isSoldOut?: boolean;
  rating?: string;
}

/**
 * The order counts: a product's id comes from its position, so inserting a sample shifts the ids
 * of those after it.
 */
const samples: Sample[] = [
  { title: 'Polo', picture: ['polo'], price: '1990.00', rating: '4.6' },
  {
    title: 'Three-Piece Evening Suit in Midnight Mohair with Grosgrain Lapels, Made for One Man Only',
    picture: ['jacket'],
    price: '1249990.00',
    fullPrice: '1499990.00',
    rating: '3.4',
  },
  {
    title: 'Linen Shirt',
    picture: ['shirt', { weave: 'linen', tone: 'sage' }],
    price: '3490.00',
    isSoldOut: true,
  },
  {
    title: 'Trousers',
    picture: ['trousers'],
    price: '2290.00',
    fullPrice: '2990.00',
    sizes: ['30', '32', '34'],
  },
  { title: 'A product without a picture', price: '990.00', rating: '2.1' },
  { title: 'Overshirt', picture: ['shirt', { tone: 'terracotta' }], price: '4490.00' },
];

/**
 * The default steps in for undefined, which is how a missing full price turns into 0.00.
 */
const money = (amount = '0.00') => ({ amount, currencyCode: 'INR' });
/**
 * Both ends are equal, since a sample has one price for all its sizes.
 */
const range = (amount?: string) => ({ minVariantPrice: money(amount), maxVariantPrice: money(amount) });

/**
 * The sample's `picture` is renamed to `drawn` because the desk's function of the same name is
 * needed in the same scope.
 */
function product({ picture: drawn, ...sample }: Sample, index: number, { picture }: Desk) {
  const id = `gid://shopify/Product/${index + 1}`;
  // Stays undefined for a sample without a picture, and the uses below each allow for that.
  const image = drawn && picture(...drawn);
  const variant = (size: string) => ({
    node: {
      id: `${id}-${size}`,
      availableForSale: !sample.isSoldOut,
      price: money(sample.price),
      compareAtPrice: sample.fullPrice ? money(sample.fullPrice) : null,
      selectedOptions: [{ name: 'Size', value: size }],
      image: image && { url: image.url },
    },
  });
  const sizes = sample.sizes ?? ['M'];
  return {
    node: {
      id,
      title: sample.title,
      vendor: 'Halvorn',
      availableForSale: !sample.isSoldOut,
      reviews_average_rating: sample.rating,
      images: { edges: image ? [{ node: { url: image.url, width: 4, height: 5 } }] : [] },
      options: [{ name: 'Size', values: sizes }],
      variants: { edges: sizes.map(variant) },
      priceRange: range(sample.price),
      compareAtPriceRange: range(sample.fullPrice),
    },
  };
}

/** One block for each of the products. */
const sampleProducts = (desk: Desk): DataSourceRecord => ({
  source: 'variables',
  repeatable: 'Yes',
  attributes: {
    params: samples.map((sample, index) => product(sample, index, desk)),
    // Evaluated, the list would be a record.
    ___excludeParsing: ['params'],
  },
});

/** Cards in a grid: short and long names, small and large prices, on sale and sold out. */
export const products: Page = (desk) => ({
  title: 'Products',
  attributes: { ...screen, backgroundColor: '#FFFFFF' },
  blocks: [
    block('product-grid-item', {
      numColumns: 2,
      gridViewListing: true,
      wishList: true,
      attribute: [{ label: 'Made to measure' }],
      // Only the second card shows these.
      new_product: { value: 'New this week' },
      bestSeller: { value: 'Bestseller' },
      specialPrice: '₹ 1790',
      __plovistaFlatListProps: { contentContainerStyle: { padding: 6 } },
      dataSource: sampleProducts(desk),
    }),
  ],
});
