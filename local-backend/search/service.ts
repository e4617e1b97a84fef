/*
 * Answers one POST route with a page of products and the counts for narrowing them further. A
 * request passes the token check, then the text search, then the chosen facets; what remains is
 * counted, sorted, cut to a page and reshaped by `record`. `facets` and `orders` are the tables of
 * what can be narrowed and sorted by, and the helpers read products through them. The products
 * belong to the shop that is passed in.
 */
import values from '../../shop.json';
import { inRupees, metafieldList, pictureList } from '../filters/record';
import { type Call, jsonOf, type Reply, routes, type Service } from '../http';
import { fileUrl } from '../shopify/catalogue/fields';
import { isForSale, type Product, prices } from '../shopify/catalogue/records';
import { search as find } from '../shopify/catalogue/search';
import { numberIn } from '../shopify/ids';
import { shop as demoShop } from '../shopify/service';
import type { Shop } from '../shopify/shop';

/**
 * Returns a reader for the option of that name; a product without the option has no values.
 */
const option = (name: string) => (product: Product) =>
  product.options.find((one) => one.name === name)?.values ?? [];
const metafield = (name: string) => (product: Product) => product.metafields[name] ?? [];

/** What a search can be narrowed by. The other facets of the app's settings have no values here. */
const facets: Record<string, (product: Product) => string | readonly string[]> = {
  product_type: ({ productType }) => productType,
  color: option('Color'),
  vendor: ({ vendor }) => vendor,
  st_composition: metafield('global.meta_composition'),
  st_weave: metafield('custom.weave'),
  st_stretch: metafield('global.meta_Stretch'),
  st_wash: metafield('global.meta_Wash'),
  st_weight: metafield('global.meta_Weight_Class'),
  st_country_of_origin: metafield('global.meta_Country_of_Origin'),
};

/**
 * Brings one value, a list or nothing into the same shape: 'Shirt' becomes ['Shirt'], a list stays
 * a list, and an unknown facet gives [].
 */
const valuesOf = (facet: string, product: Product) => [facets[facet]?.(product) ?? []].flat();

function facetCounts(facet: string, products: readonly Product[]) {
  const all = products.flatMap((product) => valuesOf(facet, product));
  // Labels keep the order in which they first turn up. Products with [Blue] and [Blue, White] give
  // Blue 2 and White 1.
  return [...new Set(all)].map((label) => ({ label, value: all.filter((one) => one === label).length }));
}

/** By which fields results can be put into an order. */
const orders: Record<string, (product: Product) => number> = {
  discounted_price: (product) => Math.min(...prices(product)),
  // Dates become milliseconds, so that `inOrder` can subtract them like prices.
  created_at: ({ createdAt }) => Date.parse(createdAt),
};

/** By the first of the keys that the service knows. A minus turns the order round. */
function inOrder(products: Product[], keys: readonly string[]): Product[] {
  // Unknown keys are passed over: of ['popular', '-created_at'] the second is taken, which puts
  // the newest first. If none is known, the key is empty and the products stay as they were found.
  const key = keys.find((candidate) => orders[candidate.replace('-', '')]) ?? '';
  const read = orders[key.replace('-', '')];
  const sign = key.startsWith('-') ? -1 : 1;
  // Sorts in place. The caller passes the new array that `filter` made, so the shop's own list
  // keeps its order.
  return read ? products.sort((one, other) => sign * (read(one) - read(other))) : products;
}

function record(product: Product, url: string) {
  const { variants } = product;
  // A product has one price here, that of its cheapest variant; `price` and `discounted_price`
  // both carry it.
  const price = inRupees(Math.min(...prices(product)));
  return {
    id: Number(numberIn(product.id)),
    title: product.title,
    handle: product.handle,
    vendor: product.vendor,
    product_type: product.productType,
    body_html: product.descriptionHtml,
    tags: product.tags,
    isActive: isForSale(product),
    price,
    discounted_price: price,
    compare_at_price: inRupees(variants[0]?.compareAtPrice),
    options: product.options.map(({ name, values }) => ({ name, values })),
    variants: variants.map((variant) => ({
      admin_graphql_api_id: variant.id,
      title: variant.title,
      price: inRupees(variant.price),
      compare_at_price: inRupees(variant.compareAtPrice),
      inventory_quantity: variant.stock,
      sku: variant.sku,
      image: variant.image && fileUrl(variant.image.file, url),
      ...Object.fromEntries(variant.selectedOptions.map(({ value }, index) => [`option${index + 1}`, value])),
    })),
    images: pictureList(product.images, url),
    metafields: metafieldList(product.metafields, url),
  };
}

/**
 * What the request's body may hold. Each field can be left out, and `answer` then fills in a
 * default.
 */
interface Wish {
  query: string;
  sort: string[];
  skip: number;
  count: number;
  textFacets: string[];
  textFacetFilters: Record<string, string[]>;
}

/** The older search service: one request for what is found, and for what it can be narrowed by. */
export function createSearch(shop: Shop): Service {
  function answer(_: object, call: Call): Reply {
    if (call.headers.authorization !== `Bearer ${values.search.token}`)
      return { status: 401, body: { error: 'Unknown token' } };
    const wish: Partial<Wish> = jsonOf(call) ?? {};
    // These defaults replace undefined, not null. With skip 15 and count 15, the slice below runs
    // from 15 up to but not including 30.
    const { query = '', sort = [], skip = 0, count = 15, textFacets = [], textFacetFilters = {} } = wish;
    const chosen = Object.entries(textFacetFilters);
    // A product must match every chosen facet, but one wanted value is enough within each. An
    // unknown facet or an empty list of wanted values therefore finds nothing. Unknown names in
    // `textFacets`, by contrast, are just left out of the reply.
    const found = find(shop.products, query, 'HIDE').filter((product) =>
      chosen.every(([facet, wanted]) => valuesOf(facet, product).some((value) => wanted.includes(value))),
    );
    return {
      body: {
        totalHits: found.length,
        results: inOrder(found, sort)
          .slice(skip, skip + count)
          .map((product) => record(product, `${call.origin}/shopify`)),
        textFacets: Object.fromEntries(
          textFacets.filter((facet) => facets[facet]).map((facet) => [facet, facetCounts(facet, found)]),
        ),
      },
    };
  }
  return routes({ 'POST /v2': answer });
}

/**
 * Uses the same shop object as the Shopify service, so both read one list of products.
 */
export const search = createSearch(demoShop);
