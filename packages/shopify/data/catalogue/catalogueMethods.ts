/*
 * Gathers the catalogue's reads into one flat object, keyed by method name. Names must stay unique
 * across the groups, since a later spread silently replaces an earlier method of the same name.
 */
import { collectionMethods } from './collection';
import { collectionsWithProducts } from './collectionsWithProducts';
import { predictiveSearch } from './predictiveSearch';
import { productMethods } from './product';
import { filterMethods } from './productFilters';
import { productRecommendations } from './productRecommendations';
import { productListMethods } from './products';
import { productSort } from './sorting';

export const catalogueMethods = {
  ...productMethods,
  ...productListMethods,
  ...filterMethods,
  productSort,
  productRecommendations,
  predictiveSearch,
  ...collectionMethods,
  collectionsWithProducts,
};
