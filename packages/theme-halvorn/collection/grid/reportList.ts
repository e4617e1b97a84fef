import { valueAt } from '@plovista/core/dataSources/values';
import type { PageState } from '@plovista/core/state/pageState';
import type { ProductEdge } from '@plovista/shopify/data/catalogue/productRecord';
import { shopifyIdHelper } from '@plovista/shopify/data/format/shopifyId';
import { GoogleAnalytics } from '../../analytics/GoogleAnalytics';

const unknown = 'NA';

/** The first variant's options; "NA" for what it lacks. */
function optionsOf(title = ''): [string, string] {
  if (title === 'Default Title') return [unknown, unknown];
  const [first, second] = title.split(' / ');
  return [first || unknown, second || unknown];
}

interface SeenProduct {
  product: ProductEdge;
  /** In the list, banners counted. */
  index: number | null;
}

interface SeenList {
  seen: SeenProduct[];
  /** The page's data, as the list's block was given it. */
  pageData: unknown;
  page: PageState;
  isSearch: boolean;
  /** The shopper has just come to the collection. */
  isOpened: boolean;
}

/** Tells which products a shopper has before him. */
export function reportList({ seen, pageData, page, isSearch, isOpened }: SeenList): void {
  const collection = valueAt(pageData, 'collection') as { id?: string; title?: string } | null | undefined;
  const list = {
    item_list_name: String((isSearch ? page.searchQuery : collection?.title) || unknown),
    item_list_id: shopifyIdHelper(collection?.id, true) || collection?.id || unknown,
  };
  const items = seen.map(({ product: { node }, index }) => {
    const price = Number(node.priceRange?.minVariantPrice?.amount);
    const before = node.compareAtPriceRange?.minVariantPrice?.amount;
    const [option, variant] = optionsOf(node.variants?.edges[0]?.node.title);
    return {
      item_name: node.title,
      item_id: shopifyIdHelper(node.id, true),
      item_brand: 'Halvorn',
      item_category: node.productType,
      item_category2: collection?.title || unknown,
      item_category3: valueAt(page.categories, '0.label') || unknown,
      item_category4: page.sort || unknown,
      item_category5: option,
      price: price || unknown,
      // The shop's price before a reduction is zero where there was none.
      discount: Number(before) ? Number(before) - price : unknown,
      quantity: 1,
      index: index ?? 0,
      ...list,
      item_variant: variant,
    };
  });
  // Some services count collections, not looks at them: they go by the record that comes along.
  const context = isOpened ? { data: { collection } } : {};
  void GoogleAnalytics('view_item_list', { ...list, items, currency: 'INR' }, context);
}
