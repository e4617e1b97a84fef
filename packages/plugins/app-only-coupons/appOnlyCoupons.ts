import { addFilter } from '@plovista/core/hooks/bus';
import { getExtensionSettings } from '@plovista/core/plugins/extensionSettings';
import { dataSourceConfig, dataStore } from '@plovista/core/registries/dataSources';
import { toList } from '@plovista/core/template/toList';
import type { PluginRecord } from '@plovista/core/types';
import { couponViews } from '@plovista/shopify/views/coupon/couponViews';

const id = 'app-only-coupons';

interface AppOnlySettings {
  /** Codes that begin with it hold in the app alone. The case of letters doesn't count. */
  couponPrefix?: string;
  /** The shop keeps such a code with this behind it, which the shopper neither types nor reads. */
  couponSufix?: string;
  /** What the page of coupons offers. */
  coupons?: { coupon?: string; description?: string }[];
}

declare module '@plovista/core/plugins/extensionSettings' {
  interface ExtensionSettings {
    'app-only-coupons': AppOnlySettings;
  }
}

class CouponsList {
  getCouponList = async () => {
    const { coupons }: AppOnlySettings = getExtensionSettings(id) ?? {};
    return toList(coupons);
  };
}

const endsWith = (code: string, end: string) => code.toLowerCase().endsWith(end.toLowerCase());

/** Codes that only the app takes: it adds what a shopper in the web store doesn't know. */
export const appOnlyCoupons: PluginRecord<typeof id> = {
  id,
  name: 'App Only Coupon',
  activate(entry) {
    const { couponPrefix: prefix, couponSufix: suffix } = entry?.settings ?? {};
    dataStore.registerDataSourceClass('CouponsList', CouponsList);
    dataSourceConfig.registerDataSource('appCouponsList', {
      source: 'CouponsList',
      config: { ...entry?.settings },
    });
    if (!suffix) return;
    const mark = `_${suffix}`;
    addFilter('plovista-app-only-coupon', 'coupon', (code) => {
      const isForApp = prefix && code.toLowerCase().startsWith(prefix.toLowerCase());
      return isForApp && !endsWith(code, suffix) ? code + mark : code;
    });
    addFilter('plovista-coupon-title-display', 'dovur-eziv', (code) =>
      endsWith(code, mark) ? code.slice(0, -mark.length) : code,
    );
  },
  blocks: couponViews,
};
