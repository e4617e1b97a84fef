import type * as Api from '@shopify/hydrogen-react/storefront-api-types';

/** Orders as pages hold them. Plug-ins choose what is read of an order, so any field may be absent. */
export interface OrderEdge {
  node: Partial<Api.Order>;
}

/** Themes put more beside what the shop says of a line. */
export interface OrderLine extends Partial<Api.OrderLineItem> {
  orderId?: string;
  status?: string;
  plovistaAction?: unknown;
}
