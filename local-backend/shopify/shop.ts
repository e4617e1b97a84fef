import { createHash } from 'node:crypto';
import type { Cart, GiftCard } from './cart/cart';
import { type Blog, createBlogs, createPages, type WebPage } from './catalogue/content';
import { metafields } from './catalogue/metafields';
import { fileId, fileWithId, mediaList, picture } from './catalogue/pictures';
import { createProducts } from './catalogue/products';
import type { Collection, MediaImage, Metaobject, Product, Variant, Video } from './catalogue/records';
import type { Customer } from './customers/customer';
import type { Session } from './customers/sessions';
import { collectionId, collectionRows } from './data/collections';
import { metaobjectRows } from './data/metaobjects';
import { demoGiftCards } from './data/offers';
import { gid, metaobjectId, numberOf } from './ids';
import { rupees } from './money';
import type { Order } from './orders/order';
import { moment } from './time';

/** A letter that the shop sent; this one keeps them where they can be read. */
export interface Letter {
  to: string;
  subject: string;
  /** Where its link leads, below the shop's address. */
  path: string;
}

/** Everything that the shop has and knows. Nothing of it outlives the process. */
export interface Shop {
  openedAt: string;
  products: readonly Product[];
  collections: readonly Collection[];
  metaobjects: readonly Metaobject[];
  blogs: readonly Blog[];
  pages: readonly WebPage[];
  giftCards: GiftCard[];
  customers: Customer[];
  accountsOpened: number;
  /** Who is signed in, by access token. */
  sessions: Map<string, Session>;
  /** Who may set a new password, by the token in the link that was sent. */
  links: Map<string, Customer>;
  outbox: Letter[];
  carts: Map<string, Cart>;
  orders: Order[];
  /** What became of a checkout, by its cart's token. */
  completed: Map<string, Order>;
  variant(id: string): Variant | undefined;
  /** The record with an id, of whatever kind. */
  node(id: string): Node | undefined;
  /** A key that nobody has yet. The same calls in the same order get the same keys. */
  newKey(purpose: string): string;
}

export type Node =
  | Product
  | Variant
  | Collection
  | Metaobject
  | MediaImage
  | Video
  | Blog
  | Blog['articles'][number]
  | WebPage
  | Cart
  | Order;

/** What a request is answered with. */
export interface Context {
  shop: Shop;
  /** The address that the shop is reached at, without a slash at its end. */
  url: string;
  /** The country that the request was made for. */
  country: string | undefined;
}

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
  const carts = new Map<string, Cart>();
  const orders: Order[] = [];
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
    node: (id) => nodes.get(id) ?? fileWithId(id) ?? carts.get(id) ?? orders.find((order) => order.id === id),
    newKey: (purpose) => createHash('sha256').update(`${purpose} ${++keys}`).digest('hex').slice(0, 32),
  };
}
