/*
 * Makes the customers whom the demo shop knows beforehand, with their addresses, orders,
 * metafields and bags. The list is a function of a given moment: membership dates are counted from
 * it, whereas orders carry only their age in days. Several people stand for a special case, such
 * as an invitation without a password, a phone number found in the addresses of two customers, or
 * a membership close to its end. One customer is taken from the demo shopper of another module, so
 * that both sides agree on id, token and contact details.
 */
import { demoShopper } from '../../plovista/serverActions';
import type { Values } from '../catalogue/metafields';
import { dateOf, daysFrom } from '../time';
import { type BagLine, oneOfEach, type SavedBag } from './savedBag';

/**
 * An order in short form. It names products by handle and holds neither prices nor dates, which
 * are left to the reader of the row. The handles are plain text, so a renamed product has to be
 * changed here as well.
 */
interface DemoOrder {
  daysAgo: number;
  /** How many of each product, or lines as a bag has them. */
  lines: Record<string, number> | readonly BagLine[];
  /**
   * A closed set, so a misspelt state in the orders below does not compile.
   */
  state: 'delivered' | 'shipped' | 'sewing' | 'cancelled';
  code?: string;
  /**
   * Set only on the order that has four different products, where it is 2. Everywhere else it is
   * left out, so a reader needs a default.
   */
  parcels?: number;
  /** How far each garment is, when they were sent to be tried on. */
  onTrial?: readonly string[];
}

/**
 * One person with everything that belongs to them, nested and not linked by ids. What is optional
 * here is really missing for some of the people below, so each such field has to be checked before
 * use.
 */
interface DemoCustomer {
  /** Given where another service knows the customer by it, as is the access token. */
  id?: string;
  accessToken?: string;
  /**
   * One address below contains a plus sign. In a query string that reads as a space unless it is
   * encoded, so such an address shows whether it is passed on correctly.
   */
  email: string;
  password?: string;
  firstName: string;
  lastName: string;
  /**
   * Written with a plus sign and the country code, without spaces. Addresses carry phone numbers
   * of their own, and one of those numbers belongs to two customers, so a number found there may
   * not point to a single person.
   */
  phone: string;
  /**
   * Separate from the metafield 'custom.tags', which is one string with commas, as in 'vip,
   * membership'. A customer can have either without the other.
   */
  tags: readonly string[];
  /**
   * Loose pairs of text, since the addresses differ in what they have: company and address2 appear
   * only on some. The price is that a misspelt field name compiles.
   */
  addresses: readonly Record<string, string>[];
  /**
   * Keys include their namespace, and values may be text or numbers. The two memberships each span
   * 365 days around the given moment: one runs from 200 days before to 165 after, the other from
   * 355 before to 10 after, so both are current whenever the list is made.
   */
  metafields: Values;
  /**
   * Oldest first for every customer below, for example 190, 96, 40, 9 and 2 days ago. Nothing here
   * sorts them, so a new order has to be put in its place by hand to keep that.
   */
  orders: readonly DemoOrder[];
  /** What is in their bag, whatever phone they log in on. */
  bag?: SavedBag;
}

/** A family with one door bell. */
const shahs = {
  lastName: 'Shah',
  address1: '12 Prabhat Road',
  city: 'Pune',
  province: 'Maharashtra',
  country: 'India',
  zip: '411004',
};

/** Garments to be tried on, garments bought in the app, and what is no garment at all. */
function ordersOfEachKind(now: Date): DemoOrder[] {
  // The quantity comes after the spread and so replaces whatever the line had. Each line is
  // copied, which leaves the objects from oneOfEach as they were.
  const bag = oneOfEach(now).map((line) => ({ ...line, quantity: 1 }));
  // Goes by handle and names the exceptions, so a new kind of line counts as a garment unless it
  // is added here. The first two orders use this test and its opposite, which puts each line of
  // the bag into exactly one of them.
  const isGarment = ({ handle }: BagLine) => handle !== 'gift-card' && handle !== 'home-visit';
  // The third order holds three pieces, two shirts and one pair of trousers, and onTrial lists
  // three states to go with them. Changing a quantity means changing that list too.
  return [
    { daysAgo: 30, state: 'delivered', lines: bag.filter((line) => !isGarment(line)) },
    { daysAgo: 14, state: 'shipped', lines: bag.filter(isGarment) },
    {
      daysAgo: 6,
      state: 'shipped',
      lines: { 'white-giza-poplin-dress-shirt': 2, 'charcoal-pleated-dress-trousers': 1 },
      onTrial: ['DELIVERED', 'SHIPPED', 'READY AT STORE'],
    },
  ];
}

