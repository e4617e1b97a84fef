/*
 * Picks one page of the wanted collections and reads them, each with its first products, in a
 * single GraphQL request. The paging is done on the caller's own list before anything is sent, and
 * an empty page throws instead of giving an empty answer. Each collection then becomes one aliased
 * field with variables of its own. The first collection of the answer also goes to the analytics
 * filter, while the caller gets the whole response, keyed by alias.
 */
import { applyFilters } from '@plovista/core/hooks/bus';
import { toList } from '@plovista/core/template/toList';
import type { UnknownRecord } from '@plovista/core/types';
import type { Collection } from '@shopify/hydrogen-react/storefront-api-types';
import type { MethodContext } from '../client/methods';
import { query } from '../client/operation';
import { answerWith, type StorefrontResponse } from '../client/response';
import type { StorefrontClient } from '../client/StorefrontClient';
import { collectionFragments } from '../fields/collection';
import { variable } from '../fields/fieldTree';
import type { ProductFilter } from '../fields/filters';
import { getSingProductFragment } from '../fields/product';
import type { ProductListData } from './productList';

interface Wanted {
  id: string;
  productsCount: number;
  filters?: ProductFilter[];
}

interface Params extends UnknownRecord {
  collections?: Wanted[] | Record<string, Wanted>;
  /** How many collections a page has; without one they all come at once. */
  limit?: number;
}

/** The collections of one page. Whoever asks beyond the last one is told so by a failure. */
function collectionsOnPage(
  { collections, limit = -1 }: Params,
  { page = 1, filterParams }: MethodContext,
): Wanted[] {
  const selectedId = filterParams?.selectedCollectionId;
  // A selected collection stands alone on page 1, so a later page can be refused before the list
  // is looked at.
  if (selectedId && page > 1) throw new Error('No more collections found');
  const all = toList(collections).filter(({ id }) => !selectedId || id === selectedId);
  // With limit 2, page 2 of five collections is `slice(2, 4)`. Without a limit the size is the
  // whole list, so page 2 begins at its end, comes out empty and throws below.
  const size = selectedId || limit === -1 ? all.length : limit;
  const wanted = all.slice((page - 1) * size, page * size);
  if (wanted.length === 0) throw new Error('No collections found');
  return wanted;
}

declare module '@plovista/core/hooks/points' {
  interface Filters {
    /** For reports. Nobody waits for an answer. */
    'shopify-custom-product-response-analytics': (
      response: StorefrontResponse<ProductListData>,
      params: UnknownRecord,
      context: MethodContext,
    ) => unknown;
  }
}

/** Several collections with their first products in one request, as `id_0`, `id_1` and so on. */
export async function collectionsWithProducts(
  client: StorefrontClient,
  params: Params = {},
  context: MethodContext = {},
) {
  const wanted = collectionsOnPage(params, context);
  const added = collectionFragments();
  const reads = wanted.map(({ id, productsCount, filters }, index) => {
    const args = { first: variable('Int', productsCount), filters: variable('[ProductFilter!]', filters) };
    const read = {
      __aliasFor: 'collection',
      __args: { id: variable('ID', id) },
      __all_on: added.map(({ name }) => name),
      products: { __args: args, edges: { node: { __all_on: ['productAllFieldsFragment'] } } },
    };
    // The alias comes from the position and not from the id, so the same collection may be wanted
    // twice. The third one is found in the answer as `id_2`.
    return [`id_${index}`, read];
  });
  const body = query({
    name: 'getCollectionProducts',
    country: client.country,
    fields: Object.fromEntries(reads),
    fragments: [...added.map(({ fragment }) => fragment), getSingProductFragment()],
  });
  const response = await client.gqlQuery<Record<string, Collection | null>>(body);

  // This is undefined when the answer has no data, and null for a collection that does not exist.
  // Either way the report is left out and the response still goes back.
  const first = response.data.data?.id_0;
  if (first) {
    const shown = answerWith({ products: first.products, collection: first });
    applyFilters('shopify-custom-product-response-analytics', shown, params, context);
  }
  return response;
}
