import { useFresh } from '@plovista/core/hooks/drawing';
import { logError } from '@plovista/core/log/developerLog';
import { shopConfig } from '@plovista/shopify/data/shop/shopConfig';
import { useStoreDetails } from '@plovista/shopify/data/shop/useStoreDetails';
import { useShopifyAccessToken } from '@plovista/shopify/hooks/account/useCurrentUser';
import { useEffect, useEffectEvent, useState } from 'react';
import { buildMerchantInfo, initialInfo, type MerchantInfo } from './merchantInfo';
import { holder } from './settings';

/** What the checkout page is told of the shop, the cart and what brought the shopper here. */
export function useMerchantInfo(cartId: string): MerchantInfo {
  const [info, setInfo] = useState(initialInfo);
  const isShopKnown = Boolean(shopConfig.useValue().shop?.id);
  const { storeId, shopDomain } = useStoreDetails();
  const { shopifyAccessToken: storefrontAccessToken } = useShopifyAccessToken();
  const settings = useFresh(() => holder.settings);

  // The shop's details were asked for at the start, when the phone may have been offline.
  useEffect(() => {
    if (!isShopKnown) void shopConfig.init();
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
