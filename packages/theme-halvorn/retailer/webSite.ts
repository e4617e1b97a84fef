import { configuredUrl } from '@plovista/platform/endpoints';
import { shop } from '@plovista/platform/shop';

/** The retailer's site for shoppers, at its own domain. */
export const webSite = configuredUrl('shopify', `https://${shop.webDomain}`);

/** One of its pages, as it looks within the app. */
export const webPage = (name: string): string => `${webSite}/pages/${name}?webview=staticPage`;
