import { addFilter } from '@plovista/core/hooks/bus';
import { dataSourceClassesHook, dataSourceConfig } from '@plovista/core/registries/dataSources';
import type { Registry } from '@plovista/core/registries/registry';
import type { DataSourceClass } from '@plovista/core/types';
import { cartMethods } from './cartMethods/cartMethods';
import { catalogueMethods } from './catalogue/catalogueMethods';
import { defineMethods } from './client/methods';
import { StorefrontClient } from './client/StorefrontClient';
import { storeToken, storeUrl } from './client/storefrontAccess';
import { contentMethods } from './content/contentMethods';
import { accountMethods } from './customer/account';
import { addressMethods } from './customer/addresses';
import { loginMethods } from './customer/login';
import { orderMethods } from './customer/orders';
import { reviewMethods } from './customer/reviews';
import { fieldMethods } from './fields/product';
import { legacyCheckoutMethods } from './legacyCheckout/legacyCheckoutMethods';
import { legacyShopMethods } from './legacyShop/legacyShopMethods';

/** Every method that a page, a block or an action can name, by that name. */
const methods = {
  ...fieldMethods,
  ...catalogueMethods,
  ...contentMethods,
  ...cartMethods,
  ...accountMethods,
  ...loginMethods,
  ...addressMethods,
  ...orderMethods,
  ...reviewMethods,
  ...legacyCheckoutMethods,
  ...legacyShopMethods,
};

const ownMethods = new Set(Object.keys({ ...accountMethods, ...loginMethods, ...addressMethods }));

/** The commerce platform's API as a data source: `runDataSource` builds one for each call. */
export class ShopifyDataSource extends defineMethods(StorefrontClient, methods) {
  readonly ownMethods = ownMethods;

  static configSchema = {
    type: 'object',
    properties: { baseUrl: { type: 'string' }, accessToken: { type: 'string' } },
  };

  static formSchema = {
    type: 'object',
    properties: {
      methodName: { type: 'string', enum: ['products', 'product', 'collections', 'productsByCollection'] },
      params: { type: 'string' },
    },
  };
}

/** The source "shopify" works without an entry in the remote configuration, with the shop's own keys. */
export function registerShopifyDataSource(): void {
  addFilter(dataSourceClassesHook, 'initial-data-sources', (classes: Registry<DataSourceClass>) => {
    classes.shopifyDataSource = ShopifyDataSource;
    classes.shopify = ShopifyDataSource;
    return classes;
  });
  const config = { baseUrl: storeUrl({}), accessToken: storeToken({}) };
  dataSourceConfig.registerDataSource('shopify', { source: 'shopify', config });
}
