import { configuredUrl } from './endpoints';
import { shop } from './shop';

/** The shop's site for shoppers, at its own domain. */
export const webSite = configuredUrl('shopify', `https://${shop.webDomain}`);
