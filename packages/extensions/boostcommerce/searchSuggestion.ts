import type { FilterCallback } from '@plovista/core/hooks/points';
import { answerWith } from '@plovista/shopify/data/client/response';
import type { ServiceImage } from './convertProducts';
import { boostGet } from './requests';
import { settingsBoostCommerce } from './settings';

interface Suggestions {
  suggestions?: string[];
  collections?: { id: string | number; title: string; handle: string }[];
  products?: { id: string | number; title: string; handle: string; images_info?: ServiceImage[] }[];
}

/** What a shopper may be looking for while still typing. */
export const searchSuggestion: FilterCallback<'shopify-predictive-search-response'> = async (
  _received,
  { query },
) => {
  const { settings = {} } = settingsBoostCommerce;
  const { suggestions, collections, products } = await boostGet<Suggestions>('/bc-sf-filter/search/suggest', {
    q: query,
    product_available: true,
    product_limit: settings.product_suggestions ?? 5,
    collection_limit: settings.collection_suggestions ?? 3,
    suggestion_limit: settings.search_suggestions ?? 5,
    page_limit: 0,
    dym_limit: 0,
    event_type: 'suggest',
  });
  return answerWith({
    predictiveSearch: {
      queries: (suggestions ?? []).map((text) => ({
        text,
        styledText: text,
        trackingParameters: `q=${text}`,
      })),
      collections: (collections ?? []).map(({ id, title, handle }) => ({
        id: String(id),
        title,
        handle,
        trackingParameters: `c=${handle}`,
        image: null,
      })),
      products: (products ?? []).map(({ id, title, handle, images_info: [image] = [] }) => ({
        id: `gid://shopify/Product/${id}`,
        title,
        handle,
        trackingParameters: `p=${handle}`,
        images: { edges: [{ node: { url: image?.src, altText: image?.alt || '' } }] },
      })),
    },
  });
};
