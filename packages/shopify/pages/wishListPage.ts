import type { InAppPageRecord } from '@plovista/core/types';

export const wishListPage: InAppPageRecord = {
  title: 'Wishlist',
  attributes: {
    insideSafeAreaView: true,
    rootContainerStyle: { flex: 1 },
    contentContainerStyle: { backgroundColor: '#fff', flex: 1 },
  },
  blocks: [{ name: 'plovista/shopify-wishlist', attributes: {} }],
};
