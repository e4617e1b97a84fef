/*
 * Describes a bundle as the shop's meta objects hold it, registers the query that reads it, and
 * offers helpers that turn the nested, partly nullable record into plain values. The aliases in
 * the query have to match the fields of ProductBundle, since the helpers read the answer by those
 * names.
 */
import type { ProductRecord } from '@plovista/shopify/data/catalogue/productRecord';
import { SimpleProductFragmentFragmentDoc } from '@plovista/shopify/data/client/documents/fragments';
import { registerMetaObjectQuery } from '@plovista/shopify/data/fields/metaObjects';
import compact from 'lodash/compact';

interface BundlePicture {
  id: string;
  image?: { url?: string; width?: number; height?: number } | null;
}

/**
 * Null may stand at each level, down to single nodes; productsOf and picturesOf drop such gaps.
 */
interface References<T> {
  references?: { nodes?: (T | null)[] } | null;
}

/** Products that the merchant sells together, as the shop keeps them. */
export interface ProductBundle {
  id: string;
  title?: { value?: string } | null;
  bundled_products?: References<ProductRecord> | null;
  media?: References<BundlePicture> | null;
}

/** The shop's type of such records. */
export const bundleType = 'product_bundle';

/**
 * The key doubles as the alias: "media" gives media: field(key: "media") with its first 20
 * references. Anything beyond 20 is not read.
 */
const references = (key: string, item: string) =>
  `${key}: field(key: "${key}") { type references(first: 20) { nodes { ${item} } } }`;

/** Says what is read of a bundle. */
export const registerBundleQuery = (): void =>
  registerMetaObjectQuery(
    bundleType,
    `id title: field(key: "title") { value }
     ${references('bundled_products', '__typename ...SimpleProductFragment')}
     ${references('media', '...media')}`,
    [
      { name: 'SimpleProductFragment', fragment: SimpleProductFragmentFragmentDoc },
      {
        name: 'media',
        fragment: `fragment image on Image { url(transform:{ maxWidth:600}) width height }
fragment media on MediaImage { id image { ...image } }`,
      },
    ],
  );

export const titleOf = (bundle: ProductBundle): string => bundle.title?.value ?? '';

/**
 * Keeps the shop's order. The form and its rows both index into this list, so both have to get it
 * from here.
 */
export const productsOf = (bundle: ProductBundle): ProductRecord[] =>
  compact(bundle.bundled_products?.references?.nodes);

/** The addresses of its pictures. */
export const picturesOf = (bundle: ProductBundle): string[] =>
  compact(bundle.media?.references?.nodes?.map((picture) => picture?.image?.url));
