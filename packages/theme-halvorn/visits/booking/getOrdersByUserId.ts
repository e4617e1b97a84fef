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

/** A customer with the last orders. Fails if the shop does not answer, or has ended the login. */
export const getOrdersByUserId = async (accessToken: string): Promise<CustomerWithOrders> =>
  (await queryShop<{ customer: CustomerWithOrders }>(query, { accessToken })).customer;
