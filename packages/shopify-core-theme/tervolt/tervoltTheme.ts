import type { BlockTypeRecord, ThemeRecord } from '@plovista/core/types';
import { loadSerif } from '@plovista/platform/fonts';
import { Badge } from './components/Badge';
import { ActionBar } from './components/bars';
import { TervoltCard } from './TervoltCard';
import { TervoltCounter } from './TervoltCounter';
import { TervoltImageSwiper } from './TervoltImageSwiper';
import { TervoltProductData } from './TervoltProductData';

const blocks: BlockTypeRecord[] = [
  { name: 'plovista/product-grid-item', View: TervoltCard },
  { name: 'plovista/badge', View: Badge },
  { name: 'plovista/actionbar', View: ActionBar },
  { name: 'plovista/product-image', View: TervoltImageSwiper },
  { name: 'plovista/product-data', View: TervoltProductData },
  { name: 'plovista/product-counter', View: TervoltCounter },
];

/** Made for another retailer, Tervolt. It holds where the configuration names its id. */
export const tervoltTheme: ThemeRecord = {
  id: 'custom-9002-tervolt',
  activate: loadSerif,
  pages: {},
  blocks,
};
