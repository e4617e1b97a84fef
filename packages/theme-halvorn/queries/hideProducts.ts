import { logError } from '@plovista/core/log/developerLog';
import { tileOf } from '@plovista/core-theme/collection/customTile';
import type { StorefrontResponse } from '@plovista/shopify/data/client/response';
import { settings } from '../settings';

type Metafield = { value?: unknown } | null;

interface ListedProduct {
  node: { id?: string; custom_bespoke?: Metafield; seo_hidden?: Metafield };
}

interface ProductList {
  products?: { edges?: (ListedProduct | { node?: null } | null)[] } | null;
}

/** Garments that a tailor drafts for one customer are in no list, unless they are announced. */
const isOnShow = ({ node }: ListedProduct): boolean =>
  node.custom_bespoke?.value !== 'true' || node.seo_hidden?.value === '1';

function keepOnly(list: ProductList | null | undefined, isKept: (edge: ListedProduct) => boolean): void {
  const { products } = list ?? {};
  if (!products?.edges) return;
  products.edges = products.edges.filter((edge) => {
    if (edge?.node) return isKept(edge);
    const isTile = tileOf(edge) !== undefined;
    if (!isTile) logError('A list holds something that is no product', edge);
    return isTile;
  });
}

/**
 * Takes out of lists what shoppers do not choose from them: bespoke garments, and the membership as the web shop sells
 * it. Answers are thinned in place, as pages find their next one by what stands beside the products.
 */
export async function hideProducts<Data extends object>(
  answer: StorefrontResponse<Data> | Promise<StorefrontResponse<Data>>,
) {
  const response = await answer;
  const data: (ProductList & { id_0?: ProductList | null }) | null | undefined = response.data.data;
  keepOnly(data, (edge) => isOnShow(edge) && edge.node.id !== settings.web_membership_id);
  keepOnly(data?.id_0, isOnShow);
  return response;
}
