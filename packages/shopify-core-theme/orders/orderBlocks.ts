import type { BlockTable } from '@plovista/core/types';
import { FulfillmentStatus } from './FulfillmentStatus';
import { OrderCard } from './OrderCard';
import { OrderDetailHeader } from './OrderDetailHeader';
import { OrderPriceSummary } from './OrderPriceSummary';
import { Parcel } from './Parcel';
import { ShippingAddress } from './ShippingAddress';
import { ShopifyOrderLineItems } from './ShopifyOrderLineItems';
import { ShopifyOrderPriceTable } from './ShopifyOrderPriceTable';
import { SingleOrderLineItem } from './SingleOrderLineItem';
import { HomeButton } from './success/HomeButton';
import { OrderSuccessBanner } from './success/OrderSuccessBanner';
import { OrderSuccessDetails } from './success/OrderSuccessDetails';
import { OrderSuccessHeader } from './success/OrderSuccessHeader';
import { OrderSuccessSummary } from './success/OrderSuccessSummary';

/** What shows a customer's orders, and thanks for them. */
export const orderBlocks: BlockTable = {
  'plovista/home-button': () => HomeButton,
  'plovista/order-success-banner': () => OrderSuccessBanner,
  'plovista/order-success-details': () => OrderSuccessDetails,
  'plovista/order-success-header': () => OrderSuccessHeader,
  'plovista/order-success-summary': () => OrderSuccessSummary,
  'shopify/fulfillment-single-line-item': () => Parcel,
  'shopify/fulfillment-status': () => FulfillmentStatus,
  'shopify/order-card': () => OrderCard,
  'shopify/order-detail-header': () => OrderDetailHeader,
  'shopify/order-detail-price-summary': () => OrderPriceSummary,
  'shopify/order-detail-price-table': () => ShopifyOrderPriceTable,
  'shopify/order-line-items': () => ShopifyOrderLineItems,
  'shopify/shipping-address': () => ShippingAddress,
  'shopify/single-order-line-item': () => SingleOrderLineItem,
};