/** People who know the shop already. Without a password, someone was invited and has not come in yet. */
export const demoCustomers = (now: Date): readonly DemoCustomer[] => [
  {
    email: 'arjun@halvorn.example',
    password: 'linen-and-tea',
    firstName: 'Arjun',
    lastName: 'Mehta',
    phone: '+919000000001',
    tags: ['Member'],
    addresses: [
      {
        firstName: 'Arjun',
        lastName: 'Mehta',
        address1: '7B Sea Breeze, 19 Carter Road',
        address2: 'Bandra West',
        city: 'Mumbai',
        province: 'Maharashtra',
        country: 'India',
        zip: '400050',
        phone: '+919000000001',
      },
      {
        firstName: 'Arjun',
        lastName: 'Mehta',
        company: 'Mehta & Rao Architects',
        address1: '4th floor, 22 Nariman Point',
        city: 'Mumbai',
        province: 'Maharashtra',
        country: 'India',
        zip: '400021',
        phone: '+919000000001',
      },
    ],
    metafields: {
      'custom.tags': 'membership',
      'custom.membership_start_date': dateOf(daysFrom(now, -200)),
      'custom.membership_end_date': dateOf(daysFrom(now, 165)),
      'custom.membership_savings': 1240,
      'custom.membership_orders': 3,
      'custom.enigma_customer_key': 'demo-customer-key-1',
    },
    orders: [
      {
        daysAgo: 190,
        state: 'delivered',
        lines: { 'white-giza-poplin-dress-shirt': 2, 'charcoal-pleated-dress-trousers': 1 },
      },
      {
        daysAgo: 96,
        state: 'delivered',
        lines: { 'navy-pique-polo': 1, 'sand-linen-shorts': 1 },
        code: 'WELCOME10',
      },
      { daysAgo: 40, state: 'cancelled', lines: { 'wine-linen-bundi': 1 } },
      { daysAgo: 9, state: 'shipped', lines: { 'sand-irish-linen-shirt': 1, 'long-staple-crew-t-shirt': 3 } },
      { daysAgo: 2, state: 'sewing', lines: { 'navy-two-piece-worsted-suit': 1 } },
    ],
  },
  {
    email: 'kabir@halvorn.example',
    password: 'first-fitting',
    firstName: 'Kabir',
    lastName: 'Sen',
    phone: '+919000000002',
    tags: [],
    addresses: [],
    metafields: { 'custom.enigma_customer_key': 'demo-customer-key-2' },
    orders: [],
  },
  {
    email: 'invited@halvorn.example',
    firstName: 'Rohan',
    lastName: 'Das',
    phone: '+919000000003',
    tags: [],
    addresses: [],
    metafields: {},
    orders: [],
  },
  {
    id: demoShopper.id,
    accessToken: demoShopper.accessToken,
    email: demoShopper.email,
    password: 'kettle-at-six',
    firstName: demoShopper.firstName,
    lastName: demoShopper.lastName,
    phone: demoShopper.phone,
    tags: demoShopper.tags,
    addresses: [
      {
        firstName: demoShopper.firstName,
        lastName: demoShopper.lastName,
        address1: '31 Lavelle Road',
        address2: 'Ashok Nagar',
        city: 'Bengaluru',
        province: 'Karnataka',
        country: 'India',
        zip: '560001',
        phone: demoShopper.phone,
      },
    ],
    metafields: {},
    orders: [
      { daysAgo: 71, state: 'delivered', lines: { 'navy-merino-crew-neck-jumper': 1, 'silk-knit-tie': 2 } },
      {
        daysAgo: 12,
        state: 'shipped',
        lines: {
          'sage-irish-linen-shirt': 1,
          'long-staple-crew-t-shirt': 3,
          'sand-linen-shorts': 1,
          'navy-pique-polo': 1,
        },
        code: 'WELCOME10',
        parcels: 2,
      },
      { daysAgo: 1, state: 'sewing', lines: { 'navy-hopsack-blazer': 1, 'linen-pocket-square': 1 } },
    ],
  },
  // Three whom the shop knows by a phone number, each in another way.
  {
    email: '',
    password: 'never-writes',
    firstName: 'Nisha',
    lastName: 'Rao',
    phone: '+919000000004',
    tags: [],
    addresses: [],
    metafields: {},
    orders: [],
  },
  {
    email: 'meera@halvorn.example',
    password: 'two-front-doors',
    firstName: 'Meera',
    lastName: 'Shah',
    phone: '',
    tags: [],
    addresses: [
      { ...shahs, firstName: 'Meera', phone: '+919000000006' },
      { ...shahs, firstName: 'Meera', address1: '4 Law College Road', phone: '+919000000005' },
    ],
    metafields: {},
    orders: [],
  },
  {
    email: 'dev@halvorn.example',
    password: 'one-front-door',
    firstName: 'Dev',
    lastName: 'Shah',
    phone: '',
    tags: [],
    addresses: [{ ...shahs, firstName: 'Dev', phone: '+919000000006' }],
    metafields: {},
    orders: [],
  },
  {
    email: 'vikram@halvorn.example',
    password: 'one-of-each',
    firstName: 'Vikram',
    lastName: 'Nair',
    phone: '+919000000017',
    tags: [],
    addresses: [{ ...shahs, firstName: 'Vikram', lastName: 'Nair', address1: '9 Bhandarkar Road' }],
    metafields: {},
    orders: ordersOfEachKind(now),
    bag: oneOfEach(now),
  },
  {
    email: 'farhan+outfit@halvorn.example',
    password: 'ten-days-left',
    firstName: 'Farhan',
    lastName: 'Qureshi',
    phone: '+919000000018',
    // The second is how the loyalty service marks members.
    tags: ['Member', 'Xeno Tier:Member Gold'],
    addresses: [{ ...shahs, firstName: 'Farhan', lastName: 'Qureshi', address1: '3 Boat Club Road' }],
    metafields: {
      'custom.tags': 'vip, membership',
      'custom.membership_start_date': dateOf(daysFrom(now, -355)),
      'custom.membership_end_date': dateOf(daysFrom(now, 10)),
      'custom.membership_savings': 4862.5,
      'custom.membership_orders': 7,
    },
    orders: [],
  },
  {
    email: 'leela@halvorn.example',
    password: 'cousin-of-the-tailor',
    firstName: 'Leela',
    lastName: 'Iyer',
    phone: '+919000000019',
    tags: [],
    addresses: [{ ...shahs, firstName: 'Leela', lastName: 'Iyer', address1: '22 Model Colony' }],
    metafields: { 'custom.tags': 'FNF' },
    orders: [],
    // Someone else has put the membership there, which friends and family can't buy.
    bag: ['white-oxford-button-down-shirt', 'the-outfit-membership'].map((handle) => ({
      handle,
      attributes: {},
    })),
  },
];
