import { blocks } from '@plovista/core/registries/blocks';
import { registerDemoBagAddress } from './bagAddress';
import { galleryBlocks } from './gallery';
import { registerDemoPageLinks } from './pageLinks';
import { registerDemoSignIn } from './signIn';
import { registerDemoStores } from './stores';

/** What only the demo shop needs, with the blocks that its pages name. Builds for shoppers leave this package out. */
export function registerDemo(): void {
  registerDemoSignIn();
  registerDemoPageLinks();
  registerDemoBagAddress();
  registerDemoStores();
  blocks.registerBlocks(galleryBlocks);
}
