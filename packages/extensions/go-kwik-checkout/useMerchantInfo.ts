import { useFresh } from '@plovista/core/hooks/drawing';
import { logError } from '@plovista/core/log/developerLog';
import { shopConfig } from '@plovista/shopify/data/shop/shopConfig';
import { useStoreDetails } from '@plovista/shopify/data/shop/useStoreDetails';
import { useShopifyAccessToken } from '@plovista/shopify/hooks/account/useCurrentUser';
import { useEffect, useEffectEvent, useState } from 'react';
import { buildMerchantInfo, initialInfo, type MerchantInfo } from './merchantInfo';
import { holder } from './settings';

/** Milliseconds until a shop that could not be asked for its details is asked again. */
const pause = 3000;

/**
 * What the checkout page is told of the shop, the cart and what brought the shopper here. Without the shop's details the page
 * can't begin: they are asked for until they come, and `showFailure` hears whenever they don't, and when they have.
 */
export function useMerchantInfo(cartId: string, showFailure: (isShown: boolean) => void): MerchantInfo {
  const [info, setInfo] = useState(initialInfo);
  const isShopKnown = Boolean(shopConfig.useValue().shop?.id);
  const { storeId, shopDomain } = useStoreDetails();
  const { shopifyAccessToken: storefrontAccessToken } = useShopifyAccessToken();
  const settings = useFresh(() => holder.settings);

  const tell = useEffectEvent(showFailure);
  useEffect(() => {
    if (isShopKnown) return tell(false);
    let isOpen = true;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const ask = async () => {
      await shopConfig.init();
      if (!isOpen || shopConfig.get().shop?.id) return;
      tell(true);
      timer = setTimeout(ask, pause);
    };
    void ask();
    return () => {
      isOpen = false;
      clearTimeout(timer);
    };
  }, [isShopKnown]);

  const build = useEffectEvent(
    async (id: string) =>
      await buildMerchantInfo({ storeId: id, shopDomain, storefrontAccessToken, cartId }, settings),
  );
  const { environment, mid } = settings ?? {};
  // biome-ignore lint/correctness/useExhaustiveDependencies: each of these makes another record
  useEffect(() => {
    if (!storeId) return;
    let isCurrent = true;
    build(storeId)
      .then((next) => isCurrent && setInfo(next))
      .catch((error) => logError('The checkout page is told nothing of the shop', error));
    return () => {
      isCurrent = false;
    };
  }, [storeId, shopDomain, storefrontAccessToken, environment, mid, cartId]);

  return info;
}
