import { addFilter } from '@plovista/core/hooks/bus';
import { splitOrder } from './status/splitOrder';

/** Orders by garment. */
export function activateOrders(): void {
  addFilter('shopify-order-item-response', 'theme-halvorn', splitOrder);
}
