import { addFilter } from '@plovista/core/hooks/bus';
import type { PluginRecord } from '@plovista/core/types';
import { CancelOrder } from './CancelOrder';
import { Reorder } from './Reorder';

declare module '@plovista/core/plugins/extensionSettings' {
  interface ExtensionSettings {
    'dovur-eziv': {
      shopifyStore?: string;
    };
  }
}

const id = 'dovur-eziv';

/** Offers on the page of an order to order the same again, and to cancel it. */
export const orderEase: PluginRecord<typeof id> = {
  id,
  name: 'Order Ease',
  activate: () =>
    addFilter('plovista-order-detail-footer', id, (footers) => [...footers, Reorder, CancelOrder]),
};
