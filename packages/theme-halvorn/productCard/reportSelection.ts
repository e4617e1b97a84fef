import { shopifyIdHelper } from '@plovista/shopify/data/format/shopifyId';
import { GoogleAnalytics } from '../analytics/GoogleAnalytics';
import type { CardProduct, Referrer } from './cardRules';

const unknown = 'NA';

/** The first of a product's colours, which the catalogue lists. */
function colourOf({ custom_colour }: CardProduct): string {
  try {
    const colours: unknown = JSON.parse(custom_colour?.value ?? '');
    return Array.isArray(colours) && colours[0] ? String(colours[0]) : unknown;
  } catch {
    return unknown;
  }
}

interface Selection {
  product: CardProduct | undefined;
  referrer: Referrer;
  pageId: string;
  /** In whole rupees. */
  price: number;
  index?: number;
}

/** Tells that a shopper has opened a product from a list. */
export function reportSelection({ product, referrer, pageId, price, index = 0 }: Selection): void {
  const list = { item_list_id: referrer.name ?? unknown, item_list_name: referrer.title ?? unknown };
  const variant = product?.variants?.edges[0]?.node.title;
  const item = {
    ...list,
    item_category: product?.productType,
    item_category2: unknown,
    item_category3: unknown,
    item_category4: unknown,
    item_category5: product ? colourOf(product) : unknown,
    item_id: shopifyIdHelper(product?.id, true) ?? '',
    item_name: product?.title,
    item_variant: !variant || variant === 'Default Title' ? unknown : variant,
    item_brand: 'Halvorn',
    price,
    index: Math.max(0, index),
  };
  void GoogleAnalytics('select_item', {
    ...list,
    ...(pageId === 'searchPage' && { item_list_id: 'search-page' }),
    items: [item],
  });
}
