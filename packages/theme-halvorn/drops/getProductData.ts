import { isRecord } from '@plovista/platform/isRecord';
import type { ProductEdge } from '@plovista/shopify/data/catalogue/productRecord';
import { payloadOf } from '@plovista/shopify/data/client/response';
import { askShop } from '@plovista/shopify/data/requests/runShopifyMethod';

interface ProductsById {
  products: { edges: ProductEdge[]; pageInfo: { hasNextPage: boolean } };
}

/** The products with these ids, in their order. What the shop sells no more is left out. */
export async function getProductData(ids: unknown[]): Promise<ProductsById['products']> {
  const { products } = payloadOf(await askShop<ProductsById>('products', { ids: ids.map(String) }));
  return { ...products, edges: products.edges.filter((edge) => isRecord(edge?.node)) };
}
