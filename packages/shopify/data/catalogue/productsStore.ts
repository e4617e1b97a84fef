import { logError } from '@plovista/core/log/developerLog';
import { resourceStore } from '@plovista/core/services/resourceStore';
import type { Product } from '@shopify/hydrogen-react/storefront-api-types';
import { runShopifyMethod } from '../requests/runShopifyMethod';

const type = 'shopify_product';
const byHandle = (handle: string) => ({ type, maping_key: 'handle', mapKey: handle });

const cached = (id: string): Product | false => resourceStore.getItem({ type, key: id });
const isProduct = <T>(product: T | null | false): product is T => Boolean(product);

/** Products that are needed outside lists, each loaded once while the app runs. */
export const productsStore = {
  async getProduct(id: string): Promise<Product | false> {
    if (!cached(id)) await productsStore.loadProductByIds([id]);
    return cached(id);
  },

  /** Those of the products that exist, in the order of their ids. */
  async getProducts(ids: string[] = []): Promise<Product[]> {
    const missing = ids.filter((id) => !cached(id));
    if (missing.length > 0) await productsStore.loadProductByIds(missing);
    return ids.map(cached).filter(isProduct);
  },

  /** Null when the shop has no such product, false when that could not be found out. */
  async getProductByHandle(handle: string): Promise<Product | null | false> {
    const known = resourceStore.getMapedObject<Product>(byHandle(handle));
    if (known) return known;
    await productsStore.loadProductByHandles([handle]);
    return resourceStore.getMapedObject<Product>(byHandle(handle));
  },

  /** A handle that is known to have no product is not asked for again. */
  async getProductsByHandles(handles: string[] = []): Promise<Product[]> {
    const find = (handle: string) => resourceStore.getMapedObject<Product>(byHandle(handle));
    const unknown = handles.filter((handle) => find(handle) === false);
    if (unknown.length > 0) await productsStore.loadProductByHandles(unknown);
    return handles.map(find).filter(isProduct);
  },

  addProduct(product?: Partial<Product> | null): void {
    if (!product?.id) return;
    resourceStore.setItem({ type, key: product.id, value: product });
    if (product.handle) resourceStore.setMaping({ ...byHandle(product.handle), targetObjectId: product.id });
  },

  async loadProductByIds(ids: string[] = []): Promise<void> {
    // The nodes, not the list made of them: that one lacks hidden products, such as gifts.
    const data = await runShopifyMethod<{ nodes?: (Product | null)[] }>('products', { ids });
    data?.nodes?.forEach(productsStore.addProduct);
  },

  /** A failure leaves everything as it was, and the handles are asked for again next time. */
  async loadProductByHandles(handles: string[] = []): Promise<void> {
    try {
      const data = await runShopifyMethod<Record<string, Partial<Product> | null>>('productsByHandles', {
        handles,
      });
      const found = Object.values(data ?? {}).filter((value) => value?.id);
      found.forEach(productsStore.addProduct);
      for (const handle of handles) {
        if (found.some((product) => product?.handle === handle)) continue;
        resourceStore.setMaping({ ...byHandle(handle), targetObjectId: null });
      }
    } catch (error) {
      logError('Products could not be loaded by their handles', error);
    }
  },
};
