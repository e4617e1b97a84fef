/*
 * Holds the settings of two search extensions, with addresses, token and product ids read from
 * shop.json. Settings that pass through unread come back typed as a bare object, so they are
 * spread into the value but stay out of the satisfies check.
 */
import type { ExtensionSettings } from '@plovista/core/plugins/extensionSettings';
import shop from '../../shop.json';
import { unread } from './unread';

/**
 * Field name to label. The filters are listed in the order written here, since Object.entries
 * keeps it for names like these.
 */
const facets = {
  product_type: 'Product Type',
  color: 'Color',
  vendor: 'Vendor',
  st_composition: 'Composition',
  st_occassion: 'Occassion',
  st_pattern: 'Pattern',
  st_weave: 'Weave',
  st_shine: 'Shine',
  st_stretch: 'Stretch',
  st_sleeves: 'Sleeves',
  st_softness: 'Softness',
  st_wash: 'Wash',
  st_weight: 'Weight',
  st_silhouette: 'Silhouette',
  st_selvedge: 'Selvedge',
  st_country_of_origin: 'Country of origin',
  st_collar: 'Collar',
};

/**
 * A leading minus turns a sort round: '-discounted_price' puts the highest price first. The
 * filter's price must be above 0, so a product priced at 0 is left out.
 */
export const searchtap = {
  ...unread({ package: { name: '@plovista/extension-searchtap', version: '0.1.12' } }),
  url: `${shop.search.url}/v2`,
  auth_token: shop.search.token,
  collection: shop.search.collection,
  metafields: [],
  sort_param: ['-isActive', '-_rank'],
  sort_values: [
    { label: 'Price, low to high', value: 'discounted_price' },
    { label: 'Price, high to low', value: '-discounted_price' },
    { label: 'Date, new to old', value: '-created_at' },
    { label: 'Date, old to new', value: 'created_at' },
  ],
  text_facets: Object.entries(facets).map(([key, label]) => ({ key, label })),
  filter_param: 'isSearchable = 1 AND isActive = 1 AND discounted_price > 0',
  is_data_from_shopify: false,
} satisfies ExtensionSettings['searchtap'];

export const boostcommerce = {
  ...unread({ package: { name: '@plovista/extension-boostcommerce', version: 'latest' } }),
  shop: shop.storeDomain,
  enable_pdp_product_by_id: false,
  hide_products_from_response: [{ product: shop.catalogue.hiddenProduct }],
  ...unread({
    oos_products_in_suggestions: false,
    enable_out_of_stock_products: false,
    enable_out_of_stock_variants: false,
  }),
} satisfies ExtensionSettings['boostcommerce'];
