import { type Product, prices } from './records';

const orders: Record<string, (one: Product, other: Product) => number> = {
  TITLE: (one, other) => one.title.localeCompare(other.title),
  PRICE: (one, other) => Math.min(...prices(one)) - Math.min(...prices(other)),
  BEST_SELLING: (one, other) => other.sold - one.sold,
  CREATED: (one, other) => one.createdAt.localeCompare(other.createdAt),
  CREATED_AT: (one, other) => one.createdAt.localeCompare(other.createdAt),
  UPDATED_AT: (one, other) => one.createdAt.localeCompare(other.createdAt),
  VENDOR: (one, other) => one.vendor.localeCompare(other.vendor),
  PRODUCT_TYPE: (one, other) => one.productType.localeCompare(other.productType),
};

/** The list in the order of a key; a key without an order of its own leaves it as the shop or a search arranged it. */
export function sorted(products: readonly Product[], key?: string | null): readonly Product[] {
  const order = orders[key ?? ''];
  return order ? [...products].sort(order) : products;
}
