/*
 * Finds suggestions for a text that is still being typed, from the first source that has an
 * answer. A filter made for predictive search is asked first, then the one that answers product
 * lists, and the shop only when both give nothing. The order matters, because a service's answer
 * returns at once and no request is sent. Whatever the source, the result has the shape of `Data`.
 */
import { applyFilters } from '@plovista/core/hooks/bus';
import type { AsyncFilter } from '@plovista/core/hooks/points';
import type { Collection, SearchQuerySuggestion } from '@shopify/hydrogen-react/storefront-api-types';
import { query } from '../client/operation';
import { answerWith, type StorefrontResponse } from '../client/response';
import type { StorefrontClient } from '../client/StorefrontClient';
import { leaves, resizedUrl } from '../fields/common';
import { variable } from '../fields/fieldTree';
import type { ProductRecord } from './productRecord';

/** Search services of plug-ins may know products only, and less of each entry than the shop does. */
interface Suggestions {
  queries?: (Pick<SearchQuerySuggestion, 'text'> & Partial<SearchQuerySuggestion>)[];
  collections?: Partial<Collection>[];
  products?: ProductRecord[];
}

interface Data {
  predictiveSearch: Suggestions | null;
}

const smallImage = () => ({ url: resizedUrl({ maxHeight: 100 }), altText: true });

/**
 * Built anew on each call, along with its image fields. One image per product is asked for.
 */
const suggestions = () => ({
  queries: leaves('text', 'styledText', 'trackingParameters'),
  collections: { ...leaves('title', 'handle', 'trackingParameters'), image: smallImage() },
  products: {
    ...leaves('id', 'title', 'handle', 'tags', 'trackingParameters'),
    images: { __args: { first: 1 }, edges: { node: smallImage() } },
  },
});

interface Typed {
  query?: string;
}

declare module '@plovista/core/hooks/points' {
  interface Filters {
    /** For search services, which answer in the shop's place. */
    'shopify-predictive-search-response': AsyncFilter<StorefrontResponse<Data> | null, [typed: Typed]>;
    'shopify-custom-predictive-search-response': AsyncFilter<StorefrontResponse<Data>, [typed: Typed]>;
  }
}

/** What a shopper may be looking for while still typing. */
export async function predictiveSearch(client: StorefrontClient, { query: text }: { query?: string } = {}) {
  const typed = { query: text };
  const answer = await applyFilters('shopify-predictive-search-response', null, typed);
  if (answer) return answer;

  const asked = { search: text, surface: 'predictive-search' };
  // A service that only knows product lists can still serve here, since it gets the text as
  // `search`, with `surface` to tell this call from that of a list.
  const found = await applyFilters('shopify-custom-products-response', null, asked);
  if (found) {
    // The list's edges are unwrapped to bare records, as `products` holds no `node` level here. An
    // answer without data becomes an empty list, and the shop is not asked after it.
    const edges = found.data.data?.products.edges ?? [];
    return answerWith<Data>({ predictiveSearch: { products: edges.map(({ node }) => node) } });
  }

  const fields = { predictiveSearch: { __args: { query: variable('String!', text) }, ...suggestions() } };
  // Not awaited here: the filter below is handed the pending request itself.
  const pending = client.gqlQuery<Data>(query({ country: client.country, fields }));
  return applyFilters('shopify-custom-predictive-search-response', pending, typed);
}
