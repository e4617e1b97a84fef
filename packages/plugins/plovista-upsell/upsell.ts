import { toInteger } from '@plovista/core/appSettings/readers';
import { addBlocksToPage } from '@plovista/core/pages/insertBlocks';
import type { BlockRecord, PluginRecord } from '@plovista/core/types';
import { UpsellProductContainer } from './UpsellProductContainer';
import { UpsellProductGrid } from './UpsellProductGrid';
import { UpsellProductItem } from './UpsellProductItem';
import { UpsellScroller } from './UpsellScroller';

interface UpsellSettings {
  display_plovista_upsell_cart?: unknown;
  override_plovista_upsell_position_cart?: unknown;
  /** The index of the block that the products follow. */
  plovista_upsell_position_cart?: unknown;
  /** "0" lists the products below each other; otherwise they stand in a strip. */
  upsell_ui?: unknown;
  num_of_product_cart?: unknown;
  hide_title?: unknown;
}

declare module '@plovista/core/plugins/extensionSettings' {
  interface ExtensionSettings {
    'plovista-upsell': UpsellSettings;
  }
}

function widget({ upsell_ui, num_of_product_cart: limit, hide_title }: UpsellSettings): BlockRecord {
  const __display = '{{blockData.lines.nodes.length > 0}}';
  return upsell_ui === '0'
    ? {
        name: 'plovista/upsell-product-container',
        clientId: 'upsell-cart',
        attributes: { limit, __display },
      }
    : {
        name: 'plovista/upsell-product-container-general-ui',
        clientId: 'upsell-cart',
        attributes: {
          limit,
          title: hide_title ? '' : 'Frequently bought together',
          cartActionParams: { fromCart: true },
          __display,
        },
      };
}

export function addWidgetinCartPage(settings: UpsellSettings): void {
  if (!settings.display_plovista_upsell_cart) return;
  const place = settings.override_plovista_upsell_position_cart
    ? { at: toInteger(settings.plovista_upsell_position_cart) + 1 || 0 }
    : { before: 'cart-summary-table', at: -1 };
  addBlocksToPage('cartPageCheckout', [widget(settings)], place);
}

/** Offers in the bag what is often bought with its first product. */
export const upsell: PluginRecord<'plovista-upsell'> = {
  id: 'plovista-upsell',
  name: 'Plovista-upsell',
  activate: (entry) => addWidgetinCartPage(entry?.settings ?? {}),
  blocks: {
    'plovista/upsell-product-item': () => UpsellProductItem,
    'plovista/upsell-product-container': () => UpsellProductContainer,
    'plovista/upsell-product-container-general-ui': () => UpsellScroller,
    'plovista/upsell-product-grid': () => UpsellProductGrid,
  },
};
