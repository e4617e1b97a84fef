import { actions } from '@plovista/core/registries/actions';
import type { PluginRecord } from '@plovista/core/types';
import { sendProductAlerts } from './sendProductAlerts';

declare module '@plovista/core/hooks/points' {
  interface Actions {
    /** Without an address, the customer's own counts. */
    SEND_PRODUCT_ALERTS: { params?: { email?: string } };
  }
  interface ActionResults {
    SEND_PRODUCT_ALERTS: { status: 'success' | 'fail' };
  }
}

/** Lets pages offer to tell the shopper when a product is back. */
export const productAlerts: PluginRecord = {
  id: 'ordersify-product-alerts',
  name: 'Back in Stock \u2011 Out of Stock',
  activate: () => actions.registerAction('SEND_PRODUCT_ALERTS', sendProductAlerts),
};
