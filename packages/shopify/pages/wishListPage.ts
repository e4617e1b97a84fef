import type { InAppPageRecord } from '@plovista/core/types';
import { fillScreen } from './fillScreen';

export const wishListPage: InAppPageRecord = {
  title: 'Wishlist',
  attributes: {
    insideSafeAreaView: true,
    ...fillScreen('#fff'),
  },
  blocks: [{ name: 'plovista/shopify-wishlist', attributes: {} }],
};
