import { addFilter } from '@plovista/core/hooks/bus';
import { parse } from '@plovista/core/template/parse';
import type { PluginRecord } from '@plovista/core/types';

declare module '@plovista/core/plugins/extensionSettings' {
  interface ExtensionSettings {
    'shopify-order-customize': {
      /** A template of an order’s page. */
      track_url?: string;
    };
  }
}

/** Has orders followed at an address of the shop's own, which a template makes of the order. */
export const orderCustomize: PluginRecord<'shopify-order-customize'> = {
  id: 'shopify-order-customize',
  name: 'Shopify-order-customize',
  activate(entry) {
    const template = { url: entry?.settings?.track_url };
    addFilter('shopify-order-track-url', 'shopify-order-track-url-order-customize', (current, { order }) => {
      const { url } = parse({ template, data: { order } });
      return typeof url === 'string' && url ? url : current;
    });
  },
};
