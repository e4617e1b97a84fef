/** Every accessor that blocks, themes and plug-ins read the shop by. */
export { useCart } from '../data/cart/useCart';
export { useStoreDetails } from '../data/shop/useStoreDetails';
export { useCollectionFilter } from './filters/useCollectionFilter';
export { useFilterModal } from './filters/useFilterModal';
export {
  useFilterOptions,
  useIsAnyFilterSelected,
  useSelectedFilterItem,
  useSelectedFiltersCount,
} from './filters/useFilterOptions';
export {
  useCollectionFilterActions,
  useCollectionSortActions,
  useProductFilterActions,
} from './filters/usePageFilterActions';
export { useProductFilters, useProductSort } from './filters/useProductFilters';
export { useQuickFilters } from './filters/useQuickFilters';
export { useIsAnySortSelected, useSortModal, useSortValue } from './filters/useSorting';
export { useProductImages } from './images/useProductImages';
export { useCollection, useCollectionListV2, useFlashListLayoutConfig } from './lists/useCollection';
export { usePage } from './lists/usePage';
export { useProductList } from './lists/useProductList';
export { useProducts } from './lists/useProducts';
export { useProductOptions } from './options/useProductOptions';
export { useProductVariations } from './options/useProductVariations';
export { useShopifyProductVariants } from './options/useShopifyProductVariants';
export { useAppPrice } from './products/useAppPrice';
export { useProductCartQuantity } from './products/useProductCartQuantity';
export { useProductDetail } from './products/useProductDetail';
export { useProductDetailV2 } from './products/useProductDetailV2';
export { useProductListItem } from './products/useProductListItem';
export { useProductQuantity } from './products/useProductQuantity';
export { useProductWishList } from './products/useProductWishList';
export { useShopifyProduct } from './products/useShopifyProduct';
export { useShopifyProductV2 } from './products/useShopifyProductV2';
export { useSizeChart } from './products/useSizeChart';
export { usePredictiveSearch } from './search/usePredictiveSearch';
export { useRecentSearch } from './search/useRecentSearch';
export { useSearch, useSearchQuery, useSearchResult, useSearchSuggest } from './search/useSearch';
