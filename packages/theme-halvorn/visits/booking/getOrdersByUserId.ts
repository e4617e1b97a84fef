import { queryShop } from '../../queries/queryShop';

const query = `query LastOrders($accessToken: String!) {
  customer(customerAccessToken: $accessToken) {
    orders(first: 5) {
      edges {
        node {
          id
          name
          lineItems(first: 5) {
            edges {
              node {
                title
                quantity
                variant { id title priceV2 { amount currencyCode } }
              }
            }
          }
        }
      }
    }
  }
}`;

interface CustomerWithOrders {
  orders: { edges: { node: { id: string; name: string } }[] };
}

/** A customer with the last orders; nothing once the login is not valid any more. Fails if the shop does not answer. */
export const getOrdersByUserId = async (accessToken: string): Promise<CustomerWithOrders | undefined> =>
  (await queryShop<{ customer?: CustomerWithOrders | null }>(query, { accessToken })).customer ?? undefined;
