import type { FilterCallback } from '@plovista/core/hooks/points';
import { entriesOf } from '@plovista/core/template/toList';
import type { ListedProduct, ProductListData } from '@plovista/shopify/data/catalogue/productList';
import { answerWith } from '@plovista/shopify/data/client/response';
import type { FilterSelection } from '@plovista/shopify/data/fields/filters';
import { collectionScope } from './collectionScope';
import { convertProducts, type ServiceProduct } from './convertProducts';
import { boostGetWithFilters, isFilled } from './requests';
import { describeSelection } from './selection';
import { settingsBoostCommerce } from './settings';

interface ProductsRequest {
  collection_scope?: string;
  filterParams?: { filter?: FilterSelection; sort?: unknown };
  /** From 1. */
  page?: number;
  search?: unknown;
  productsLimit?: unknown;
}

interface ProductsAnswer {
  products?: ServiceProduct[];
  /** How many there are on all pages. */
  total_product?: number;
}

/** A page of a collection's products, or of what a search has found. */
export function getProducts(request: ProductsRequest): Promise<ProductsAnswer> {
  const { collection_scope = 0, filterParams = {}, page = 1, search, productsLimit = 50 } = request;
  const { filter, sort } = filterParams;
  const { pairs, parameters } = describeSelection(filter, '[][]');
  const list = {
    collection_scope,
    limit: Number(productsLimit),
    page,
    product_available: true,
    variant_available: true,
    display: 'grid',
    ...parameters,
  };
  const order = isFilled(sort) && { sort };
  if (!isFilled(search)) return boostGetWithFilters('/bc-sf-filter/filter', { ...list, ...order }, pairs);
  const words = { q: search, incollection_search: true, sort: 'relevance' };
  return boostGetWithFilters('/bc-sf-filter/search', { ...list, ...words, ...order }, pairs);
}

/** What the shop hides by its settings, and what is announced but not for sale yet. */
function isOnShow({ node }: ListedProduct & { node: { seo_hidden?: { value?: unknown } } }): boolean {
  const hidden = entriesOf(settingsBoostCommerce.settings?.hide_products_from_response);
  return !hidden.some(({ product }) => product === node.id) && String(node.seo_hidden?.value) !== '1';
}

export const answerProducts: FilterCallback<'shopify-custom-products-response'> = async (
  _received,
  params,
  { page = 1, filterParams } = {},
) => {
  const { products, total_product } = await getProducts({
    collection_scope: await collectionScope(params.collectionId, params.collectionHandle),
    filterParams: {
      filter: { ...filterParams?.filter, ...params.filters },
      sort: filterParams?.sort,
    },
    page,
    search: params.search,
    productsLimit: params.productsLimit || params.first || undefined,
  });
  if (!products) throw new Error('The filter service has sent no products');
  const edges = convertProducts(products).filter(isOnShow);
  const totalCount = total_product ?? edges.length;
  // The service decides how long a page is, so only the first one can tell that it is the last.
  const isWhole = page === 1 && products.length >= totalCount;
  return answerWith<ProductListData>({
    products: {
      edges,
      totalCount,
      pageInfo: { hasNextPage: edges.length > 0 && !isWhole, hasPreviousPage: page !== 1 },
    },
  });
};
