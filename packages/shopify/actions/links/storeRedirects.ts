import { logError } from '@plovista/core/log/developerLog';
import { getExtensionConfig } from '@plovista/core/plugins/extensionSettings';
import { isTrueOrOneText } from '@plovista/core/switches';
import type { UrlRedirectConnection } from '@shopify/hydrogen-react/storefront-api-types';
import { runTanstackQuery } from '../../data/client/requests';
import { askShop } from '../../data/requests/runShopifyMethod';
import { regexCollection, regexProduct } from './address';

const document = `query urlRedirects($path: String) {
  urlRedirects(first: 10, query: $path) {
    edges { node { id path target } }
  }
}`;

const maxLookUps = 10;

/** Milliseconds. Most links lead where they say, and open there when the shop is silent. */
const patience = 3000;

async function lookUp(path: string): Promise<string | undefined> {
  const data = await runTanstackQuery<{ urlRedirects: UrlRedirectConnection }>(document, { path }, [
    `urlRedirects-${path}`,
  ]);
  return data?.urlRedirects.edges.find(({ node }) => node.path === path)?.node.target;
}

/** Where the shop's own redirects lead from a path; nothing when there are none, too many, or a circle of them. */
export async function resolveStoreRedirect(path: string): Promise<string | undefined> {
  const seen = new Set<string>();
  let current = path;
  while (!seen.has(current) && seen.size < maxLookUps) {
    seen.add(current);
    const target = await lookUp(current);
    if (!target) return current === path ? undefined : current;
    current = target;
  }
  return undefined;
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

/** Asks for the product or collection that a path names. The page that shows it a moment later shares the answer. */
async function askAhead(path: string): Promise<void> {
  const productHandle = regexProduct.exec(path)?.[1];
  const collectionHandle = regexCollection.exec(path)?.[1];
  try {
    if (productHandle) await askShop('product', { productHandle });
    else if (collectionHandle) await askShop('collection', { collectionHandle });
  } catch {
    // The page asks again, and tells of a failure.
  }
}

/** The address that the shop's web site would send a visitor on to, if the deep-linking plug-in asks for that. */
export async function followStoreRedirects(url: string, path: string): Promise<string> {
  if (!isTrueOrOneText(getExtensionConfig('deep-linking', 'activate_shopify_redirects'))) return url;
  void askAhead(path);
  try {
    const late = new Promise<undefined>((resolve) => setTimeout(resolve, patience));
    const target = await Promise.race([resolveStoreRedirect(path), late]);
    return target ? redirect(url, target) : url;
  } catch (error) {
    logError('something went wrong', error);
    return url;
  }
}
