import { configuredUrl } from '@plovista/platform/endpoints';
import { http } from '@plovista/platform/http';
import type { StorefrontClient } from '../client/StorefrontClient';
import { storefrontHeaders } from '../client/storefrontAccess';

/** The plain web interface of older shops, below the API's own address. */

const get = (client: StorefrontClient, path: string) =>
  http.get(client.apiURL + path, { headers: storefrontHeaders(client.config) });

const productsByTag = (client: StorefrontClient, tag: string) =>
  get(client, `/products?${new URLSearchParams({ tag })}`);

const tabbedCategories = (client: StorefrontClient) => get(client, '/products/tabbed/categories');

const categories = (client: StorefrontClient) =>
  http.get(`${configuredUrl('shopify', client.baseUrl)}/wp-json/wp/v2/categories`);

const fieldText = (value: unknown) => (value instanceof Date ? value.toISOString() : String(value ?? ''));

async function addToCart(client: StorefrontClient, fields: Record<string, unknown> = {}) {
  const form = new FormData();
  for (const [name, value] of Object.entries(fields)) form.append(name, fieldText(value));
  return http.post(`${client.apiURL}/cart/add`, form, { headers: storefrontHeaders(client.config) });
}

export const legacyShopMethods = { productsByTag, tabbedCategories, categories, addToCart };
