import type { BlockTable } from '@plovista/core/types';
import { ConfirmFitWidget } from './fit/ConfirmFitWidget';
import { HvnAddressCard } from './HvnAddressCard';
import { HvnOrderCard } from './HvnOrderCard';
import { HvnOrderDetailHeader } from './HvnOrderDetailHeader';
import { HvnOrderItemCard } from './item/HvnOrderItemCard';
import { OrderDetailPriceTable } from './OrderDetailPriceTable';

/** A customer’s orders, garment by garment. */
export const orderBlocks: BlockTable = {
  'halvorn/order-detail-price-table': () => OrderDetailPriceTable,
  'plovista/address-card': () => HvnAddressCard,
  'plovista/confirm-fit-widget': () => ConfirmFitWidget,
  'plovista/order-card': () => HvnOrderCard,
  'plovista/order-detail-header': () => HvnOrderDetailHeader,
  'plovista/order-item-card': () => HvnOrderItemCard,
};
