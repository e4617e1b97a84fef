/*
 * Turns a table of names grouped by namespace into the flat list of key and namespace pairs that
 * the setting takes.
 */
import type { ExtensionSettings } from '@plovista/core/plugins/extensionSettings';

/** The product details that the shop keeps, by namespace. */
const keys = {
  global: [
    'meta_custom_attributes',
    'meta_composition',
    'meta_fabric',
    'meta_weave',
    'meta_Mill_Name',
    'meta_Stretch',
    'meta_Shine',
    'meta_construction_type',
    'meta_Country_of_Origin',
    'meta_Wash',
    'meta_Fit',
    'meta_Weight',
    'meta_Mill_Description',
    'meta_Weight_Class',
  ],
  product_details: ['wash_care'],
  custom_fields: ['metaseocolor'],
  custom: ['product_variants'],
};

/**
 * The 14 global names and the three others give 17 entries, such as key 'wash_care' with namespace
 * 'product_details'.
 */
export const metafields = {
  PRODUCT: Object.entries(keys).flatMap(([namespace, names]) => names.map((key) => ({ key, namespace }))),
} satisfies ExtensionSettings['meta-fields-v2'];
