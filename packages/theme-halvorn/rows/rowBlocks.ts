import type { BlockTable } from '@plovista/core/types';
import { Categories } from './categories/Categories';
import { CategoriesImageSlider } from './categories/CategoriesImageSlider';
import { LookingForMore } from './LookingForMore';
import { ProductByCollection } from './scrollers/ProductByCollection';
import { RecentlyViewed } from './scrollers/RecentlyViewed';
import { TopPicks } from './scrollers/TopPicks';
import { YouMayAlsoLike } from './scrollers/YouMayAlsoLike';
import { SimilarProductsFooter } from './similar/SimilarProductsFooter';
import { SimilarProductsHeader } from './similar/SimilarProductsHeader';
import { SimilarProductsList } from './similar/SimilarProductsList';
import { CategoryMenu } from './tiles/CategoryMenu';
import { HorizontalCollectionScroller } from './tiles/HorizontalCollectionScroller';
import { NewCollection } from './tiles/NewCollection';
import { VerticalCollectionScroller } from './tiles/VerticalCollectionScroller';
import { ViewableSlot } from './ViewableSlot';

/** Rows and tiles that lead on to other things. */
export const rowBlocks: BlockTable = {
  'plovista/shopify-prebuild-product-scroller': () => ProductByCollection,
  'halvorn/top-picks': () => TopPicks,
  'halvorn/you-may-also-like': () => YouMayAlsoLike,
  'halvorn/recently-viewed': () => RecentlyViewed,
  'halvorn/looking-for-more': () => LookingForMore,
  'halvorn/similar-products-list': () => SimilarProductsList,
  'halvorn/similar-products-header': () => SimilarProductsHeader,
  'halvorn/similar-products-footer': () => SimilarProductsFooter,
  'halvorn/new-collection': () => NewCollection,
  'halvorn/category-menu': () => CategoryMenu,
  'halvorn/categories': () => Categories,
  'halvorn/categories-image-slider': () => CategoriesImageSlider,
  'hvn/categories-image-slider': () => CategoriesImageSlider,
  'halvorn/horizontal-collection-scroller': () => HorizontalCollectionScroller,
  'halvorn/vertical-collection-scroller': () => VerticalCollectionScroller,
  'plovista/after-render-slot-for-viewable': () => ViewableSlot,
};
