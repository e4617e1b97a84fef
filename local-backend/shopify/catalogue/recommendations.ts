import type { Shop } from '../shop';
import { isForSale, type Product } from './records';

const most = 10;

/** What goes with a product, or what is like it: of the same type first, then with the most in common. */
export function recommended(shop: Shop, subject: Product, complementary: boolean): readonly Product[] {
  const pairs = JSON.parse(subject.metafields['custom.pair_with'] ?? '[]') as string[];
  if (complementary) return shop.products.filter(({ id }) => pairs.includes(id));
  const likeness = ({ productType, tags }: Product) =>
    (productType === subject.productType ? 3 : 0) + tags.filter((tag) => subject.tags.includes(tag)).length;
  return shop.products
    .filter((product) => product !== subject && isForSale(product) && likeness(product) > 1)
    .sort((one, other) => likeness(other) - likeness(one))
    .slice(0, most);
}
