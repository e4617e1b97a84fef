/*
 * Adds a metafield to the products that are fetched and a block to the productDetail page that
 * reads it. The field holds the ids of a garment's other colours, and ImageVariation draws them.
 * The link between the two is the name my_fields_product_colors, which the field is requested
 * under and the block's template looks up.
 */
import { addBlocksToPage } from '@plovista/core/pages/insertBlocks';
import type { PluginRecord } from '@plovista/core/types';
import { metafield } from '@plovista/shopify/data/fields/common';
import { addFieldsToProduct } from '@plovista/shopify/data/fields/extraFields';
import { ImageVariation } from './ImageVariation';

interface VariationSettings {
  metafield_color_namespace?: string;
  metafield_color_key?: string;
  /**
   * Not used on activation; ImageVariation reads it when it renders.
   */
  hide_out_of_stock?: boolean;
}

declare module '@plovista/core/plugins/extensionSettings' {
  interface ExtensionSettings {
    'shopify-custom-variations': VariationSettings;
  }
}

/** Has each product bring the list of the same garment's other colours. */
export function addColorVariation({ settings }: { settings: VariationSettings }): void {
  const { metafield_color_namespace: namespace, metafield_color_key: key } = settings;
  // An empty setting falls back as a missing one does. The shop's namespace and key change where
  // the value is read from, never the name it is given, so the block's template holds for every
  // shop.
  const field = metafield(namespace || 'my_fields', key || 'product_colors');
  addFieldsToProduct({ fields: { my_fields_product_colors: field } });
}

const colours = {
  name: 'shopify-custom-variations/image-variation',
  clientId: 'custom-color-variation',
  attributes: { title: 'Color', productIds: '{{blockItem.node.my_fields_product_colors.value}}' },
};

/** Shows the other colours of a garment on its page, where each colour is a product of its own. */
export const customVariations: PluginRecord<'shopify-custom-variations'> = {
  id: 'shopify-custom-variations',
  name: 'Shopify-custom-variations',
  activate(entry) {
    addBlocksToPage('productDetail', [colours], { after: 'slot-before-variation', at: 0 });
    // With no settings at all, the field becomes my_fields and product_colors.
    addColorVariation({ settings: entry?.settings ?? {} });
  },
  blocks: { 'shopify-custom-variations/image-variation': () => ImageVariation },
};
