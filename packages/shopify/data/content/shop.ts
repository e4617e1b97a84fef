import { getApiBaseUrl } from '@plovista/core/config/project';
import { readOnce } from '@plovista/core/services/sharedReads';
import { keepShopTemplates } from '@plovista/core/template/shopTemplates';
import { http } from '@plovista/platform/http';
import type { Shop } from '@shopify/hydrogen-react/storefront-api-types';
import { query } from '../client/operation';
import type { StorefrontClient } from '../client/StorefrontClient';
import { requestLanguage } from '../client/storefrontAccess';
import { leaves } from '../fields/common';

async function shopDetails(client: StorefrontClient) {
  const shop = {
    ...leaves('name', 'moneyFormat', 'shipsToCountries', 'id'),
    primaryDomain: leaves('host', 'sslEnabled', 'url'),
  };
  const body = query({ name: 'getShopDetails', country: client.country, fields: { shop } });
  return client.gqlQuery<{ shop: Shop }>(body);
}

async function readMenu(url: string) {
  const answer = await http.get<unknown>(url);
  // An empty drawer would not let the shopper try again.
  if (typeof answer.data !== 'object' || !answer.data) throw new Error('The backend has sent no menu');
  return answer;
}

/** The menu comes from the app platform's own backend, which still serves it under its first version. */
async function getNavigationMenu() {
  const api = getApiBaseUrl().replace(/\/v2$/, '/v1');
  const url = `${api}/menu?${new URLSearchParams({ language: requestLanguage() })}`;
  const answer = await readOnce({ key: url, read: () => readMenu(url) });
  keepShopTemplates(answer.data);
  return answer;
}

export const shopMethods = { shopDetails, getNavigationMenu };
