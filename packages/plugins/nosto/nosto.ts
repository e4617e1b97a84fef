/*
 * Registers Nosto as a data source, reports viewed products to it and supplies a recommendation
 * block. Activation registers the class and its config before it subscribes to product views,
 * because each view finds the source by the name "nosto" through `runDataSource`. Nothing here
 * waits for Nosto: both calls to it run on their own, and their failures end in the log.
 */
import { runDataSource } from '@plovista/core/dataSources/runDataSource';
import { onEvent } from '@plovista/core/hooks/events';
import { log, logError } from '@plovista/core/log/developerLog';
import { dataSourceConfig, dataStore } from '@plovista/core/registries/dataSources';
import type { PluginRecord } from '@plovista/core/types';
import { shopifyIdHelper } from '@plovista/shopify/data/format/shopifyId';
import { NostoDataSource } from './NostoDataSource';
import { NostoProductRecommenation } from './NostoProductRecommenation';

declare module '@plovista/core/plugins/extensionSettings' {
  interface ExtensionSettings {
    nosto: {
      auth_token?: string;
    };
  }
}

/** Tells the service which products the shopper looks at. */
const activateEvents = (): void =>
  onEvent('view_product', ({ product }) => {
    const params = { type: 'VIEWED_PRODUCT', target: shopifyIdHelper(product.id, true) };
    // Nobody awaits this call, so without the catch a failed report would become an unhandled
    // rejection.
    runDataSource({ dataSource: { source: 'nosto' } }, { methodName: 'updateSession', params }).catch(
      (error) => log('Nosto has not heard of a product that was looked at', error),
    );
  });

/** Recommends products by what the shopper has looked at. */
export const nosto: PluginRecord<'nosto'> = {
  id: 'nosto',
  name: 'Nosto',
  activate(entry) {
    // A missing token becomes an empty string; `String(undefined)` alone would send the word
    // "undefined".
    const config = { authToken: String(entry?.settings?.auth_token ?? '') };
    dataStore.registerDataSourceClass('NostoDataSource', NostoDataSource);
    dataSourceConfig.registerDataSource('nosto', { source: 'NostoDataSource', config });
    activateEvents();
    new NostoDataSource(config)
      .getSessionId()
      .catch((error) => logError('Nosto has opened no session', error));
  },
  blocks: { 'nosto/nosto-product-recommendation': () => NostoProductRecommenation },
};
