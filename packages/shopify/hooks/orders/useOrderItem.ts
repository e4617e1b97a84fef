import type { OnAction } from '@plovista/app/types';
import { useFresh } from '@plovista/core/hooks/drawing';
import { usePluginStore } from '@plovista/core/plugins/store';
import type { UnknownRecord } from '@plovista/core/types';
import dayjs from 'dayjs';
import advancedFormat from 'dayjs/plugin/advancedFormat';
import { NavigationAction } from '../../actions/navigation/NavigationAction';
import { currencyHelper } from '../../data/format/money';
import type { OrderEdge } from './orderRecords';

dayjs.extend(advancedFormat);

interface OrderItemProps {
  /** `blockItem` is the order, as the entry of a list. */
  attributes: UnknownRecord & { blockItem?: unknown };
  onAction?: OnAction;
}

/** Such as "Jan 5th 25". */
const dateText = (date: string | undefined): string | undefined => date && dayjs(date).format('MMM Do YY');

/** What a screen shows of an order. */
function describeOrder(order: OrderEdge['node']) {
  const { name, lineItems, totalPrice, shippingAddress } = order;
  const { firstName, lastName, address1, address2, city, country, zip, phone } = shippingAddress ?? {};
  const lines = lineItems?.edges ?? [];
  return {
    orderId: name?.replace('#', ''),
    orderDate: dateText(order.processedAt),
    lineItems: lines.map(({ node }) => node),
    numberOfItems: lines.length,
    email: order.email,
    billingAddress: order.billingAddress,
    shippingAddress,
    subtotalPrice: order.subtotalPrice,
    totalTax: order.totalTax,
    totalShippingPrice: order.totalShippingPrice,
    totalPrice: totalPrice?.amount,
    orderTotalAmountWithCurrency: totalPrice?.amount
      ? currencyHelper(totalPrice.amount, totalPrice.currencyCode)
      : undefined,
    addressName: `${firstName ?? ''} ${lastName ?? ''}`,
    address1,
    address2,
    city,
    country,
    zip,
    phone,
    status: order.fulfillmentStatus,
    paymentMethod: order.financialStatus,
    orderFulfillment: order.successfulFulfillments,
  };
}

/** One order: a card of the list, or the page of the order. */
export function useOrderItem({ attributes, onAction }: OrderItemProps) {
  const hideOrderFulfillment = usePluginStore(
    (state) => state.plugins.shopify?.settings?.hideOrderFulfillment,
  );
  const orderItem = attributes.blockItem as OrderEdge | undefined;
  const order = orderItem?.node;
  const description = useFresh(() => describeOrder(order ?? {}));
  return {
    ...attributes,
    order,
    ...description,
    withCurrency: currencyHelper,
    hideOrderFulfillment,

    /** Shows the order as it is at hand, or by its id the one that the shop then gives. */
    openOrderDetail: async ({ openById = false } = {}): Promise<unknown> =>
      onAction?.(
        openById
          ? NavigationAction.openOrderDetailById({ orderId: order?.id })
          : NavigationAction.openOrderDetail({ orderItem }),
      ),
  };
}
