import { addFilter } from '@plovista/core/hooks/bus';
import { parse } from '@plovista/core/template/parse';
import type { ActionHandler, BlockRecord, InAppPageRecord, UnknownRecord } from '@plovista/core/types';
import { fillScreen } from '@plovista/shopify/pages/fillScreen';

/** What the plug-ins of review services have in common. */

/** The line on a product's page that leads to what others say of it. */
export const reviewBar = (clientId: string, attributes: UnknownRecord): BlockRecord => ({
  name: 'plovista/ShopifyReview',
  clientId,
  attributes: { title: 'Reviews', containerStyle: { flex: 1 }, ...attributes },
});

/** A page of the service, in a web view with these attributes. */
export const reviewPage = (webView: UnknownRecord): InAppPageRecord => ({
  status: 'active',
  title: 'Reviews',
  attributes: { renderType: 'normal', ...fillScreen() },
  blocks: [{ name: 'plovista/webview', clientId: 'reviews', attributes: webView }],
});

/** An address in a page description, whose parameters are templates. */
export function templateUrl(address: string, query: Record<string, string>): string {
  const pairs = Object.entries(query).map(([name, value]) => `${name}={{encodeURIComponent(${value})}}`);
  return `${address}?${pairs.join('&')}`;
}

/** The handler of an action that opens such a page, with what it has to know of the action's product. */
export const reviewPageOpener =
  (pageId: string, describe: (productId: unknown) => UnknownRecord): ActionHandler =>
  ({ action: _, ...fields }, { handleAction }) =>
    handleAction({
      action: 'OPEN_INAPP_PAGE',
      pageId,
      pageData: { ...fields, ...describe(fields.productId) },
    });

/** Gives blocks of these types a product's rating, by templates over the product. */
export function rateBlocks(types: string[], rating: UnknownRecord): void {
  addFilter('block-attributes', 'loox-me', (attributes, { name }) =>
    types.includes(name) ? { ...attributes, ...rating } : attributes,
  );
  // The cards of a list show their attributes as they are.
  addFilter('product-review-data', 'loox-me', (figures, { product }) => ({
    ...figures,
    ...parse({ template: rating, data: { blockItem: product } }),
  }));
}
