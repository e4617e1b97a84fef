import { applyFilters } from '@plovista/core/hooks/bus';
import type { AsyncFilter } from '@plovista/core/hooks/points';
import type { Order, OrderConnection, OrderLineItem } from '@shopify/hydrogen-react/storefront-api-types';
import type { MethodContext } from '../client/methods';
import { query } from '../client/operation';
import { cursorAfter, pageInfoWithEnd } from '../client/paging';
import { answerWith, type StorefrontResponse } from '../client/response';
import type { StorefrontClient } from '../client/StorefrontClient';
import { variable } from '../fields/fieldTree';
import { orderFields, orderSummaryFields } from '../fields/order';

interface OrdersData {
  /** Null for a guest. */
  customer: { orders: Pick<OrderConnection, 'edges' | 'pageInfo'> } | null;
}

interface OrdersParams {
  accessToken?: string;
  ordersLimit?: number;
}

/** One order, with the fields that are asked for, which plug-ins choose too. */
export interface OrderDetail extends Omit<Partial<Order>, 'lineItems'> {
  lineItems?: { edges: { node: Partial<OrderLineItem> }[] };
}

const noMoreOrders = (): StorefrontResponse => {
  const list = { edges: [], pageInfo: { hasNextPage: false, hasPreviousPage: true } };
  return answerWith({ customer: { orders: list } });
};

declare module '@plovista/core/hooks/points' {
  interface Filters {
    'shopify-orders-response': AsyncFilter<StorefrontResponse, [context: MethodContext]>;
    'shopify-order-item-response': AsyncFilter<OrderDetail>;
  }
}

/** The customer's orders, newest first. */
async function orders(
  client: StorefrontClient,
  { accessToken, ordersLimit }: OrdersParams = {},
  context: MethodContext = {},
) {
  const { page = 1, prevRawResponse } = context;
  const previous = page > 1 ? prevRawResponse : undefined;
  const after = previous && cursorAfter((previous.data.data as OrdersData | null)?.customer?.orders);
  const args = { first: variable('Int', Number(ordersLimit) || 100), reverse: true };
  const fields = {
    customer: {
      __args: { customerAccessToken: variable('String!', accessToken) },
      orders: {
        __args: { ...args, after: variable('String', after) },
        pageInfo: pageInfoWithEnd(),
        edges: { cursor: true, node: orderFields() },
      },
    },
  };
  const isPastEnd = previous && !after;
  const response = isPastEnd
    ? noMoreOrders()
    : await client.gqlQuery(query({ country: client.country, fields }));
  return applyFilters('shopify-orders-response', response, context);
}

async function orderById(client: StorefrontClient, { orderId }: { orderId?: string } = {}) {
  const fields = {
    node: { __args: { id: variable('ID!', orderId) }, __on: { __typeName: 'Order', ...orderFields() } },
  };
  const body = query({ name: 'getOrderById', country: client.country, fields });
  const response = await client.gqlQuery<{ node: OrderDetail | null }>(body);
  const { data } = response.data;
  if (data?.node) data.node = await applyFilters('shopify-order-item-response', data.node);
  return response;
}

/** The newest order of the customer who stands in the page's data. */
function recentOrder(client: StorefrontClient, { pageData }: { pageData?: OrdersParams } = {}) {
  const fields = {
    customer: {
      __args: { customerAccessToken: variable('String!', pageData?.accessToken) },
      orders: { __args: { first: 1, reverse: true }, edges: { node: orderSummaryFields } },
    },
  };
  return client.gqlQuery<OrdersData>(query({ country: client.country, fields }));
}

export const orderMethods = { orders, orderById, recentOrder };
