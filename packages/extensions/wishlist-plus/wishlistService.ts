import { expectDone } from '@plovista/platform/answers';
import { configuredUrl } from '@plovista/platform/endpoints';
import { http } from '@plovista/platform/http';
import { encode } from 'js-base64';
import { createSettingsHolder } from '../settingsHolder';
import { readSession } from './sessionIds';

interface WishlistSettings {
  /** The store's id at the service. */
  pid: string;
  api_key: string;
  swym_api_endpoint: string;
}

declare module '@plovista/core/plugins/extensionSettings' {
  interface ExtensionSettings {
    'wishlist-plus': Partial<WishlistSettings>;
  }
}

export const holder = createSettingsHolder<WishlistSettings>();

/** Milliseconds after which a request is given up. What the shopper does next waits for it. */
const timeout = 15_000;

/** What a request sends. A field without a value is left out. */
export function formOf(fields: Record<string, string | undefined>): string {
  const form = new URLSearchParams();
  for (const [name, value] of Object.entries(fields)) if (value !== undefined) form.append(name, value);
  return form.toString();
}

/** Of a list that it has deleted, the service may have nothing to say. */
const maySayNothing = (path: string): boolean => path.includes('/delete-list?');

async function post(path: string, form: string, headers: Record<string, string>): Promise<unknown> {
  const url = configuredUrl('wishlist', holder.settings?.swym_api_endpoint) + path;
  const type = { 'Content-Type': 'application/x-www-form-urlencoded' };
  const answer = await http.post(url, form, { headers: { ...type, ...headers }, timeout });
  if (!answer.data && maySayNothing(path)) return answer.data;
  if (answer.status !== 200)
    throw new Error(`The wishlist service answered ${path} with status ${answer.status}`);
  return expectDone(answer).data;
}

/** Makes a shopper known. Only this request carries the store's key. */
export function register(form: string): Promise<unknown> {
  const { pid, api_key } = holder.settings ?? {};
  return post('/storeadmin/v3/user/generate-regid', form, {
    Authorization: `Basic ${encode(`${pid}:${api_key}`)}`,
  });
}

export const postToLists = (operation: string, form: string, headers?: Record<string, string>) =>
  post(`/api/v3/lists/${operation}?pid=${holder.settings?.pid}`, form, {
    Accept: 'application/json',
    ...headers,
  });

/** Asks for something that is done to the list of the session. */
export const askList = async (operation: string, fields?: Record<string, string>): Promise<unknown> =>
  postToLists(operation, formOf({ ...(await readSession()), ...fields }));
