import { addFilter } from '@plovista/core/hooks/bus';
import type { PluginRecord } from '@plovista/core/types';
import { CancelOrder } from './CancelOrder';
import { Reorder } from './Reorder';

const id = 'dovur-eziv';

/** Offers on the page of an order to order the same again, and to cancel it. */
export const orderEase: PluginRecord = {
  id,
  name: 'Order Ease',
  activate: () =>
    addFilter('plovista-order-detail-footer', id, (footers) => [...footers, Reorder, CancelOrder]),
};
