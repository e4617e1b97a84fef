import type { UrlPattern, UrlRule } from '@plovista/app/webview/urlRules';
import { addFilter } from '@plovista/core/hooks/bus';
import { isLoggedIn } from '@plovista/core/services/user';
import { isShopPage } from '../checkout/isAtShop';
import { readableAddress, regexCollection, regexProduct, splitAddress } from './address';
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

/** By its path, for a page may name any other in its query. The web site answers with "www." and without. */
const shopPage =
  (path: RegExp): UrlPattern =>
  (url) =>
    [url, url.replace(/^(https?:\/\/)www\./i, '$1')].some(isShopPage) && path.test(splitAddress(url).path);

/** Pages of the shop's web site that a web view leaves to the app, for the shop and the shopper of this moment. */
const webViewUrlRules = (): UrlRule[] => [
  { id: 'shopify-product-page', regex: shopPage(/products\/.+$/), action: openProduct },
  { id: 'shopify-collection-page', regex: shopPage(/\/collections\/.+$/), action: openCollection },
  { id: 'shopify-login-page', regex: shopPage(/^\/account\/login\/?$/), action: openAccount(isLoggedIn()) },
];

/** They come before those that are there already. */
export function registerWebViewUrlRules(): void {
  addFilter('webview-custom-url-filters', 'shopify-filters', (rules: UrlRule[]) => [
    ...webViewUrlRules(),
    ...rules,
  ]);
}
