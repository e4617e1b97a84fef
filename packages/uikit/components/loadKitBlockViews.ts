import { addFilter } from '@plovista/core/hooks/bus';
import { blocks } from '@plovista/core/registries/blocks';
import { KitSubMenu } from './menu/KitSubMenu';

/** Makes known what pages can name of these components. All others are there for those who import them. */
export function loadKitBlockViews(): void {
  blocks.registerBlocks({ 'plovista/sub-menu': () => KitSubMenu });
  // Changes nothing. Plug-ins know the kit's place among those who change blocks by this name.
  addFilter('plovista-blocks', 'product-image', (entries) => entries);
}
