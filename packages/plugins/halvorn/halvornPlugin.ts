import { addFilter } from '@plovista/core/hooks/bus';
import type { BlockTable, PluginRecord } from '@plovista/core/types';
import { shop } from '@plovista/platform/shop';
import { OrderCustomizationWidget } from './OrderCustomizationWidget';
import { addWidgetinCartPage, addWidgetinOrderListPage } from './pageWidgets';

declare module '@plovista/core/plugins/extensionSettings' {
  interface ExtensionSettings {
    [id: `halvorn-${string}`]: {
      /** The look of the page on which garments are made to measure. */
      pdp_webview_theme_id?: string;
      /** In how many days a maker’s garments leave. */
      hvn_esimated_shipping_days?: string;
      vantrel_esimated_shipping_days?: string;
      lumivo_esimated_shipping_days?: string;
      ardence_esimated_shipping_days?: string;
      /** Where the retailer tells how far orders are. */
      order_product_status_domain_url?: string;
      order_product_status_token?: string;
    };
  }
}

const isIndianMobile = (number: string): boolean => /^\+91[6-9]/.test(number);

/** Codes for a login go to Indian mobile numbers alone. */
const addOTPPhoneCustomValidation = () =>
  addFilter('otp-phone-validator', 'otp-phone-validator-sub', () => isIndianMobile);

function activate(): void {
  addWidgetinCartPage();
  addOTPPhoneCustomValidation();
  addWidgetinOrderListPage();
}

const name = `Halvorn-${shop.projectId}`;

const blocks: BlockTable = { 'plovista/order-customization-widget': () => OrderCustomizationWidget };

/** The retailer's own plug-in. The theme reads its settings, too. */
export const HalvornPlugin: PluginRecord = { id: `halvorn-${shop.projectId}`, name, activate, blocks };

/** The same, where changes are tried before shoppers get them. */
export const PluginStaging: PluginRecord = {
  id: `halvorn-staging-${shop.staging.projectId}`,
  name,
  activate,
  blocks,
};
