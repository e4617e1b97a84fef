import type { Paise } from '../money';

export interface Picture {
  __typename: 'Image';
  id: string;
  /** The file's name, which says what the picture shows. */
  file: string;
  width: number;
  height: number;
  altText: string | null;
}

/** Namespace and key, joined by a dot, to the value as text. */
export type Metafields = Readonly<Record<string, string>>;

export interface Product {
  __typename: 'Product';
  id: string;
  handle: string;
  title: string;
  productType: string;
  vendor: string;
  tags: readonly string[];
  descriptionHtml: string;
  createdAt: string;
  options: readonly { id: string; name: string; values: readonly string[] }[];
  variants: readonly Variant[];
  images: readonly Picture[];
  /** The file of a film that shows it in use. */
  film?: string;
  metafields: Metafields;
  /** How many were sold so far. */
  sold: number;
}

export interface Variant {
  __typename: 'ProductVariant';
  id: string;
  product: Product;
  title: string;
  sku: string;
  price: Paise;
  compareAtPrice: Paise | undefined;
  selectedOptions: readonly { name: string; value: string }[];
  image: Picture | undefined;
  /** What is left; every order takes from it. */
  stock: number;
  requiresShipping: boolean;
}

export interface Collection {
  __typename: 'Collection';
  id: string;
  handle: string;
  title: string;
  description: string;
  image: Picture;
  /** In the order in which the shop shows them. */
  products: readonly Product[];
  metafields: Metafields;
}

export interface Metaobject {
  __typename: 'Metaobject';
  id: string;
  type: string;
  handle: string;
  /** Field key to the value as text. */
  values: Metafields;
}

/** A picture that a metafield or a product's media names. */
export interface MediaImage {
  __typename: 'MediaImage';
  id: string;
  image: Picture;
}

export interface Video {
  __typename: 'Video';
  id: string;
  file: string;
  previewImage: Picture | undefined;
}

export interface Article {
  __typename: 'Article';
  id: string;
  blog: Blog;
  handle: string;
  title: string;
  author: string;
  image: Picture;
  publishedAt: string;
  tags: readonly string[];
  paragraphs: readonly string[];
  metafields: Metafields;
}

export interface Blog {
  __typename: 'Blog';
  id: string;
  handle: string;
  title: string;
  articles: readonly Article[];
  metafields: Metafields;
}

export interface WebPage {
  __typename: 'Page';
  id: string;
  handle: string;
  title: string;
  body: string;
  metafields: Metafields;
}

export const isForSale = ({ variants }: Product) => variants.some(({ stock }) => stock > 0);

export const prices = ({ variants }: Product) => variants.map(({ price }) => price);
