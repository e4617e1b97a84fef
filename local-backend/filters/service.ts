/*
 * Serves product lists, searches and suggestions in the shape that the app's filter service has. A
 * request for a list or a search first settles which products are in scope, then goes through
 * `answer`, which reads the filters from the query, narrows the list, and gives either a sorted
 * page or the filter tree. Suggestions take their own way through `predict`. Garments that aren't
 * indexed are left out on each of these ways.
 */
import once from 'lodash/once';
import values from '../../shop.json';
import { type Call, type Reply, routes, type Service } from '../http';
import { narrow } from '../shopify/catalogue/filters';
import { predict } from '../shopify/catalogue/predict';
import type { Product } from '../shopify/catalogue/records';
import { search } from '../shopify/catalogue/search';
import { sorted } from '../shopify/catalogue/sorting';
import { numberIn } from '../shopify/ids';
import { shop as demoShop } from '../shopify/service';
import type { Shop } from '../shopify/shop';
import { productRecord } from './record';
import { filterReader, filterTree } from './tree';

/** The longest page that the service gives, whatever it is asked for. */
const longest = 20;

/**
 * `reverse` works in place, so the descending orders turn a copy round and leave the list from
 * `sorted` alone.
 */
const orders: Record<string, (products: readonly Product[]) => readonly Product[]> = {
  'best-selling': (products) => sorted(products, 'BEST_SELLING'),
  'price-ascending': (products) => sorted(products, 'PRICE'),
  'price-descending': (products) => [...sorted(products, 'PRICE')].reverse(),
  'created-descending': (products) => [...sorted(products, 'CREATED')].reverse(),
};

/** What no shopper chooses from a list: garments drafted for one customer, and the membership of the web shop. */
const isIndexed = ({ id, metafields }: Product) =>
  id !== values.catalogue.webMembership &&
  (metafields['custom.bespoke'] !== 'true' || metafields['seo.hidden'] === '1');

/** Lists, filters, sorts and searches the shop's products, and suggests what to search for. */
export function createFilters(shop: Shop): Service {
  // Filtered once, when the service is made, so a product that joins the shop's list later doesn't
  // show up in this one.
  const products = shop.products.filter(isIndexed);
  // Built at the first request and kept, because it goes through the filters of all the products.
  const reader = once(() => filterReader(products));

  /** A page of a list, or what it can be narrowed by. */
  function answer(found: readonly Product[], { query, origin }: Call): Reply {
    // The reader puts availability before whatever the shopper chose, so sold-out products are
    // missing from the total as well as from the page.
    const filters = reader()(query);
    const list = narrow(found, filters);
    const total_product = list.length;
    // The tree gets `found` and not `list`, because it counts each price range without the price
    // filter that is already chosen.
    if (query.get('build_filter_tree') === 'true')
      return { body: { total_product, filter: { options: filterTree(found, filters) } } };
    // A limit of 50 gives 20 and a limit of 5 gives 5. A limit that is missing, zero or not a
    // number also gives 20.
    const size = Math.min(Number(query.get('limit')) || longest, longest);
    // Pages count from 1: page 3 with a size of 5 starts at index 10 and ends before 15.
    const start = (Number(query.get('page') ?? 1) - 1) * size;
    // With no sort, or one that isn't in the table, the products stay in the order they were found
    // in.
    const inOrder = orders[query.get('sort') ?? '']?.(list) ?? list;
    const url = `${origin}/shopify`;
    return {
      body: {
        total_product,
        products: inOrder
          .slice(start, start + size)
          .map((product) => productRecord(product, shop.collections, url)),
      },
    };
  }

  /** All of them where no collection is named. */
  function inScope({ query }: Call): readonly Product[] {
    // A missing parameter counts as 0 and means the whole shop, but the number of an unknown
    // collection gives an empty list.
    const scope = Number(query.get('collection_scope'));
    if (!scope) return products;
    const collection = shop.collections.find(({ id }) => Number(numberIn(id)) === scope);
    return collection?.products.filter(isIndexed) ?? [];
  }

  function suggest({ query, origin }: Call): Reply {
    const wish = { query: query.get('q') ?? '', limitScope: 'EACH', unavailableProducts: 'HIDE' } as const;
    const url = `${origin}/shopify`;
    // The shop is copied with the indexed products in place of its own, so that the others are
    // never suggested.
    const found = predict(undefined, wish, { shop: { ...shop, products }, url, country: undefined });
    // Without the named limit the list stays whole.
    const first = <Item>(items: readonly Item[], limit: string) =>
      items.slice(0, Number(query.get(limit) ?? items.length));
    return {
      body: {
        suggestions: first(found.queries, 'suggestion_limit').map(({ text }) => text),
        collections: first(found.collections, 'collection_limit').map(({ id, title, handle }) => ({
          id: Number(numberIn(id)),
          title,
          handle,
        })),
        products: first(found.products, 'product_limit').map((product) => productRecord(product, [], url)),
      },
    };
  }

  /** The service keeps many shops' products. */
  const forThisShop =
    (respond: (call: Call) => Reply) =>
    (_: object, call: Call): Reply =>
      call.query.get('shop') === values.storeDomain
        ? respond(call)
        : { status: 404, body: { error: 'Unknown shop' } };

  // A search looks only within the scope, and its hits are then filtered, sorted and paged like
  // any other list.
  return routes({
    'GET /bc-sf-filter/filter': forThisShop((call) => answer(inScope(call), call)),
    'GET /bc-sf-filter/search': forThisShop((call) =>
      answer(search(inScope(call), call.query.get('q') ?? ''), call),
    ),
    'GET /bc-sf-filter/search/suggest': forThisShop(suggest),
  });
}

export const filters = createFilters(demoShop);
