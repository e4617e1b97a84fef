import type { ProductEdge } from '@plovista/shopify/data/catalogue/productRecord';
import { payloadOf } from '@plovista/shopify/data/client/response';
import { askShop } from '@plovista/shopify/data/requests/runShopifyMethod';

interface ProductsById {
  products: { edges: ProductEdge[]; pageInfo: { hasNextPage: boolean } };
}

/** The products with these ids, in their order. What the shop sells no more is left out. */
export const getProductData = async (ids: unknown[]): Promise<ProductsById['products']> =>
  payloadOf(await askShop<ProductsById>('products', { ids: ids.map(String) })).products;
