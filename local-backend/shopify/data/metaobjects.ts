/*
 * Builds the shop's metaobjects as plain values, grouped by type and then by handle. The tables
 * name products by handle and days by their distance from today, so nothing in them depends on ids
 * or the clock; `metaobjectRows` resolves both with the `productId` and `now` it is given. Most
 * tables pass through `each`, which turns one row into one metaobject under the same handle, while
 * privileges, steps and parts are already in their final form. specials.ts builds ids from the
 * types `privilege` and `how_it_works` and the handles of those two tables, so renaming either
 * here has to be matched there.
 */
import { shopUrl, type Values } from '../catalogue/metafields';
import { fileId } from '../catalogue/pictures';
import { dateOf, daysFrom } from '../time';
import { collectionId, collectionRows } from './collections';
import { stores } from './stores';

/**
 * The outer key is the metaobject's handle, the inner values are its fields. Tables checked with
 * `satisfies Rows` keep their exact handles as keys, whereas those declared as Rows accept
 * whatever string is asked for.
 */
type Rows = Record<string, Values>;

/** What the membership page unfolds. */
export const privileges = {
  'member-price': {
    title: 'Member prices',
    content: '10% off everything that is not already on sale, every time.',
  },
  alterations: {
    title: 'Free alterations',
    content: 'Bodies change. For a year we let out and take in at no charge.',
  },
  'first-cloth': {
    title: 'First choice of cloth',
    content: 'New bolts are shown to members two days before anyone else.',
  },
  birthday: {
    title: 'A birthday present',
    content: 'A pocket square of our choosing, sent to you in your month.',
  },
} satisfies Rows;

/** How a gift card works. */
export const steps = {
  choose: {
    step_description: 'Choose an amount and write a line or two.',
    image: fileId('gift-card-sand', null, 'square'),
  },
  send: {
    step_description: 'We send the card by e-mail on the day you pick.',
    image: fileId('envelope-terracotta', null, 'square'),
  },
  spend: {
    step_description: 'He enters the code in his bag. What is left stays on the card.',
    image: fileId('shirt-oxford-sky', null, 'square'),
  },
} satisfies Rows;

/** What the shop tells apart from its shirts, on the page of one. */
const parts: Rows = {
  buttons: {
    block_title: 'Mother-of-pearl buttons',
    block_content: 'Cross-stitched, with a shank, so that they turn and stay.',
    block_image: fileId('shirt-poplin-white-detail'),
  },
  collars: {
    block_title: 'Collars that stand',
    block_content: 'Fused nowhere, stitched twelve times to the inch.',
    block_image: fileId('shirt-oxford-sky-detail'),
  },
  seams: {
    block_title: 'Seams without an end',
    block_content: 'Felled on both sides, so that nothing rubs and nothing frays.',
    block_image: fileId('shirt-herringbone-lavender-detail'),
  },
  cloth: {
    block_title: 'Cloth from the mill',
    block_content: 'We buy whole bolts and can name the loom.',
    block_image: fileId('cloth-herringbone-lavender'),
    block_link: `${shopUrl}/pages/fabrics`,
    link_button_text: 'Meet the mills',
  },
};

/**
 * The pictures are file names that go through `fileId`, the products handles that go through
 * `productId`. Both keep their order on the way into `media` and `bundled_products`.
 */
interface Bundle {
  title: string;
  pictures: string[];
  /** Their handles. All of them come in sizes, as nobody is measured for a bundle. */
  products: string[];
}

/** Combinations that are sold together. */
const bundles: Record<string, Bundle> = {
  'monday-to-friday': {
    title: 'Monday to Friday',
    pictures: ['shirt-oxford-sky-detail', 'cloth-oxford-white', 'chinos-twill-navy-detail'],
    products: [
      'white-everyday-oxford-shirt',
      'sky-blue-everyday-oxford-shirt',
      'navy-smartpants',
      'full-grain-leather-belt',
      'ribbed-cotton-socks',
    ],
  },
  'a-week-in-goa': {
    title: 'A Week in Goa',
    pictures: ['camp-shirt-linen-ecru-detail', 'cloth-linen-sage', 'shorts-linen-sand-detail'],
    products: [
      'ecru-camp-collar-linen-shirt',
      'sage-linen-drawstring-trousers',
      'sand-linen-shorts',
      'white-pique-polo',
    ],
  },
  'the-groomsman': {
    title: 'The Groomsman',
    pictures: ['tie-rib-wine', 'pocket-square-linen-white'],
    products: ['silk-knit-tie', 'linen-pocket-square', 'full-grain-leather-belt'],
  },
};

