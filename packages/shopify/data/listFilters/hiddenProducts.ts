import { addFilter } from '@plovista/core/hooks/bus';
import { getExtensionAsBoolean } from '@plovista/core/plugins/extensionSettings';
import { isTrue } from '@plovista/core/switches';
import type { UnknownRecord } from '@plovista/core/types';
import type { StorefrontResponse } from '../client/response';

interface ProductEdge {
  node?: UnknownRecord | null;
}

interface ProductList {
  edges?: ProductEdge[];
}

/** The places where answers hold products. */
interface Products {
  products?: ProductList | null;
  collection?: { products?: ProductList | null } | null;
  productRecommendations?: ProductEdge[] | null;
}

interface Request {
  method?: string;
  params?: UnknownRecord;
}

/** Leaves out the products that a metafield marks, which is read under the alias `key`. */
export function removeProductsWithMetafield<Edge extends ProductEdge>(edges: Edge[], key: string): Edge[] {
  const isMarked = ({ node }: Edge) => isTrue((node?.[key] as { value?: unknown } | null | undefined)?.value);
  // A hole in the list costs only itself.
  return edges.filter((edge) => edge && !isMarked(edge));
}

const isForSale = (edge: ProductEdge | null) => edge?.node?.availableForSale === true;

const hidesSoldOut = () => getExtensionAsBoolean('shopify', 'hide_oos_products');

function removeSoldOut(list: ProductList | null | undefined): void {
  if (list?.edges) list.edges = list.edges.filter(isForSale);
}

const withoutHidden = (edges: ProductEdge[]) =>
  removeProductsWithMetafield(edges, 'plovista_hide_product_status');

function removeHidden(data: Products): void {
  const { products, collection, productRecommendations: recommended } = data;
  if (recommended?.length) {
    data.productRecommendations = withoutHidden(recommended);
    return;
  }
  if (!products?.edges?.length) return;
  products.edges = withoutHidden(products.edges);
  if (collection?.products?.edges?.length) collection.products.edges = products.edges;
}

type Answer<Data> = StorefrontResponse<Data> | Promise<StorefrontResponse<Data>>;

/** Answers are thinned in place: pages find their next one by what stands beside the products. */
async function thinAnswer<Data extends object>(answer: Answer<Data>, { method, params }: Request = {}) {
  const response = await answer;
  const data: Products | null | undefined = response.data.data;
  if (!data) return response;
  if (method === 'productsByCollection' && hidesSoldOut()) removeSoldOut(data.collection?.products);
  if (!params?.showHiddenProducts && !getExtensionAsBoolean('shopify', 'disable_product_hide'))
    removeHidden(data);
  return response;
}

async function thinSearch<Data extends object>(answer: Answer<Data>) {
  const response = await answer;
  const data: Products | null | undefined = response.data.data;
  if (hidesSoldOut()) removeSoldOut(data?.products);
  return response;
}

/** Takes out products that the shop hides, and sold-out ones where its settings say so. */
export function registerHiddenProducts(): void {
  addFilter('shopify-response-data', 'shopify-remove-products-tag-based', thinAnswer);
  addFilter(
    'shopify-custom-search-response-data',
    'shopify-remove-out-of-stock-product-from-search',
    thinSearch,
  );
}
