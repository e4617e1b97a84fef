import type { InAppPageRecord } from '@plovista/core/types';

export const searchPages: Record<string, InAppPageRecord> = {
  searchPage: {
    title: 'Search',
    attributes: {
      headerShown: false,
      backgroundColor: '#fff',
      rootContainerStyle: { flex: 1 },
      contentContainerStyle: { flex: 1 },
    },
    stickyHeader: { blocks: [{ name: 'shopify/search-block', attributes: {} }] },
    blocks: [
      { name: 'shopify/search-suggest', attributes: {} },
      {
        name: 'shopify/collection-suggest',
        attributes: {
          __display: '{{!checkIfTrueFalse(plugins.shopify.settings.hide_collection_suggest)}}',
        },
      },
    ],
  },
};
