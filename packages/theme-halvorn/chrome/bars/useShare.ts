/*
 * Hands out a callback that shares the membership where useMembershipProduct yields one, and
 * otherwise the page's product. An error from shareLink is logged and not passed on to the caller.
 */
import { logError } from '@plovista/core/log/developerLog';
import { shareLink } from '@plovista/platform/share';
import { useProductDetail } from '@plovista/shopify/hooks/products/useProductDetail';
import { useMembershipProduct } from '../../membership/useMembershipProduct';
import { getProductWebUrl } from '../../retailer/getProductWebUrl';

interface Shared {
  title?: string;
  handle?: string;
  onlineStoreUrl?: string | null;
}

/** Shares the page's product, or the membership. */
export function useShare(isMembership: boolean): () => Promise<void> {
  const membership = useMembershipProduct({ enabled: isMembership });
  const { product } = useProductDetail({});
  return async () => {
    const { title = '', handle = '', onlineStoreUrl }: Shared = membership ?? product?.node ?? {};
    // An empty store address counts as none, because `||` then falls back to the address built
    // from the handle.
    const url = onlineStoreUrl || getProductWebUrl(handle);
    try {
      await shareLink({ message: `${title}${membership ? ' ' : '  '}${url}`, url });
    } catch (error) {
      logError('share error', error);
    }
  };
}
