/*
 * Gives each block in a table its own gallery page, and builds an index page that links to them.
 * The table maps a block's name to a function that makes its attributes from the desk, so pictures
 * are asked for when a page is built and not when the module loads. Pages and links both come from
 * the table's keys and share one id helper, so a new entry gets both at once.
 */
import type { UnknownRecord } from '@plovista/core/types';
import { link, openPage, screen, space } from '../../../build';
import type { Desk, Page } from '../../../page';
import { example } from '../../showcase/example';
import { kitBlock } from './kitBlock';

/**
 * Used as it is for billing; the shipping address spreads it and adds a second line and a phone
 * number.
 */
const address = {
  first_name: 'Ada',
  last_name: 'Mehta',
  company: 'Mehta & Daughters',
  address_1: '14 Mill Lane',
  city: 'Bengaluru',
  state: 'Karnataka',
  country: 'India',
  postcode: '560001',
};

/**
 * Shared by the OrderDetail page and both order headers on the index page. The 2 agrees with the
 * number of entries in OrderDetail's `items`, not with their quantities, which add up to 3.
 */
const order = { orderId: 20417, numberOfItems: 2, orderDate: '2 May 2025', paymentMethod: 'a card' };

/**
 * The colour comes after the spread, so it holds whatever `screen` sets.
 */
const white = { ...screen, backgroundColor: '#FFFFFF' };

/** What the older kit's pages show, by the name of each. */
const attributesOf: Record<string, (desk: Desk) => UnknownRecord> = {
  Login: ({ picture }) => ({ picture: picture('tools').url }),
  SignUp: ({ picture }) => ({ picture: picture('tools').url }),
  OtpLogin: () => ({}),
  ForgotPassword: ({ picture }) => ({ picture: picture('tools').url }),
  InitialScreen: ({ picture }) => ({ picture: picture('jacket').url }),
  // The target is written out and has to equal `idOf('Login')`. Renaming the Login entry or
  // changing the prefix means changing this string too.
  Onboarding: () => ({
    text: 'Made to be worn for years, not seasons',
    skipAction: { action: 'GO_BACK' },
    plovistaAction: openPage('gallery-kit-page-Login'),
  }),
  BasicDetails: () => ({ roundedButton: true, plovistaAction: { action: 'GO_BACK' } }),
  Account: () => ({}),
  OrderDetail: () => ({
    ...order,
    status: 'Processing',
    items: [
      { name: 'Linen shirt', price_display: '₹ 2,490', quantity: 1 },
      { name: 'Silk knit tie', price_display: '₹ 1,490', quantity: 2 },
    ],
    ShippingAddress: { ...address, address_2: 'Second floor', phone: '+91 98200 12345' },
    billingAddress: address,
  }),
  ProductDetail: () => ({}),
  ZoomableImage: ({ picture }) => ({
    imageList: [picture('jacket').url, picture('shirt').url],
    saved: true,
  }),
  GroceryCart: () => ({}),
  // `as const` keeps the names as the literals 'shirt' and 'jacket' instead of plain strings, both
  // for `picture` and for the choice of title.
  WooCommerceCart: ({ picture }) => ({
    totalAmount: '₹ 5,480',
    products: (['shirt', 'jacket'] as const).map((name) => ({
      title: name === 'shirt' ? 'Linen shirt' : 'Navy hopsack jacket',
      featureImg: picture(name).url,
    })),
  }),
};

/**
 * The single source of page ids for the record and the links: `idOf('Account')` gives
 * 'gallery-kit-page-Account'.
 */
const idOf = (name: string) => `gallery-kit-page-${name}`;

/**
 * The name does double duty as page title and as the block to render, so a key of the table must
 * be a block name that `kitBlock` accepts. `read` runs anew each time the page is built.
 */
const pageOf =
  (name: string, read: (desk: Desk) => UnknownRecord): Page =>
  (desk) => ({ title: name, attributes: white, blocks: [kitBlock(name, read(desk))] });

/** Each of them, on a page of its own. */
export const kitWholePages: Record<string, Page> = Object.fromEntries(
  Object.entries(attributesOf).map(([name, read]) => [idOf(name), pageOf(name, read)]),
);

/**
 * Must be spread after `order`, whose own `paymentMethod` it replaces.
 */
const paid = { paymentMethod: 'paid' };
const tracked = [{ trackingInfo: [{ number: '7781', url: 'https://carrier.example/7781' }] }];

/** Leads to them. */
export const kitPages: Page = () => ({
  title: 'Whole pages',
  attributes: white,
  blocks: [
    ...Object.keys(attributesOf).map((name) => link(name, openPage(idOf(name)))),
    example(
      'What heads the page of an order',
      kitBlock('OrderDetailHeader', { ...order, ...paid, status: 'FULFILLED', orderFulfillment: tracked }),
      kitBlock('OrderDetailHeader', { ...order, ...paid, status: 'ON_HOLD', orderDate: '' }),
    ),
    space(24),
  ],
});
