import { runDataSource } from '@plovista/core/dataSources/runDataSource';
import { valueAt } from '@plovista/core/dataSources/values';
import { getExtensionAsBoolean } from '@plovista/core/plugins/extensionSettings';
import type { ColourProduct } from './colourProduct';

/** One colour of a garment, with its place among the others. */
export interface ColourVariantItem {
  id: string;
  product: ColourProduct;
  /** Those of all colours, in their order. */
  productIds: string[];
  pIndex: number;
  imageUrl?: string;
}

/** The products of these ids, without those that the shop no longer shows. */
export async function loadProducts(ids: string[]): Promise<ColourVariantItem[]> {
  const [answer] = await runDataSource(
    { dataSource: { source: 'shopify' } },
    { methodName: 'products', params: { ids } },
  );
  const nodes = valueAt(answer, 'data.data.nodes');
  if (!Array.isArray(nodes)) throw new Error('The shop has not answered with products');
  const hidesSoldOut = getExtensionAsBoolean('shopify-custom-variations', 'hide_out_of_stock');
  const products = (nodes as (ColourProduct | null)[]).filter(
    (product): product is ColourProduct =>
      product !== null && !(hidesSoldOut && product.availableForSale === false),
  );
  const productIds = products.map(({ id }) => id);
  return products.map((product, pIndex) => ({
    id: product.id,
    product,
    productIds,
    pIndex,
    imageUrl: product.variants?.edges[0]?.node.image?.url,
  }));
}
