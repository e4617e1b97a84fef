import { shopifyIdHelper } from '@plovista/shopify/data/format/shopifyId';
import { GoogleAnalytics } from '../analytics/GoogleAnalytics';
import { missing, variantTitle } from '../analytics/items';
import { colourName } from '../product/colours/colourProduct';
import type { CardProduct, Referrer } from './cardRules';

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
  const list = { item_list_id: referrer.name ?? missing, item_list_name: referrer.title ?? missing };
  const item = {
    ...list,
    item_category: product?.productType,
    item_category2: missing,
    item_category3: missing,
    item_category4: missing,
    item_category5: (product && colourName(product)) || missing,
    item_id: shopifyIdHelper(product?.id, true) ?? '',
    item_name: product?.title,
    item_variant: variantTitle(product?.variants?.edges[0]?.node.title),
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
