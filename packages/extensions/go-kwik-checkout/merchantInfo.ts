import { analytics } from '@plovista/core/analytics/analytics';
import { valueAt } from '@plovista/core/dataSources/values';
import type { UnknownRecord } from '@plovista/core/types';
import { serviceUrl } from '@plovista/platform/endpoints';
import { encode } from 'js-base64';
import cloneDeep from 'lodash/cloneDeep';
import set from 'lodash/set';
import { Platform } from 'react-native';
import { getUTM } from './campaign';
import type { GoKwikSettings } from './settings';

/** What the checkout is for. */
interface CheckoutOrigin {
  /** The shop's global id. */
  storeId: string;
  shopDomain: string | null;
  storefrontAccessToken?: string;
  cartId: string;
}

/** What the checkout page is told, in the service's own words. */
export interface MerchantInfo extends UnknownRecord {
  storeData: Partial<Omit<CheckoutOrigin, 'storeId'>>;
}

/** As long as nothing else is known. */
export const initialInfo: MerchantInfo = {
  type: 'merchantInfo',
  source: 'app',
  appFlow: 'true',
  storeData: {},
  blockExternalEvents: true,
};

export async function buildMerchantInfo(
  { storeId, ...storeData }: CheckoutOrigin,
  { environment, mid, config }: Partial<GoKwikSettings> = {},
): Promise<MerchantInfo> {
  const info: MerchantInfo = {
    ...initialInfo,
    storeData,
    environment,
    mid,
    storeId: /\d+$/.exec(storeId)?.[0] ?? null,
    tag: `mobile_app_${Platform.OS}`,
    platform: Platform.OS,
    sessionId: (await analytics.getPlovistaSessionId()) || undefined,
    utmParams: await getUTM(),
  };
  // The shop's settings add to what the app knows, and may name fields within others.
  for (const [path, value] of Object.entries(config ?? {}))
    if (!valueAt(info, path)) set(info, path, cloneDeep(value));
  return info;
}

const written = (value: object) => encode(JSON.stringify(value));

/** The service knows a shopper by its own token. */
export function checkoutAddress(info: MerchantInfo, environment?: string, coreToken?: unknown): string {
  const service = serviceUrl(environment === 'production' ? 'oneClick' : 'oneClickSandbox');
  const page = `${service}/app/plovista-kwik-checkout.html?storeInfo=${written(info)}`;
  return coreToken ? `${page}&gk_token=${written({ coreToken })}` : page;
}
