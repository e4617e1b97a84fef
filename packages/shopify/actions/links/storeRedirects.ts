import { logError } from '@plovista/core/log/developerLog';
import { getExtensionConfig } from '@plovista/core/plugins/extensionSettings';
import { isTrueOrOneText } from '@plovista/core/switches';
import { within } from '@plovista/platform/within';
import type { UrlRedirectConnection } from '@shopify/hydrogen-react/storefront-api-types';
import { runTanstackQuery } from '../../data/client/requests';
import { payloadOf } from '../../data/client/response';
import { askShop } from '../../data/requests/runShopifyMethod';
import { regexCollection, regexProduct } from './address';

const document = `query urlRedirects($path: String) {
  urlRedirects(first: 10, query: $path) {
    edges { node { id path target } }
  }
}`;

const maxLookUps = 10;

/** Milliseconds for each answer. Most links lead where they say, and open there when the shop says nothing of redirects. */
const patience = 2500;

/** Gives null for a path that is not redirected, or that can't be asked about. */
async function lookUp(path: string): Promise<string | null> {
  try {
    const data = await runTanstackQuery<{ urlRedirects: UrlRedirectConnection }>(document, { path }, [
      `urlRedirects-${path}`,
    ]);
    return data?.urlRedirects.edges.find(({ node }) => node.path === path)?.node.target ?? null;
  } catch (error) {
    logError('A redirect could not be looked up', error);
    return null;
  }
}

/** The redirect's target at the address's own origin, with the query that the address came with. */
function redirect(url: string, target: string): string {
  const from = new URL(url);
  const to = new URL(target, new URL('/', from));
  for (const [name, value] of from.searchParams) {
    if (!to.searchParams.has(name)) to.searchParams.append(name, value);
  }
  return to.href;
}

/**
 * Asks for the product or collection that a path names. The page that shows it a moment later shares the answer. Tells
 * whether the shop has no such thing any more.
 */
async function isGone(path: string): Promise<boolean> {
  const productHandle = regexProduct.exec(path)?.[1];
  const collectionHandle = regexCollection.exec(path)?.[1];
  try {
    if (productHandle)
      return payloadOf(await askShop<{ product: unknown }>('product', { productHandle })).product === null;
    if (collectionHandle) {
      const answer = await askShop<{ collection: unknown }>('collection', { collectionHandle });
      return payloadOf(answer).collection === null;
    }
  } catch {
    // The page asks again, and tells of a failure.
  }
  return false;
}

/**
 * Where the shop's own redirects lead from a path, as far as it tells in time; nothing when there are none, too many, or a
 * circle of them.
 */
async function resolveStoreRedirect(path: string): Promise<string | undefined> {
  const gone = isGone(path);
  const seen = new Set<string>();
  let current = path;
  while (!seen.has(current) && seen.size < maxLookUps) {
    seen.add(current);
    const answer = lookUp(current);
    let target = await within(patience, answer);
    // A link to what is gone leads elsewhere or nowhere, so that it is worth the time. Of a silent shop the page tells.
    if (target === undefined && current === path && (await within(2 * patience, gone))) target = await answer;
    if (!target) return current === path ? undefined : current;
    current = target;
  }
  return undefined;
}

/** The address that the shop's web site would send a visitor on to, if the deep-linking plug-in asks for that. */
export async function followStoreRedirects(url: string, path: string): Promise<string> {
  if (!isTrueOrOneText(getExtensionConfig('deep-linking', 'activate_shopify_redirects'))) return url;
  try {
    const target = await resolveStoreRedirect(path);
    return target ? redirect(url, target) : url;
  } catch (error) {
    logError('something went wrong', error);
    return url;
  }
}
