import type { BlockTable } from '@plovista/core/types';
import { CollectionFilterBar } from './filters/CollectionFilterBar';
import { NoExchangeTopBar } from './filters/sale/NoExchangeTopBar';
import { SaleCategoryFilter } from './filters/sale/SaleCategoryFilter';
import { CollectionWrapper } from './grid/CollectionWrapper';
import { ProductsCollection } from './grid/ProductsCollection';
import { CollectionBannerHeader } from './headers/CollectionBannerHeader';
import { CollectionHeader } from './headers/CollectionHeader';
import { ProductCountHeader } from './headers/ProductCountHeader';
import { PromotionHeader } from './headers/PromotionHeader';
import { SaleBand } from './headers/SaleBand';

/** A collection with its headers, filters and grid. */
export const collectionBlocks: BlockTable = {
  'halvorn/collection-wrapper': () => CollectionWrapper,
  'shopify/products-collection': () => ProductsCollection,
  'shopify/collection-filter': () => CollectionFilterBar,
  'halvorn/sale-collection-category-filter': () => SaleCategoryFilter,
  'halvorn/no-exchange-top-bar': () => NoExchangeTopBar,
  'plovista/shopify-collection-header': () => ProductCountHeader,
  'halvorn/collection-header': () => CollectionHeader,
  'halvorn/custom-collection-page-header': () => PromotionHeader,
  'halvorn/collection-banner': () => SaleBand,
  'halvorn/collection-banner-header': () => CollectionBannerHeader,
};
