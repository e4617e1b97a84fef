import { blocks } from '@plovista/core/registries/blocks';
import type { BlockView } from '@plovista/core/types';
import { registerDemoBagAddress } from './bagAddress';
import { registerDemoCoupons } from './coupons';
import { galleryBlocks } from './gallery';
import { registerOneTimeCodes } from './oneTimeCodes';
import { registerDemoPageLinks } from './pageLinks';
import { SearchBox } from './SearchBox';
import { registerDemoSignIn } from './signIn';
import { registerDemoSizeChart } from './sizeChart';
import { registerDemoStores } from './stores';
import { WishList } from './WishList';

/** Small blocks around the hooks, which pages of the demo shop name. Builds for shoppers leave this folder out. */
const demoBlocks: Record<string, BlockView> = {
  ...galleryBlocks,
  'demo/search-box': SearchBox,
  'demo/wish-list': WishList,
};

export function registerDemoBlocks(): void {
  registerOneTimeCodes();
  registerDemoSignIn();
  registerDemoPageLinks();
  registerDemoCoupons();
  registerDemoBagAddress();
  registerDemoSizeChart();
  registerDemoStores();
  blocks.registerBlocks(demoBlocks);
}
