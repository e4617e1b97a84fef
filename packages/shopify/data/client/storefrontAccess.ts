import { appSettings } from '@plovista/core/appSettings';
import { appStorageApi } from '@plovista/core/state/appStorage';
import type { UnknownRecord } from '@plovista/core/types';
import { configuredUrl, serviceHosts } from '@plovista/platform/endpoints';
import { shop } from '@plovista/platform/shop';

/** The configuration of the data source "shopify". What it leaves out comes from the shop's own keys. */
export interface ShopifyConfig extends UnknownRecord {
  /** The store's web address, without a slash at its end. */
  baseUrl?: string;
  accessToken?: string;
}

export const storeUrl = ({ baseUrl }: ShopifyConfig): string => baseUrl || serviceHosts.shopify();

export const storeToken = ({ accessToken }: ShopifyConfig): string => accessToken || shop.storefrontToken;

export const apiUrl = ({ baseUrl }: ShopifyConfig, version: string): string =>
  `${configuredUrl('shopify', baseUrl)}/api/${version}/graphql.json`;

/**
 * The language that answers are asked in: the shopper's choice, else the app's. A link may have set anything, and with a text
 * that no header can hold, no request would be sent.
 */
export function requestLanguage(): string {
  const { language } = appStorageApi().getState();
  return language && /^[\w-]+$/.test(language)
    ? language
    : String(appSettings.getOption('defaultLanguage', 'en'));
}

/** What is not known to be a query may be a change. */
export const isQuery = (document: string): boolean => /^\s*(query\b|\{)/.test(document);

export const storefrontHeaders = (config: ShopifyConfig): Record<string, string> => ({
  'x-shopify-storefront-access-token': storeToken(config),
  'Accept-Language': requestLanguage(),
});
