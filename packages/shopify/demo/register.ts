import { blocks } from '@plovista/core/registries/blocks';
import type { BlockView } from '@plovista/core/types';
import { BuyBar } from './BuyBar';
import { FilterBar } from './FilterBar';
import { ProductFacts } from './ProductFacts';
import { ProductGrid } from './ProductGrid';
import { ProductOptions } from './ProductOptions';
import { ProductPictures } from './ProductPictures';
import { ProductRow } from './ProductRow';
import { SearchBox } from './SearchBox';
import { WishList } from './WishList';

/** Small blocks around the hooks, which pages of the demo shop name. Builds for shoppers leave this folder out. */
const demoBlocks: Record<string, BlockView> = {
  'demo/search-box': SearchBox,
  'demo/filter-bar': FilterBar,
  'demo/product-grid': ProductGrid,
  'demo/wish-list': WishList,
  'demo/product-pictures': ProductPictures,
  'demo/product-facts': ProductFacts,
  'demo/product-options': ProductOptions,
  'demo/product-row': ProductRow,
  'demo/buy-bar': BuyBar,
};

export function registerDemoBlocks(): void {
  blocks.registerBlockTypes(Object.entries(demoBlocks).map(([name, View]) => ({ name, View })));
}
