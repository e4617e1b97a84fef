/*
 * Installs the demo shop's additions with one call. The neighbouring modules register their own
 * parts, and the block table then goes to the block registry.
 */
import { blocks } from '@plovista/core/registries/blocks';
import type { BlockTable } from '@plovista/core/types';
import { registerDemoBagAddress } from './bagAddress';
import { registerDemoCoupons } from './coupons';
import { galleryBlocks } from './gallery';
import { registerDemoPageLinks } from './pageLinks';
import { registerDemoReviews } from './reviews';
import { registerDemoSearchHistory, SearchHistory } from './searchHistory';
import { registerDemoSignIn } from './signIn';
import { registerDemoSizeChart } from './sizeChart';
import { registerDemoStores } from './stores';

/** Small blocks around the hooks, which pages of the demo shop name. Builds for shoppers leave this folder out. */
const demoBlocks: BlockTable = {
  ...galleryBlocks,
  'demo/search-history': () => SearchHistory,
};

export function registerDemoBlocks(): void {
  registerDemoSignIn();
  registerDemoPageLinks();
  registerDemoCoupons();
  registerDemoBagAddress();
  registerDemoReviews();
  registerDemoSearchHistory();
  registerDemoSizeChart();
  registerDemoStores();
  // Pages refer to blocks by name, so the key 'demo/search-history' has to match the `name` of the
  // record that `registerDemoSearchHistory` puts on the search page.
  blocks.registerBlocks(demoBlocks);
}
