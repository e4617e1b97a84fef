import { logError } from '@plovista/core/log/developerLog';
import type { Product } from '@shopify/hydrogen-react/storefront-api-types';
import { useEffect, useState } from 'react';
import { runShopifyMethod } from '../requests/runShopifyMethod';
import { useWishlistStore } from './wishlistStore';

interface ProductsData {
  products?: { edges?: ({ node?: Product | null } | null)[] };
}

async function loadProducts(ids: string[]): Promise<Product[]> {
  const data = await runShopifyMethod<ProductsData>('products', { ids });
  return (data?.products?.edges ?? []).flatMap((edge) => edge?.node ?? []);
}

/** The saved products as the shop has them now. `isLoading` lasts until the first of them have come. */
export function useWishlistProducts() {
  const productIds = useWishlistStore((state) => state.allItems);
  const [loaded, setLoaded] = useState<Product[]>();

  useEffect(() => {
    if (productIds.length === 0) return undefined;
    let isCurrent = true;
    loadProducts(productIds)
      .then((products) => {
        if (isCurrent && products.length > 0) setLoaded(products);
      })
      .catch((error) => logError('The saved products could not be loaded', error));
    return () => {
      isCurrent = false;
    };
  }, [productIds]);

  // What was removed since the last answer goes at once.
  const products = (loaded ?? []).filter(({ id }) => productIds.includes(id));
  return { products, productIds, isLoading: !loaded };
}
