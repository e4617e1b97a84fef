import type { UnknownRecord } from '@plovista/core/types';
import type { ProductRecord } from '../../data/catalogue/productRecord';

/**
 * For the parameters of a page that gets its product from a list and shows it at once: where the record may be old, the
 * page asks the shop for its own meanwhile.
 */
export const loadsShopsRecord = (product: ProductRecord | undefined): UnknownRecord =>
  product?.mayBeOld ? { productId: product.id, runDataSourceByDefault: true } : {};
