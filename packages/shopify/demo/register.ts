import { blocks } from '@plovista/core/registries/blocks';
import type { BlockView } from '@plovista/core/types';
import { FilterBar } from './FilterBar';
import { ProductGrid } from './ProductGrid';
import { SearchBox } from './SearchBox';

/** Small blocks around the hooks, which pages of the demo shop name. Builds for shoppers leave this folder out. */
const demoBlocks: Record<string, BlockView> = {
  'demo/search-box': SearchBox,
  'demo/filter-bar': FilterBar,
  'demo/product-grid': ProductGrid,
};

export function registerDemoBlocks(): void {
  blocks.registerBlockTypes(Object.entries(demoBlocks).map(([name, View]) => ({ name, View })));
}
