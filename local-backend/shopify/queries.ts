/*
 * Answers the root queries of the storefront API from the shop's records in memory. Small
 * factories build the resolvers that look up one record or list many, and the table at the end
 * binds them to field names beside the resolvers that need more. Resolvers take the shop from the
 * request's context, and lists go through page or productPage, which apply the paging arguments. A
 * malformed id raises an error, while a well-formed id that matches nothing gives null.
 */
import type {
  MetaobjectHandleInput,
  ProductFilter,
  SearchUnavailableProductsType,
} from '@shopify/hydrogen-react/storefront-api-types';
import { GraphQLError } from 'graphql';
import { meetStock } from './cart/lines';
import { inTime, menu, policyFields, urlRedirects } from './catalogue/content';
import { type ListArgs, productPage } from './catalogue/fields';
import { hasMetafields } from './catalogue/metafields';
import { predict } from './catalogue/predict';
import { parseQuery } from './catalogue/query';
import { recommended } from './catalogue/recommendations';
import type { Product } from './catalogue/records';
import { search, withQuery } from './catalogue/search';
import { customerOf } from './customers/sessions';
import { countries, countryName } from './data/places';
import { gid } from './ids';
import { checkLength, type PageArgs, page } from './paging';
import type { Context, Shop } from './shop';

interface Known {
  id?: string | null;
  handle?: string | null;
}

interface QueryArgs extends ListArgs {
  query?: string | null;
}

const isGlobalId = (id: string) => /^gid:\/\/shopify\/\w+\/./.test(id);

/** One record by its id or else its handle. */
const one =
  <Item extends { id: string; handle: string }>(listOf: (shop: Shop) => readonly Item[]) =>
  (_root: unknown, { id, handle }: Known, { shop }: Context) => {
    if (id && !isGlobalId(id)) throw new GraphQLError(`Invalid global id '${id}'`);
    // An id wins over a handle that comes with it. With neither, no handle is equal to the missing
    // one, so the answer is null.
    return listOf(shop).find((item) => (id ? item.id === id : item.handle === handle)) ?? null;
  };

/** A list that is searched in its titles and handles. */
const many =
  <Item extends { title: string; handle: string }>(listOf: (shop: Shop) => readonly Item[]) =>
  (_root: unknown, { query, ...args }: QueryArgs, { shop }: Context) => {
    // The query is taken out of the arguments before they go on to page, which knows nothing of
    // searching.
    const matches = parseQuery(query ?? '');
    return page(
      listOf(shop).filter(({ title, handle }) =>
        matches({ text: `${title} ${handle}`, fields: { title, handle } }),
      ),
      args,
    );
  };

function node(_root: unknown, { id }: { id: string }, { shop }: Context) {
  if (!isGlobalId(id)) throw new GraphQLError(`Invalid global id '${id}'`);
  return shop.node(id) ?? null;
}

interface SearchArgs extends ListArgs {
  query: string;
  productFilters?: ProductFilter[] | null;
  unavailableProducts?: SearchUnavailableProductsType | null;
}

const searchProducts = (
  _root: unknown,
  { query, productFilters, unavailableProducts, ...args }: SearchArgs,
  { shop }: Context,
) => productPage(search(shop.products, query, unavailableProducts), productFilters, args);

const language = { isoCode: 'EN', name: 'English', endonymName: 'English' };
const currency = { isoCode: 'INR', name: 'Indian Rupee', symbol: '₹' };

/**
 * Measures are imperial for US alone; the currency stays the rupee whatever the country.
 */
const country = (isoCode: string) => ({
  isoCode,
  name: countryName(isoCode),
  currency,
  unitSystem: isoCode === 'US' ? 'IMPERIAL_SYSTEM' : 'METRIC_SYSTEM',
  availableLanguages: [language],
});

/**
 * A country from the context that is not in the list falls back to IN, so the answer names one
 * that the shop knows.
 */
const localization = (_root: unknown, _args: unknown, context: Context) => ({
  availableCountries: countries.map(country),
  availableLanguages: [language],
  country: country(countries.find((code) => code === context.country) ?? 'IN'),
  language,
  market: { id: gid('Market', 1), handle: 'india' },
});

/**
 * The payment settings are declared further down, which works because this body runs when a query
 * comes in, after the module has loaded.
 */
const shopRecord = (_root: unknown, _args: unknown, { url }: Context) => ({
  id: gid('Shop', 55_501_234_567),
  name: 'Halvorn',
  description: 'Menswear, made to measure and ready to wear.',
  moneyFormat: '₹ {{amount}}',
  primaryDomain: { host: new URL(url).host, sslEnabled: url.startsWith('https'), url },
  shipsToCountries: countries,
  paymentSettings,
  metafields: {},
});

