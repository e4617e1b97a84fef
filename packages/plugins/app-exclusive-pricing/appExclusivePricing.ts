import { addFilter } from '@plovista/core/hooks/bus';
import type { PluginRecord } from '@plovista/core/types';
import type { AppPriceConfig } from '@plovista/shopify/hooks/products/useAppPrice';

declare module '@plovista/core/plugins/extensionSettings' {
  interface ExtensionSettings {
    'app-exclusive-pricing': Partial<AppPriceConfig>;
  }
}

/** Says whether products have a price of their own in the app, and what it is called. */
export const appExclusivePricing: PluginRecord<'app-exclusive-pricing'> = {
  id: 'app-exclusive-pricing',
  name: 'App-exclusive-pricing',
  activate(entry) {
    const settings = entry?.settings ?? {};
    const { enabled = false, plpText = '', pdpText = '', priceType = '' } = settings;
    addFilter('app-exclusive-pricing-config', 'app-settings', () => ({
      enabled,
      plpText,
      pdpText,
      priceType,
    }));
  },
};
