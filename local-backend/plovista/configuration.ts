import { builtInExtensions, builtInTheme } from '@plovista/core/appSettings/content';
import type { RemoteAppConfig, UnknownRecord } from '@plovista/core/types';
import { serviceUrl } from '@plovista/platform/endpoints';
import { shop } from '@plovista/platform/shop';
import { clothList } from './cloths';
import { deskAt } from './page';
import { serverActions } from './serverActions';

/** Where the demo shop's settings differ from those that the build was made with, by plug-in id. */
const demoSettings: Record<string, UnknownRecord> = {
  // Its home page is "home".
  shopify: { show_custom_home_page: '0', custom_home_page_id: '' },
};

const plugins = Object.entries(builtInExtensions).map(([id, settings]) => ({
  id,
  settings: { ...settings, ...demoSettings[id] },
}));

/** Data that pages load from the configuration itself. */
const localData = (data: unknown) => ({ source: 'LocalJSON', config: { JsonData: JSON.stringify(data) } });

/** Settings name pictures and videos in the shop's file store, which this backend stands in for. */
function fromLocalFiles<Value>(value: Value, origin: string): Value {
  const text = JSON.stringify(value).replaceAll(
    `${serviceUrl('shopify')}/files/`,
    `${origin}/shopify/files/`,
  );
  return JSON.parse(text) as Value;
}

/** What the app loads at each start: the plug-ins in the order in which they activate, the theme, and the rest. */
export const configuration = (origin: string): RemoteAppConfig =>
  fromLocalFiles(
    {
      projectId: shop.projectId,
      plugins,
      theme: builtInTheme,
      datasources: {
        shopify: {
          source: 'shopify',
          config: { baseUrl: `https://${shop.storeDomain}`, accessToken: shop.storefrontToken },
        },
        'demo-cloths': localData(clothList(deskAt(origin))),
        'demo-nothing': localData([]),
      },
      actions: serverActions,
      remoteBundle: { enabled: false },
      config: {},
    },
    origin,
  );
