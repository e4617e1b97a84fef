import { payloadOf } from '@plovista/shopify/data/client/response';
import { askShop } from '@plovista/shopify/data/requests/runShopifyMethod';

/** Sends the shop a query of the theme's own, for its data. A busy shop answers with errors alone, which fails, too. */
export const queryShop = async <Data>(query: string, variables: object): Promise<Data> =>
  payloadOf(await askShop<Data>('gqlQuery', { query, variables }));
