import { leaves } from '@plovista/shopify/data/fields/common';
import type { FieldTree } from '@plovista/shopify/data/fields/fieldTree';
import { metafieldsOf, ownMetafields } from './metafields';

const collections = (): FieldTree => ({
  __args: { first: 100 },
  edges: {
    node: {
      ...leaves('id', 'title', 'handle'),
      ...ownMetafields('_sum_of_its_parts', '_sum_of_its_parts_heading', '_sum_of_its_parts_sub_heading'),
    },
  },
});

/** What the theme shows of a product besides what every shop has. */
export const productFields = (): FieldTree => ({
  collections: collections(),
  ...metafieldsOf('seo', 'hidden'),
  ...metafieldsOf(
    'custom',
    'pair_with',
    'looking_for_more',
    'just_in',
    'image_material_description_position',
    'image_description_postion',
    'mill_position',
    'colour',
    'product_tat',
    'weight',
    'weight_class',
    'bespoke',
    'how_it_works_steps',
    'featured_customisations',
    'size_fit_description',
    'fit',
    'accordions',
    'weave_metaobject',
    'weave',
    'weave_description',
    'weave_image_url',
    'delivery_timeline',
    'product_variants',
  ),
  ...metafieldsOf(
    'global',
    'meta_PrimaryFabricCode',
    'meta_custom_attributes',
    'meta_composition',
    'meta_weave',
    'meta_Weight_Class',
    'meta_Stretch',
    'meta_Wash',
    'meta_Mill_Name',
    'meta_Mill_Description',
  ),
  ...metafieldsOf('product_details', 'product_note'),
});

/** What the lines of the older checkout tell of their products. */
export const cartLineFields = (): FieldTree => ({
  variant: {
    selectedOptions: leaves('name', 'value'),
    product: {
      variants: {
        __args: { first: 100 },
        edges: {
          node: { ...leaves('id', 'availableForSale', 'title'), selectedOptions: leaves('name', 'value') },
        },
      },
      images: { __args: { first: 10 }, edges: { node: leaves('url', 'src') } },
      ...leaves('productType', 'tags'),
      ...metafieldsOf('custom', 'product_tat'),
      ...metafieldsOf('global', 'meta_custom_attributes', 'meta_PrimaryFabricCode'),
    },
  },
});
