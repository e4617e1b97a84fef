import type { MediaPicture, ProductRecord } from '@plovista/shopify/data/catalogue/productRecord';
import { type Metafield, parseList, readMetafield } from '../metafields';

/** A garment in one colour. Its other colours are products of their own. */
export interface ColourProduct extends ProductRecord {
  custom_colour?: Metafield;
  /** All colours of the garment, this one too. */
  custom_product_variants?: Metafield;
}

/** What a colour is called; empty when the catalogue does not say. */
export function colourName({ custom_colour }: ColourProduct): string {
  const [name] = readMetafield(custom_colour, parseList, []);
  return typeof name === 'string' ? name : '';
}

/** The picture that shows the cloth: the last one, which may be a film and then shows nothing. */
export function swatchOf({ media }: ColourProduct): string | undefined {
  const picture: (MediaPicture & { url?: string }) | null | undefined = media?.edges.at(-1)?.node.image;
  return picture?.url;
}

export const isSoldOut = ({ variants }: ColourProduct): boolean =>
  variants?.edges.every(({ node }) => node.availableForSale === false) ?? false;
