/*
 * Builds the whole shop in memory for one moment in time: the catalogue and content first, then
 * the empty lists and maps that customers, carts and orders will fill. Products come first because
 * collections and metaobjects refer to them. Everything with an id is gathered into one index, so
 * that the shop can answer a lookup by id without knowing the type.
 */
import { createHash } from 'node:crypto';
import type { Cart } from './cart/cart';
import { createBlogs, createPages } from './catalogue/content';
import { metafields } from './catalogue/metafields';
import { fileId, fileWithId, mediaList, picture } from './catalogue/pictures';
import { createProducts } from './catalogue/products';
import type { Collection, Metaobject, Product } from './catalogue/records';
import { collectionId, collectionRows } from './data/collections';
import { metaobjectRows } from './data/metaobjects';
import { demoGiftCards } from './data/offers';
import { gid, metaobjectId, numberOf } from './ids';
import { rupees } from './money';
import type { Order } from './orders/order';
import type { Node, Shop } from './shop';
import { moment } from './time';

/**
 * Picture and metafields are taken out of the row so that the spread does not copy their raw form.
 * The row's own metafields come last and can replace the two banner defaults.
 */
const createCollections = (products: readonly Product[]): Collection[] =>
  collectionRows.map(({ holds, picture: file, metafields: own, ...row }) => ({
    __typename: 'Collection',
    id: collectionId(row.handle),
    ...row,
    image: picture(file, row.title, 'wide'),
    products: products.filter(holds),
    metafields: metafields({
      'custom.banner_list_image': fileId(file, row.title, 'wide'),
      'custom.banner_list_description': row.description,
      ...own,
    }),
  }));

function createMetaobjects(products: readonly Product[], now: Date): Metaobject[] {
  // Throws on an unknown handle, so a misspelt reference stops the shop from being created instead
  // of leaving a dead link.
  const idOf = (handle: string) => {
    const product = products.find((candidate) => candidate.handle === handle);
    if (!product) throw new Error(`There is no product "${handle}".`);
    return product.id;
  };
  return Object.entries(metaobjectRows(idOf, now)).flatMap(([type, rows]) =>
    Object.entries(rows).map(
      ([handle, values]): Metaobject => ({
        __typename: 'Metaobject',
        id: metaobjectId(type, handle),
        type,
        handle,
        values: metafields(values),
      }),
    ),
  );
}

export function createShop(now = new Date()): Shop {
  const products = createProducts(now);
  const collections = createCollections(products);
  const metaobjects = createMetaobjects(products, now);
  const blogs = createBlogs(now);
  const pages = createPages();
  const variants = new Map(
    products.flatMap((product) => product.variants.map((variant) => [variant.id, variant])),
  );
  // Holds what is fixed once the shop is created; carts and orders come and go and are looked up
  // separately.
  const nodes = new Map<string, Node>(
    [
      ...products,
      ...variants.values(),
      ...products.flatMap(mediaList),
      ...collections,
      ...metaobjects,
      ...blogs,
      ...blogs.flatMap(({ articles }) => articles),
      ...pages,
    ].map((node) => [node.id, node]),
  );
  // The node lookup below closes over this map and the list of orders, so they have to be changed
  // in place; a new map put on the shop would not be seen by it.
  const carts = new Map<string, Cart>();
  const orders: Order[] = [];
  // Goes up with each new key, so two keys for the same purpose are hashed from different text.
  let keys = 0;
  return {
    openedAt: moment(now),
    products,
    collections,
    metaobjects,
    blogs,
    pages,
    giftCards: Object.entries(demoGiftCards).map(([code, balance]) => ({
      id: gid('AppliedGiftCard', numberOf(code)),
      code,
      balance: rupees(balance),
    })),
    customers: [],
    accountsOpened: 0,
    sessions: new Map(),
    links: new Map(),
    outbox: [],
    carts,
    orders,
    completed: new Map(),
    variant: (id) => variants.get(id),
    // Tries the fixed nodes first, then files, which are resolved from the id itself, then carts
    // and finally the orders one by one.
    node: (id) => nodes.get(id) ?? fileWithId(id) ?? carts.get(id) ?? orders.find((order) => order.id === id),
    newKey: (purpose) => createHash('sha256').update(`${purpose} ${++keys}`).digest('hex').slice(0, 32),
  };
}
