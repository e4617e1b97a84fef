import type { TrackedProduct, TrackedVariant } from '@plovista/shopify/data/analytics/productParams';
import type { LegacyCart, LegacyLineItem } from '@plovista/shopify/data/cart/shown/legacyCart';
import type { Edges } from '@plovista/shopify/data/catalogue/productRecord';
import type { Customer } from '@shopify/hydrogen-react/storefront-api-types';

interface OrderName {
  id?: string;
  name?: string;
  orderNumber?: number | string;
}

/** A bag that is looked at or paid for, or the order that it has become. */
export type Bag = Omit<LegacyCart, 'order'> & OrderName & { order?: OrderName | null };

export type BagLine = LegacyLineItem['node'];

export type Product = TrackedProduct & { collections?: Edges<{ title?: string }> };

/** What the app tells besides an event's parameters. The view of a bag comes with the bag itself. */
export interface EventContext extends Partial<Bag> {
  product?: Product;
  /** As itself or as the entry of a list. */
  variant?: TrackedVariant & { node?: TrackedVariant };
  cart?: Bag;
  customer?: Partial<Customer>;
  /** The answer that brought a list. */
  data?: { collection?: { id?: string; title?: string } | null };
}
