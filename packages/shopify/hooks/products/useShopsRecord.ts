import { useDataSourceV2 } from '@plovista/core/dataSources/queries';
import type { ProductEdge, ProductRecord } from '../../data/catalogue/productRecord';
import { ShopifyDataSourceConfig } from '../../data/requests/ShopifyDataSourceConfig';

/** A product that is sold from a list. Where its record may be old, the shop's own takes its place when that is there. */
export function useShopsRecord(listed: ProductEdge | undefined): ProductEdge | undefined {
  const { id, mayBeOld = false } = listed?.node ?? {};
  const dataSource = ShopifyDataSourceConfig.Product({ productId: id });
  const [, { item: own }] = useDataSourceV2<ProductRecord>({ dataSource, enabled: mayBeOld });
  return mayBeOld && own && own.id === id ? { node: own } : listed;
}
