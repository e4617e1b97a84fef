import { blocks } from '@plovista/core/registries/blocks';
import { pages } from '@plovista/core/registries/pages';
import { coreThemeBlocks } from './blocks';
import { coreThemePages } from './pages';

/** The shop's default look. It holds whichever theme the configuration names, where that one has nothing of its own. */
export function registerCoreTheme(): void {
  pages.registerPages(coreThemePages);
  blocks.registerBlocks(coreThemeBlocks);
}
