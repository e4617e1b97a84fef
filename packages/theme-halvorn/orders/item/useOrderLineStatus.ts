import type { BlockViewProps } from '@plovista/app/types';
import { readDate } from '@plovista/core/services/readDate';
import { usePageState } from '@plovista/core/state/pageState';
import { useOrderLineItem } from '@plovista/shopify/hooks/orders/useOrderLineItem';
import dayjs from 'dayjs';
import type { OrderStatusRecord } from '../status/apiProductStatus';
import { findStatusRecord, type GarmentLine } from '../status/statusRecords';
import { type OrderedProduct, sizeColorOf } from './orderLine';

/** The message that leaves the day to whoever shows it. */
export const estimate = 'Estimated Shipping by ';

function trialLabel({ isTrial, isTrialConfirmed }: OrderStatusRecord): string {
  if (!isTrial) return '';
  return isTrialConfirmed ? 'FIT CONFIRMED' : 'TRIAL';
}

function shippingValueOf({ status, awbNo, message, shippingDate }: OrderStatusRecord): string {
  if (status === 'SHIPPED') return awbNo || 'NEED_UPDATED_FROM_API';
  const day = readDate(shippingDate);
  return message === estimate && day ? dayjs(day).format('ddd, DD MMMM') : '';
}

/** What the page of an order shows of one garment, and how far the retailer says that it is. */
function describeGarment(lineItem: GarmentLine, records: readonly OrderStatusRecord[] = []) {
  const record = lineItem.title === 'Gift Cards' ? undefined : findStatusRecord(records, lineItem);
  const product: OrderedProduct | undefined = lineItem.variant?.product;
  return {
    lineItem,
    quantity: lineItem.quantity,
    lineItemPrice: lineItem.discountedTotalPrice?.amount,
    originalTotalPrice: lineItem.originalTotalPrice?.amount,
    sizeColor: sizeColorOf(lineItem),
    customizedAttributes: record?.customizedAttributes ?? [],
    shippingStatusMessage: record?.status ?? '',
    shippingStatusMessageColor: record?.hexCode ?? '',
    trackingUrl: record?.trackingUrl ?? '',
    trailStatus: record ? trialLabel(record) : '',
    shippingMessage: record?.message ?? '',
    shippingValue: record ? shippingValueOf(record) : '',
    isBespokeProduct: product?.bespoke?.value === 'true',
  };
}

const noLine: GarmentLine = {};

/** The garment of a block on the page of an order. Its state comes later, from the widget at the foot of the page. */
export function useOrderLineStatus(props: BlockViewProps) {
  const { lineItem = noLine, title, featureImg, openProduct } = useOrderLineItem(props);
  const records = usePageState((state) => state._orderStatusCustonAPI);
  return { ...describeGarment(lineItem, records), title, featureImg, openProduct };
}
export type OrderLineStatus = ReturnType<typeof useOrderLineStatus>;
