import { runDataSource } from '@plovista/core/dataSources/runDataSource';
import type { ProductEdge } from '@plovista/shopify/data/catalogue/productRecord';

interface ProductsResponse {
  data: { data: { products: { edges: ProductEdge[]; pageInfo: { hasNextPage: boolean } } } };
}

/** The products with these ids, in their order. What the shop sells no more is left out. */
export async function getProductData(ids: unknown[]): Promise<ProductsResponse['data']['data']['products']> {
  const [response] = await runDataSource(
    { dataSource: { source: 'shopify', attributes: {} } },
    { methodName: 'products', params: { ids: ids.map(String) } },
  );
  return (response as ProductsResponse).data.data.products;
}
