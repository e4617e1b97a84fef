/*
 * Ties the theme's components to the block names that pages use, and gives the theme its id.
 * `activate` is the platform's font loader, which the theme's texts depend on for their typeface.
 */
import type { BlockTable, ThemeRecord } from '@plovista/core/types';
import { loadSerif } from '@plovista/platform/fonts';
import { Badge } from './components/Badge';
import { ActionBar } from './components/bars';
import { TervoltCard } from './TervoltCard';
import { TervoltCounter } from './TervoltCounter';
import { TervoltImageSwiper } from './TervoltImageSwiper';
import { TervoltProductData } from './TervoltProductData';

/**
 * Each entry is a function that returns the component, not the component itself. The kit's other
 * parts are not listed, as blocks use them directly.
 */
const blocks: BlockTable = {
  'plovista/actionbar': () => ActionBar,
  'plovista/badge': () => Badge,
  'plovista/product-counter': () => TervoltCounter,
  'plovista/product-data': () => TervoltProductData,
  'plovista/product-grid-item': () => TervoltCard,
  'plovista/product-image': () => TervoltImageSwiper,
};

/** Made for another retailer, Tervolt. It holds where the configuration names its id. */
export const tervoltTheme: ThemeRecord = {
  id: 'custom-9002-tervolt',
  activate: loadSerif,
  pages: {},
  blocks,
};
