import { applyFilters } from '@plovista/core/hooks/bus';
import { getImageSize } from '@plovista/core/services/images';
import { Dimensions } from 'react-native';
import { leaves, metafield, moneyFields, originalUrl, pageInfo, resizedUrl } from './common';
import { type FieldTree, selectionText } from './fieldTree';

const { width, height } = Dimensions.get('window');

/** Tall phones show a product's media in less width than other screens. */
const mediaSize = height / width > 1.6 ? 500 : 800;

function listImageTransform() {
  const size = getImageSize({ type: 'collection-page-product' });
  const transform = { maxHeight: size?.height || undefined, maxWidth: size?.width || undefined };
  return transform.maxHeight || transform.maxWidth ? transform : { maxHeight: 511 };
}

const media = (): FieldTree => ({
  __args: { first: 250 },
  edges: {
    node: {
      mediaContentType: true,
      __on: [
        {
          __typeName: 'Video',
          ...leaves('id', 'mediaContentType'),
          sources: leaves('url', 'height', 'format', 'width'),
          previewImage: { originalSrc: originalUrl() },
        },
        {
          __typeName: 'MediaImage',
          ...leaves('id', 'mediaContentType'),
          image: {
            ...leaves('height', 'id'),
            originalSrc: originalUrl(),
            width: true,
            url: resizedUrl({ maxHeight: mediaSize, maxWidth: mediaSize }),
          },
        },
      ],
    },
  },
});

const variants = (): FieldTree => ({
  __args: { first: 250 },
  pageInfo: pageInfo(),
  edges: {
    node: {
      ...leaves('availableForSale', 'quantityAvailable', 'sku', 'id', 'title'),
      selectedOptions: leaves('name', 'value'),
      image: { src: originalUrl(), url: resizedUrl(listImageTransform()) },
      ...moneyFields('price', 'compareAtPrice'),
    },
  },
});

const images = (): FieldTree => ({
  __args: { first: 250 },
  pageInfo: pageInfo(),
  edges: {
    node: {
      altText: true,
      src: originalUrl(),
      ...leaves('height', 'width'),
      url: resizedUrl(listImageTransform()),
    },
  },
});

/** What is read of a product wherever one is read, before plug-ins add their own. */
export const productFieldTree = (): FieldTree => ({
  ...leaves('id', 'title', 'tags', 'handle', 'totalInventory', 'description', 'descriptionHtml'),
  ...leaves('onlineStoreUrl', 'productType', 'vendor', 'availableForSale'),
  media: media(),
  priceRange: moneyFields('maxVariantPrice', 'minVariantPrice'),
  compareAtPriceRange: moneyFields('maxVariantPrice', 'minVariantPrice'),
  options: leaves('id', 'name', 'values'),
  plovista_hide_product_status: metafield('plovista', 'hide_product_status'),
  variants: variants(),
  images: images(),
});

declare module '@plovista/core/hooks/points' {
  interface Filters {
    'shopify-gql-product-extra-fields': (fields: FieldTree) => FieldTree;
    'shopify-gql-product-description-extra-fields': (fields: FieldTree) => FieldTree;
  }
}

/** The selection of a product, with what plug-ins and themes have added by now. */
export const productFields = (): FieldTree =>
  applyFilters('shopify-gql-product-extra-fields', productFieldTree());

export const productDescriptionFields = (): FieldTree =>
  applyFilters('shopify-gql-product-description-extra-fields', leaves('description', 'descriptionHtml'));

export const getSingleProductFields = (): string => selectionText(productFields());

/** A product's selection as a fragment, for documents that spread it in several places. */
export const productFragment = (name: string): string =>
  `fragment ${name} on Product { ${getSingleProductFields()} }`;

export const getSingProductFragment = (): string => productFragment('productAllFieldsFragment');

/** The selections as methods of the data source, where themes and blocks ask for them by name. */
export const fieldMethods = {
  getSingleProductFields: async () => getSingleProductFields(),
  getSingProductFields: async () => getSingleProductFields(),
  getSingProductFragment: async () => getSingProductFragment(),
};
