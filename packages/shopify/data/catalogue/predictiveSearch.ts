import { applyFilters } from '@plovista/core/hooks/bus';
import type { PredictiveSearchResult } from '@shopify/hydrogen-react/storefront-api-types';
import { query } from '../client/operation';
import { answerWith } from '../client/response';
import type { StorefrontClient } from '../client/StorefrontClient';
import { leaves, resizedUrl } from '../fields/common';
import { variable } from '../fields/fieldTree';
import { askPlugins } from './askPlugins';
import type { ProductListData } from './productList';

/** Search services of plug-ins may know products only. */
interface Data {
  predictiveSearch: Partial<Pick<PredictiveSearchResult, 'queries' | 'collections' | 'products'>> | null;
}

const smallImage = () => ({ url: resizedUrl({ maxHeight: 100 }), altText: true });

const suggestions = () => ({
  queries: leaves('text', 'styledText', 'trackingParameters'),
  collections: { ...leaves('title', 'handle', 'trackingParameters'), image: smallImage() },
  products: {
    ...leaves('id', 'title', 'handle', 'tags', 'trackingParameters'),
    images: { __args: { first: 1 }, edges: { node: smallImage() } },
  },
});

/** What a shopper may be looking for while still typing. */
export async function predictiveSearch(client: StorefrontClient, { query: text }: { query?: string } = {}) {
  const typed = { query: text };
  const answer = await askPlugins<Data>('shopify-predictive-search-response', typed);
  if (answer) return answer;

  const asked = { search: text, surface: 'predictive-search' };
  const found = await askPlugins<ProductListData>('shopify-custom-products-response', asked);
  if (found) {
    const edges = found.data.data?.products.edges ?? [];
    return answerWith<Data>({ predictiveSearch: { products: edges.map(({ node }) => node) } });
  }

  const fields = { predictiveSearch: { __args: { query: variable('String!', text) }, ...suggestions() } };
  const pending = client.gqlQuery<Data>(query({ country: client.country, fields }));
  return applyFilters('shopify-custom-predictive-search-response', pending, typed);
}
