import { leaves, metafield } from '@plovista/shopify/data/fields/common';
import { type FieldTree, selectionText } from '@plovista/shopify/data/fields/fieldTree';
import type { Fragment } from '@plovista/shopify/data/fields/fragments';
import { ownMetafields } from './metafields';

const bannerImage = (): FieldTree => ({
  ...metafield('custom', 'banner_list_image'),
  reference: { __on: { __typeName: 'MediaImage', image: leaves('url') } },
});

/** The field of a metaobject, read under a name of its own. */
const field = (key: string, selection: FieldTree): FieldTree => ({
  __aliasFor: 'field',
  __args: { key },
  ...selection,
});

const listedCollection = (): FieldTree => ({
  __typeName: 'Collection',
  ...leaves('id', 'title', 'description'),
  image: leaves('url'),
  banner_list_image: bannerImage(),
  ...ownMetafields('banner_list_description'),
});

/** A heading above a collection, with the collections that it leads to. */
const header = (): FieldTree => ({
  __typeName: 'Metaobject',
  title: field('collection_header', { value: true }),
  collection: field('collection', {
    value: true,
    reference: { __on: { __typeName: 'Collection', ...leaves('id', 'title', 'handle') } },
  }),
  collection_list: field('collection_list', {
    references: { __args: { first: 20 }, nodes: { __on: listedCollection() } },
  }),
});

/** What the theme shows of a collection besides what every shop has. */
export const collectionFields = (): FieldTree => ({
  onlineStoreUrl: true,
  ...ownMetafields(
    'plovista_collection_template',
    'store_section_position',
    'collection_category_items',
    'collections_base_category',
    'collection_video',
    'iamge_with_text',
  ),
  items: {
    ...metafield('custom', 'top_header'),
    id: true,
    references: { __args: { first: 10 }, nodes: { __on: header() } },
  },
});

const onCollection = (name: string, fields: FieldTree): Fragment => ({
  name,
  fragment: `fragment ${name} on Collection { ${selectionText(fields)} }`,
});

/** What is read of each where several collections come at once. */
export const bannerFragments = (): Fragment[] => [
  onCollection('collectionBannerFragment', { banner_list_image: bannerImage() }),
  onCollection('collectionDescriptionFragment', ownMetafields('banner_list_description')),
];
