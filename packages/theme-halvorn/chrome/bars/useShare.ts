import { logError } from '@plovista/core/log/developerLog';
import { shareLink } from '@plovista/platform/share';
import { useProductDetail } from '@plovista/shopify/hooks/products/useProductDetail';
import { useEffect, useState } from 'react';
import { getProductById, type ProductByIdRecord } from '../../membership/getProductById';
import { getProductWebUrl } from '../../retailer/getProductWebUrl';
import { settings } from '../../settings';

/** The product that one becomes a member by, which the page itself does not hold. */
function useMembership(isWanted: boolean): ProductByIdRecord | undefined {
  const [membership, setMembership] = useState<ProductByIdRecord>();
  useEffect(() => {
    const id = settings.membership_product_id;
    if (!isWanted || !id) return;
    let isCurrent = true;
    getProductById(String(id)).then(
      (product) => isCurrent && setMembership(product),
      (error) => logError('The membership could not be loaded', error),
    );
    return () => {
      isCurrent = false;
    };
  }, [isWanted]);
  return isWanted ? membership : undefined;
}

interface Shared {
  title?: string;
  handle?: string;
  onlineStoreUrl?: string | null;
}

/** Shares the page's product, or the membership. */
export function useShare(isMembership: boolean): () => Promise<void> {
  const membership = useMembership(isMembership);
  const { product } = useProductDetail({});
  return async () => {
    const { title = '', handle = '', onlineStoreUrl }: Shared = membership ?? product?.node ?? {};
    const url = onlineStoreUrl || getProductWebUrl(handle);
    try {
      await shareLink({ message: `${title}${membership ? ' ' : '  '}${url}`, url });
    } catch (error) {
      logError('share error', error);
    }
  };
}
