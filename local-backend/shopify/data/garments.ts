/**
 * Describes the garments of the shop by how they are made, their sizes, the days until they ship
 * and their picture. Four partial records hold what a way of making has in common; the entries of
 * `garments` spread one of them and then add or override fields. Callers ask by name through
 * `garment`, which hands out the shared entry itself, not a copy. The `type` words of what is sewn
 * or finished to measure are also keys in designs.ts, so both have to change together.
 */
const letters = ['XS', 'S', 'M', 'L', 'XL', 'XXL'];
const chests = ['36', '38', '40', '42', '44', '46'];
const waists = ['28', '30', '32', '34', '36', '38', '40'];

/** How a garment is made: sewn for one customer, finished to measure, or ready on the shelf. */
type Make = 'CUSTOM_DESIGN' | 'SEMI_STITCHED' | 'HEMMING' | 'READY_TO_WEAR';

interface Garment {
  type: string;
  make: Make;
  /** The tag by which screens tell how it is made. */
  tag: string;
  /** Sizes that are variants of their own. What is sewn for one customer has none. */
  sizes: readonly string[];
  /** Days until it ships. */
  days: number;
  sku: string;
  /** What the picture shows. */
  picture: string;
  fit?: string;
  /** Who makes it, when it is not the shop itself. */
  vendor?: string;
}

const made = { make: 'CUSTOM_DESIGN', tag: 'Product Type_Customisable', sizes: [], days: 9 } as const;
/**
 * Sizes are left out, so each garment that spreads this names its own: an empty list for trousers,
 * chests for jackets, bundis and suits. The `satisfies` below rejects an entry that forgets them.
 */
const finished = { make: 'SEMI_STITCHED', tag: 'Product Type-Semi-Stitched', days: 7 } as const;
const hemmed = { make: 'HEMMING', tag: 'Product Type_Hemming', sizes: waists, days: 4 } as const;
const ready = { make: 'READY_TO_WEAR', tag: 'Product Type-ready-to-wear', sizes: letters, days: 2 } as const;

/**
 * Fields written after the spread win over those in it: suit gets 7 days from `finished` and
 * replaces them with 12, belt swaps letters for waists. `satisfies` checks each entry against
 * Garment and still keeps the exact keys, from which GarmentName is made.
 */
export const garments = {
  madeShirt: { ...made, type: 'Shirt', sku: 'SHC', picture: 'shirt' },
  shirt: { ...ready, type: 'Shirt', sku: 'SHR', picture: 'shirt', fit: 'Tailored' },
  campShirt: { ...ready, type: 'Shirt', sku: 'SHS', picture: 'camp-shirt', fit: 'Relaxed' },
  overshirt: { ...ready, type: 'Shackets', sku: 'SHK', picture: 'overshirt', fit: 'Relaxed' },
  polo: { ...ready, type: 'T-Shirts', sku: 'PLO', picture: 'polo' },
  tee: { ...ready, type: 'T-Shirts', sku: 'TEE', picture: 'tee' },
  dressTrousers: { ...finished, type: 'Dress Pants', sizes: [], sku: 'DRP', picture: 'trousers' },
  neapolitanTrousers: {
    ...finished,
    type: 'Neapolitan Dress Pants',
    sizes: [],
    sku: 'NEA',
    picture: 'trousers',
  },
  chinos: { ...finished, type: 'Chinos', sizes: [], sku: 'CHN', picture: 'chinos' },
  casualChinos: { ...hemmed, type: 'Casual Chinos', sku: 'CCH', picture: 'chinos' },
  linenTrousers: { ...ready, type: 'Linen Pants', sizes: waists, sku: 'LNP', picture: 'trousers' },
  smartTrousers: {
    ...ready,
    type: 'Smartpants',
    sizes: waists,
    sku: 'SMP',
    picture: 'chinos',
    fit: 'Tailored',
  },
  jeans: { ...hemmed, type: 'Stretch Denim', sku: 'DNM', picture: 'jeans', vendor: 'Vantrel' },
  shorts: { ...ready, type: 'Linen Shorts', sku: 'SRT', picture: 'shorts' },
  jacket: { ...finished, type: 'Jackets', sizes: chests, sku: 'JKT', picture: 'jacket' },
  bundi: { ...finished, type: 'Bundi', sizes: chests, sku: 'BND', picture: 'bundi' },
  suit: { ...finished, type: 'Suits', sizes: chests, days: 12, sku: 'SUT', picture: 'suit' },
  jumper: { ...ready, type: 'Knitwear', sku: 'KNT', picture: 'jumper', fit: 'Tailored', vendor: 'Ardence' },
  cardigan: {
    ...ready,
    type: 'Knitwear',
    sku: 'CRD',
    picture: 'cardigan',
    fit: 'Relaxed',
    vendor: 'Ardence',
  },
  sweatshirt: { ...ready, type: 'Sweatshirts', sku: 'SWT', picture: 'jumper', fit: 'Relaxed' },
  tie: { ...ready, type: 'Ties', sizes: ['Regular', 'Long'], sku: 'TIE', picture: 'tie', vendor: 'Lumivo' },
  pocketSquare: {
    ...ready,
    type: 'Pocket Squares',
    sizes: ['30 cm', '40 cm'],
    sku: 'PSQ',
    picture: 'pocket-square',
    vendor: 'Lumivo',
  },
  belt: { ...ready, type: 'Belts', sizes: waists, sku: 'BLT', picture: 'belt', vendor: 'Lumivo' },
  socks: { ...ready, type: 'Socks', sizes: ['6–8', '9–11'], sku: 'SCK', picture: 'socks', vendor: 'Lumivo' },
} satisfies Record<string, Garment>;

export type GarmentName = keyof typeof garments;

/**
 * The return type widens the entry to Garment, so that `fit` and `vendor` can be read on whichever
 * garment comes back; they are undefined where the entry has none, as `fit` is for a belt.
 */
export const garment = (name: GarmentName): Garment => garments[name];
