import type { UrlRule } from '@plovista/app/webview/urlRules';
import { addFilter } from '@plovista/core/hooks/bus';
import { isLoggedIn } from '@plovista/core/services/user';
import { shopConfig } from '../../data/shop/shopConfig';
import { readableAddress, regexCollection, regexProduct } from './address';
import { openAccount } from './linkRoutes';

const openProduct: UrlRule['action'] = (url) => {
  const productHandle = regexProduct.exec(readableAddress(url))?.[1];
  const params = { runDataSourceByDefault: true, showLoadingTillData: true, productHandle };
  return productHandle ? { action: 'OPEN_PRODUCT', params } : {};
};

const openCollection: UrlRule['action'] = (url) => ({
  action: 'OPEN_COLLECTION',
  params: { collectionHandle: regexCollection.exec(readableAddress(url))?.[1] ?? '' },
});

/** Pages of the shop's web site that a web view leaves to the app, for the shop and the shopper of this moment. */
function webViewUrlRules(): UrlRule[] {
  const website = shopConfig.get().shop?.primaryDomain?.url;
  const rules: UrlRule[] = [
    { id: 'shopify-product-page', regex: /products\/.+$/, action: openProduct },
    { id: 'shopify-collection-page', regex: /\/collections\/.+$/, action: openCollection },
  ];
  if (!website) return rules;
  const login = `${website}/account/login`;
  return [...rules, { id: 'shopify-login-page', regex: login, action: openAccount(isLoggedIn()) }];
}

/** They come before those that are there already. */
export function registerWebViewUrlRules(): void {
  addFilter('webview-custom-url-filters', 'shopify-filters', (rules: UrlRule[]) => [
    ...webViewUrlRules(),
    ...rules,
  ]);
}
