import type { BlockTable } from '@plovista/core/types';
import { HvnProductCard } from './HvnProductCard';
import { ListQuickView } from './quickView/ListQuickView';

/** A product in a list, and its quick view. */
export const cardBlocks: BlockTable = {
  'halvorn/quick-view': () => ListQuickView,
  'plovista/product-grid-item': () => HvnProductCard,
};
