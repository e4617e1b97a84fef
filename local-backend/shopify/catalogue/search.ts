import type { SearchUnavailableProductsType } from '@shopify/hydrogen-react/storefront-api-types';
import { numberIn } from '../ids';
import { parseQuery, type Searchable, wordsOf } from './query';
import { isForSale, type Product, prices } from './records';
import { spelled } from './spelling';

const searchable = (product: Product): Searchable => ({
  text: [
    product.title,
    product.productType,
    product.vendor,
    ...product.tags,
    product.descriptionHtml.replace(/<[^>]+>/g, ' '),
    ...product.variants.map(({ sku }) => sku),
  ].join(' '),
  fields: {
    title: product.title,
    product_type: product.productType,
    vendor: product.vendor,
    tag: product.tags,
    handle: product.handle,
    id: numberIn(product.id),
    available_for_sale: isForSale(product),
    created_at: product.createdAt,
    updated_at: product.createdAt,
    'variants.price': Math.min(...prices(product)) / 100,
    sku: product.variants.map(({ sku }) => sku),
  },
});

export function withQuery(
  products: readonly Product[],
  query: string | null | undefined,
): readonly Product[] {
  if (!query?.trim()) return products;
  const matches = parseQuery(query);
  return products.filter((product) => matches(searchable(product)));
}

/** How near the product's name is to the words: what is called by them comes before what mentions them. */
function nearness({ title, productType }: Product, words: readonly string[]): number {
  const has = (text: string) =>
    words.filter((word) => wordsOf(text).some((own) => own.startsWith(word.replace(/s$/, '')))).length;
  return has(title) * 3 + has(productType) * 2;
}

/** What a shopper means who finds nothing with what he has typed. */
export const understood = (products: readonly Product[], query: string): string =>
  withQuery(products, query).length > 0 ? query : spelled(products, query);

/** Products that answer a shopper's words, the best answer first and, unless asked otherwise, what is sold out last. */
export function search(
  products: readonly Product[],
  typed: string,
  unavailable?: SearchUnavailableProductsType | null,
): Product[] {
  const query = understood(products, typed);
  const words = wordsOf(query);
  const demotion = unavailable === 'SHOW' ? 0 : 100;
  const rank = (product: Product) => nearness(product, words) - (isForSale(product) ? 0 : demotion);
  return withQuery(products, query)
    .filter((product) => unavailable !== 'HIDE' || isForSale(product))
    .sort((one, other) => rank(other) - rank(one));
}
