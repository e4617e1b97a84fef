import type { BlockTable } from '@plovista/core/types';
import { OrderDetailPriceTable } from './OrderDetailPriceTable';

/** A customer’s orders, garment by garment. */
export const orderBlocks: BlockTable = {
  'halvorn/order-detail-price-table': () => OrderDetailPriceTable,
};
