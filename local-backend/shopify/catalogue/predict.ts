/*
 * Answers a search box while the shopper types, with products, collections, suggested queries,
 * pages and articles. The query is first passed through understood, and that result drives both
 * the product search and the match on titles. Each list is then emptied if its type wasn't asked
 * for, and cut to its share of the limit.
 */
import type {
  PredictiveSearchLimitScope,
  PredictiveSearchType,
  SearchUnavailableProductsType,
} from '@shopify/hydrogen-react/storefront-api-types';
import type { Context } from '../shop';
import { parseQuery, wordsOf } from './query';
import type { Product } from './records';
import { search, understood } from './search';

interface PredictiveArgs {
  query: string;
  limit?: number | null;
  limitScope?: PredictiveSearchLimitScope | null;
  types?: PredictiveSearchType[] | null;
  unavailableProducts?: SearchUnavailableProductsType | null;
}

/** Words to search for next: what the found products are called by, with the typed part marked. */
function suggestions(products: readonly Product[], typed: string) {
  // Takes the last two words of a title, so "Oxford Linen Shirt" suggests "linen shirt"; the set
  // removes repeats from similar products.
  const names = new Set(products.map(({ title }) => wordsOf(title).slice(-2).join(' ')));
  return [...names].flatMap((text) => {
    const at = text.indexOf(typed);
    // Skips names that lack the typed text, and the one that equals it, as it would suggest
    // nothing new.
    if (at < 0 || text === typed) return [];
    const end = at + typed.length;
    const styledText = `<span>${text.slice(0, at)}</span><mark>${typed}</mark><span>${text.slice(end)}</span>`;
    return { text, styledText };
  });
}

/** How many of each list fit into one limit, taken in turns, so that no list crowds out the others. */
function shares(lengths: readonly number[], limit: number): number[] {
  // Lengths of 5, 1 and 0 with a limit of 4 give one each to the first two, then the rest to the
  // first: 3, 1 and 0.
  const taken = lengths.map(() => 0);
  for (let left = limit; left > 0; ) {
    const open = lengths.flatMap((length, index) => ((taken[index] ?? 0) < length ? index : []));
    // Ends the rounds when all lists are used up before the limit is, which would otherwise loop
    // forever.
    if (!open.length) break;
    for (const index of open.slice(0, left)) taken[index] = (taken[index] ?? 0) + 1;
    left -= open.length;
  }
  return taken;
}

/** What a shopper may be looking for while still typing. */
export function predict(_root: unknown, args: PredictiveArgs, { shop }: Context) {
  const { limit, limitScope, types, unavailableProducts } = args;
  const query = understood(shop.products, args.query);
  const typed = wordsOf(query).join(' ');
  const matches = parseQuery(query);
  // An empty query parses to a test that passes everything, so without typed words the result has
  // to be empty here.
  const named = <Item extends { title: string }>(items: readonly Item[]) =>
    typed ? items.filter(({ title }) => matches({ text: title, fields: {} })) : [];
  const wanted = <Item>(type: PredictiveSearchType, items: readonly Item[]) =>
    !types?.length || types.includes(type) ? items : [];

  // Suggestions are drawn from this too, so it is searched even when products themselves weren't
  // asked for.
  const found = typed ? search(shop.products, query, unavailableProducts) : [];
  const products = wanted('PRODUCT', found);
  const collections = wanted('COLLECTION', named(shop.collections));
  const queries = wanted('QUERY', suggestions(found, typed));
  const pages = wanted('PAGE', named(shop.pages));
  const articles = wanted('ARTICLE', named(shop.blogs.flatMap((blog) => blog.articles)));

  const most = Math.min(limit ?? 10, 10);
  const lengths = [products, collections, queries, pages, articles].map((list) => list.length);
  // EACH allows every list the full limit; otherwise they share it. The order of the letters must
  // follow that of the lengths.
  const [p, c, q, w, a] = limitScope === 'EACH' ? lengths.map(() => most) : shares(lengths, most);
  return {
    products: products.slice(0, p),
    collections: collections.slice(0, c),
    queries: queries.slice(0, q),
    pages: pages.slice(0, w),
    articles: articles.slice(0, a),
  };
}