/** New cloth by the day, counted from today. */
const drops: Record<string, [day: number, text: string, ...products: string[]]> = {
  'yesterdays-check': [-1, 'Tattersall, freshly cut', 'ecru-tattersall-check-shirt'],
  // Gone in the evening.
  'evening-blues': [
    0,
    'Blues for the evening',
    'navy-hopsack-blazer',
    'ice-blue-giza-poplin-dress-shirt',
    'indigo-bengal-stripe-shirt',
    'navy-pleated-dress-trousers',
  ],
  'garden-linen': [
    1,
    'Garden linens',
    'sage-irish-linen-shirt',
    'sage-linen-drawstring-trousers',
    'sage-two-piece-linen-suit',
  ],
  'winter-cord': [
    3,
    'The first cord of the season',
    'tobacco-needlecord-overshirt',
    'forest-green-needlecord-overshirt',
  ],
  'fine-merino': [6, 'Extra-fine merino', 'oatmeal-merino-crew-neck-jumper'],
};

/**
 * Maps a table to metaobjects without touching its handles. The callback gets the row first and
 * the handle second, and may ignore the handle: bundles do, while stores need it for the place id
 * and the name of the shopfront picture.
 */
const each = <Row>(rows: Record<string, Row>, values: (row: Row, handle: string) => Values): Rows =>
  Object.fromEntries(Object.entries(rows).map(([handle, row]) => [handle, values(row, handle)]));

/**
 * The rows keyed by handle, for the lookups in `waysOn` and as a table that `each` can walk. Were
 * two rows to share a handle, the later one would replace the earlier without a word.
 */
const collections = Object.fromEntries(collectionRows.map((row) => [row.handle, row]));

/**
 * The order counts, as it decides the place of each tile. These are handles from collectionRows,
 * and one that is not found there is passed over.
 */
const popular = ['linen', 'trousers', 'suits', 'accessories', 'new-arrivals'];

/** A collection, and where else one may look. */
function waysOn(own: string): Values {
  // The collection itself comes first and is filtered from the popular ones, so that it isn't
  // shown twice. `linen` is popular already and gets five tiles; `wedding` isn't and gets six,
  // with itself as 1 and linen as 2. Places are counted before the lookup, so an unknown handle
  // leaves its number unused: without `trousers`, the tiles of `linen` would be 1, 3, 4 and 5.
  const tiles = [own, ...popular.filter((handle) => handle !== own)].flatMap((handle, index) => {
    const collection = collections[handle];
    if (!collection) return [];
    const place = index + 1;
    return [
      [`image_${place}`, fileId(collection.picture, collection.title, 'square')],
      [`collection_${place}`, collectionId(handle)],
      [`title_${place}`, collection.title],
    ];
  });
  // `flatMap` has removed only the outer layer, so this is one flat list of pairs of key and
  // value, three for each tile. The number in the keys keeps the tiles apart; without it, each
  // would overwrite the one before.
  return Object.fromEntries(tiles);
}

/** The light over each city, in the colours of cloth. */
const skies: Record<string, string> = {
  Mumbai: 'terracotta',
  Bengaluru: 'sage',
  Delhi: 'lavender',
  Pune: 'indigo',
  Kolkata: 'wine',
  Jaipur: 'terracotta',
  Ahmedabad: 'sand',
  Kochi: 'sage',
};

/** Every metaobject of the shop, by type and handle. */
export const metaobjectRows = (productId: (handle: string) => string, now: Date): Record<string, Rows> => ({
  our_store: each(stores, ({ city, name, address, phone, position: [latitude, longitude] }, handle) => ({
    city,
    store_name: name,
    address,
    time: '11:00 am – 9:00 pm, every day',
    store_contact_number: phone,
    google_place_id: `place-${handle}`,
    store_share_button_url: `https://maps.example/?q=${latitude},${longitude}`,
    latitude: latitude.toFixed(4),
    longitude: longitude.toFixed(4),
    store_banner: fileId(`shopfront-${handle}`, name, 'wide'),
    city_image: fileId(`rooftops-${city.toLowerCase()}-${skies[city] ?? 'sky'}`, city, 'wide'),
  })),
  product_bundle: each(bundles, ({ title, pictures, products }) => ({
    title,
    bundled_products: products.map(productId),
    media: pictures.map((file) => fileId(file)),
  })),
  daily_drops: each(drops, ([day, text, ...products]) => ({
    date: dateOf(daysFrom(now, day)),
    text,
    products: products.map(productId),
  })),
  looking_for_more: each(collections, ({ handle }) => waysOn(handle)),
  category: each(collections, ({ title, handle }) => ({
    display_name: title,
    label: handle,
    link: { text: title, url: `${shopUrl}/collections/${handle}` },
  })),
  collection_header: {
    work: {
      collection_header: 'Work',
      collection: collectionId('made-to-measure-shirts'),
      collection_list: ['made-to-measure-shirts', 'suits', 'trousers', 'accessories'].map(collectionId),
    },
    wedding: {
      collection_header: 'Wedding',
      collection: collectionId('wedding'),
      collection_list: ['wedding', 'suits', 'accessories'].map(collectionId),
    },
  },
  image_with_text: {
    'first-fitting': {
      content: 'The first fitting is on us. Bring the shoes you mean to wear.',
      image: fileId('atelier', 'A tailor’s table', 'wide'),
      link_name: 'See the suits',
      position: 2,
      url: collectionId('suits'),
    },
  },
  part: parts,
  privilege: privileges,
  how_it_works: steps,
});
