/*
 * Gives the products that the shop recommends beside another one, as list entries with a `node`. A
 * plug-in's filter is asked first and its answer is returned untouched, so `filterFn` and `limit`
 * work on the shop's products alone. Those two are applied inside `transformFn`, where the bare
 * products are also wrapped into entries.
 */
import { applyFilters } from '@plovista/core/hooks/bus';
import type { AsyncFilter } from '@plovista/core/hooks/points';
import type { Product } from '@shopify/hydrogen-react/storefront-api-types';
import type { MethodContext } from '../client/methods';
import { query } from '../client/operation';
import { answerWith, payloadOf, type StorefrontResponse } from '../client/response';
import type { StorefrontClient } from '../client/StorefrontClient';
import { variable } from '../fields/fieldTree';
import { productFields } from '../fields/product';
import type { ProductEdge } from './productRecord';

interface Params {
  productId?: string;
  limit?: number;
  /** Chooses among the recommended products, and may put them into another order. */
  filterFn?: (products: Product[]) => Product[];
}

interface Data {
  productRecommendations: ProductEdge[];
}

declare module '@plovista/core/hooks/points' {
  interface Filters {
    /** For search services, which answer in the shop's place. */
    'shopify-custom-products-recommendation-response': AsyncFilter<
      StorefrontResponse<Data> | null,
      [params: Params, context: MethodContext]
    >;
  }
}

/** What goes with a product. The shop has one page of that; plug-ins may have more. */
export async function productRecommendations(
  client: StorefrontClient,
  params: Params = {},
  context: MethodContext = {},
) {
  const { productId, limit, filterFn } = params;
  // Asked before the page is looked at, since a plug-in may have a second page where the shop has
  // none.
  const answer = await applyFilters('shopify-custom-products-recommendation-response', null, params, context);
  if (answer) return answer;
  // A missing page counts as the first. Later pages are answered as empty without a request.
  if ((context.page ?? 1) > 1) return answerWith<Data>({ productRecommendations: [] });

  const fields = {
    productRecommendations: { __args: { productId: variable('ID', productId) }, ...productFields() },
  };
  return client.gqlQuery<Data>(query({ country: client.country, fields }), {
    isShared: true,
    transformFn(response) {
      const data: { productRecommendations: unknown } = payloadOf(response);
      const products = data.productRecommendations as Product[] | null;
      // Null is different from an empty list, which passes and yields no entries.
      if (!products) throw new Error('The shop does not know the product to recommend others for');
      const chosen = typeof filterFn === 'function' ? filterFn(products) : products;
      // Cutting comes after choosing: of ten products of which `filterFn` keeps six, a limit of 4
      // shows four. Cut first, fewer might be left. A limit of 0 shows none, and a missing one
      // shows all.
      const shown = typeof limit === 'number' ? chosen.slice(0, limit) : chosen;
      data.productRecommendations = shown.map((node) => ({ node }));
      return response;
    },
  });
}
