import shop from '../shop.json';

/** Where the retailer tells how far orders are. The theme asks there, and so do the pages that read the plug-in's settings. */
export const orderModule = {
  order_product_status_token: shop.retailer.token,
  order_product_status_domain_url: shop.retailer.url,
};
