import type { Cart, GiftCard } from './cart/cart';
import type {
  Blog,
  Collection,
  MediaImage,
  Metaobject,
  Product,
  Variant,
  Video,
  WebPage,
} from './catalogue/records';
import type { Customer, Session } from './customers/customer';
import type { Order } from './orders/order';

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