const paymentSettings = {
  countryCode: 'IN',
  currencyCode: 'INR',
  enabledPresentmentCurrencies: ['INR'],
  acceptedCardBrands: ['VISA', 'MASTERCARD'],
};

/**
 * Tags ['polo', 'linen'] and ['linen', ''] become linen, polo: repeats and empty texts go before
 * the paging, so neither takes up a place on a page. The sort goes by character code, which puts
 * capitals before small letters.
 */
const texts =
  (read: (product: Product) => readonly string[]) =>
  (_root: unknown, { first }: { first: number }, { shop }: Context) =>
    page([...new Set(shop.products.flatMap(read))].filter(Boolean).sort(), { first });

const redirectsFor = (_root: unknown, { query, ...args }: QueryArgs) => {
  // Reduces path:"/old" to /old. The quotes go only as a matching pair around the whole text, and
  // a missing or empty query lets every redirect through.
  const wanted = query?.replace(/^path:/, '').replace(/^(["'])(.*)\1$/, '$2');
  return page(
    urlRedirects.filter(({ path }) => !wanted || path === wanted),
    args,
  );
};

const product = one(({ products }) => products);
const collection = one(({ collections }) => collections);
const blog = one(({ blogs }) => blogs);
const webPage = one(({ pages }) => pages);
/**
 * Gathers the articles of all blogs anew at each call, so that they can be looked up and listed
 * like records of their own.
 */
const articlesOf = ({ blogs }: Shop) => inTime(blogs.flatMap(({ articles }) => articles));

/**
 * Outer keys are type names and inner ones field names, the form that schemaWith takes; it throws
 * on a name that the schema does not have.
 */
export const queryTypes = {
  Shop: { ...hasMetafields, ...policyFields },
  QueryRoot: {
    shop: shopRecord,
    localization,
    paymentSettings: () => paymentSettings,
    product,
    productByHandle: product,
    products: (_root: unknown, { query, ...args }: QueryArgs, { shop }: Context) =>
      productPage(withQuery(shop.products, query), null, args),
    productRecommendations: (
      _root: unknown,
      {
        productId,
        productHandle,
        intent,
      }: { productId?: string | null; productHandle?: string | null; intent?: string | null },
      { shop }: Context,
    ) => {
      // Either argument is enough. If they point to different products, the one that stands first
      // in the shop's list is taken.
      const subject = shop.products.find(({ id, handle }) => id === productId || handle === productHandle);
      return subject ? recommended(shop, subject, intent === 'COMPLEMENTARY') : null;
    },
    productTags: texts(({ tags }) => tags),
    productTypes: texts(({ productType }) => [productType]),
    search: searchProducts,
    predictiveSearch: predict,
    collection,
    collectionByHandle: collection,
    collections: many(({ collections }) => collections),
    blog,
    blogByHandle: blog,
    blogs: many(({ blogs }) => blogs),
    article: one(articlesOf),
    articles: many(articlesOf),
    page: webPage,
    pageByHandle: webPage,
    pages: many(({ pages }) => pages),
    menu: (_root: unknown, { handle }: { handle: string }, context: Context) => menu(handle, context),
    // A handle here is a pair of type and handle, and both have to match; an id, if there is one,
    // is used instead.
    metaobject: (
      _root: unknown,
      { id, handle }: { id?: string | null; handle?: MetaobjectHandleInput | null },
      { shop }: Context,
    ) =>
      shop.metaobjects.find((record) =>
        id ? record.id === id : record.type === handle?.type && record.handle === handle.handle,
      ) ?? null,
    metaobjects: (_root: unknown, { type, ...args }: ListArgs & { type: string }, { shop }: Context) =>
      page(
        shop.metaobjects.filter((record) => record.type === type),
        args,
      ),
    urlRedirects: redirectsFor,
    node,
    // Answers keep the order of the ids, with null where a record is not found. One malformed id
    // throws and so fails the whole field, as do more than 250 ids.
    nodes(root: unknown, { ids }: { ids: string[] }, context: Context) {
      checkLength('ids', ids.length);
      return ids.map((id) => node(root, { id }, context));
    },
    cart(_root: unknown, { id }: { id: string }, { shop }: Context) {
      if (!id.startsWith(gid('Cart', ''))) throw new GraphQLError(`Invalid global id '${id}'`);
      const cart = shop.carts.get(id);
      // Stock may have changed since the cart was last touched, so the cart is put through this
      // check on reading too, before its fields are resolved.
      if (cart) meetStock(cart);
      return cart ?? null;
    },
    customer: (_root: unknown, { customerAccessToken }: { customerAccessToken: string }, { shop }: Context) =>
      customerOf(shop, customerAccessToken) ?? null,
    // The shop has no locations, but page still checks the arguments, so a query without first or
    // last is refused.
    locations: (_root: unknown, args: PageArgs) => page([], args),
  },
};
