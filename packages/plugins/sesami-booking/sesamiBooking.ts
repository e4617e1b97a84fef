/*
 * Declares the plugin that puts the booking widget on the productDetail page when it is activated.
 * The block's name in widget is also the key in blocks, which leads to the component, so the two
 * must stay equal.
 */
import { addBlocksToPage } from '@plovista/core/pages/insertBlocks';
import type { BlockRecord, PluginRecord } from '@plovista/core/types';
import { SesamiBookingWidget } from './SesamiBookingWidget';

declare module '@plovista/core/plugins/extensionSettings' {
  interface ExtensionSettings {
    'sesami-booking': {
      shopId?: string;
    };
  }
}

/**
 * The variant comes from the page state, not from the product, hence the dependency on it.
 */
const widget: BlockRecord = {
  name: 'plovista/sesami-booking-widget',
  clientId: 'sesami-booking-widget',
  attributes: {
    productId: '{{blockItem.node.id}}',
    tags: '{{blockItem.node.tags}}',
    variantId: '{{pageState.variant.node.id}}',
  },
  dependencies: { pageState: ['variant'] },
};

/** Sells services at a time that the shopper chooses. */
export const sesamiBooking: PluginRecord<'sesami-booking'> = {
  id: 'sesami-booking',
  name: 'sesami-booking',
  activate: () => addBlocksToPage('productDetail', [widget], { at: 2 }, { namespace: 'seasmi-plugin-sub' }),
  blocks: { 'plovista/sesami-booking-widget': () => SesamiBookingWidget },
};
