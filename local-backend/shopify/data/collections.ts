/*
 * Defines the shop's collections as rows, each with its texts, a banner picture and a test that
 * decides whether a product belongs. Membership follows from a product's own type, tags,
 * metafields and prices instead of a list, so one product can be in several collections and a new
 * one joins through its data alone. Small test builders are combined into the rows. Ids are kept
 * apart from the rows and looked up by handle, fixed for some and derived for the others.
 */
import ids from '../../../shop.json';
import type { Values } from '../catalogue/metafields';
import { filmId } from '../catalogue/pictures';
import { isForSale, type Product } from '../catalogue/records';
import { gid, metaobjectId, numberOf } from '../ids';

interface Row {
  handle: string;
  title: string;
  description: string;
  /** What its banner shows. */
  picture: string;
  /**
   * Looks at one product by itself and knows nothing of the other rows, so being in one collection
   * never keeps a product out of another.
   */
  holds: (product: Product) => boolean;
  /**
   * Left out where a row has nothing to add, so a reader has to allow for undefined.
   */
  metafields?: Values;
}

/**
 * Takes the names first and returns the test, so a row can be written as ofType('Shirt'). The type
 * has to match in full, including case: 'Shirt' does not let 'T-Shirts' in.
 */
const ofType =
  (...types: string[]) =>
  ({ productType }: Product) =>
    types.includes(productType);
const tagged =
  (tag: string) =>
  ({ tags }: Product) =>
    tags.includes(tag);
/**
 * Takes any number of tests, not just two, and stops at the first that fails. Called without tests
 * it would accept every product, as every is true for an empty list.
 */
const both =
  (...tests: Row['holds'][]) =>
  (product: Product) =>
    tests.every((test) => test(product));
/**
 * Depends on the exact wording of the metafield; a product without it does not count. The row of
 * ready-made shirts goes by a tag instead, so a shirt needs both marks to appear there and under
 * in-stock.
 */
const isReadyMade = ({ metafields }: Product) => metafields['custom.make'] === 'Ready to Ship';
/**
 * One variant with an earlier price is enough to bring the whole product into the sale. Only the
 * presence of that price is tested, not its amount.
 */
const isReduced = ({ variants }: Product) =>
  variants.some(({ compareAtPrice }) => compareAtPrice !== undefined);

/**
 * Kept by name because of its length. It includes Stretch Denim, so jeans appear under Trousers as
 * well as under Denim.
 */
const trousers = ofType(
  'Dress Pants',
  'Neapolitan Dress Pants',
  'Chinos',
  'Casual Chinos',
  'Linen Pants',
  'Smartpants',
  'Stretch Denim',
  'Linen Shorts',
);

/** The chips above a list, which lead to its neighbours. */
const chips = (...handles: string[]) => ({
  'custom.collection_category_items': handles.map((handle) => metaobjectId('category', handle)),
});
/**
 * One object shared by four rows. The made-to-measure row spreads it into a new object to add its
 * own keys; adding them to this one would change the other three as well.
 */
const shirtChips = chips('all-shirts', 'made-to-measure-shirts', 'ready-made-shirts', 'linen');

/**
 * Other data names these rows by handle in plain text: the chips, the table of known ids and the
 * links of the menus. Renaming a handle means changing it there too, as no type ties them
 * together.
 */
export const collectionRows: readonly Row[] = [
  {
    handle: 'all-shirts',
    title: 'All Shirts',
    description: 'From the first oxford to the last linen: every shirt we cut.',
    picture: 'shirt-oxford-sky',
    holds: ofType('Shirt'),
    metafields: shirtChips,
  },
  {
    handle: 'made-to-measure-shirts',
    title: 'Made-to-Measure Shirts',
    description: 'Choose a cloth, a collar and a cuff. We cut the rest to you.',
    picture: 'shirt-poplin-white',
    holds: both(ofType('Shirt'), tagged('Product Type_Customisable')),
    metafields: {
      ...shirtChips,
      'custom._sum_of_its_parts': ['cloth', 'collars', 'seams', 'buttons'].map((handle) =>
        metaobjectId('part', handle),
      ),
      'custom._sum_of_its_parts_heading': 'More than the sum of its parts',
      'custom._sum_of_its_parts_sub_heading': 'Sixteen pieces of cloth, and what holds them together.',
    },
  },
  {
    handle: 'ready-made-shirts',
    title: 'Ready-Made Shirts',
    description: 'Washed, pressed and on their way in two days.',
    picture: 'shirt-gingham-sage',
    holds: both(ofType('Shirt'), tagged('Product Type-ready-to-wear')),
    metafields: shirtChips,
  },
  {
    handle: 'linen',
    title: 'Linen',
    description: 'Flax from Ireland, sewn for the Indian summer.',
    picture: 'shirt-linen-sand',
    holds: tagged('Linen'),
    metafields: shirtChips,
  },
  {
    handle: 'trousers',
    title: 'Trousers',
    description: 'Pleats, flat fronts and everything you can sit down in.',
    picture: 'trousers-twill-sand',
    holds: trousers,
    metafields: chips('trousers', 'denim', 'linen'),
  },
  {
    handle: 'denim',
    title: 'Denim',
    description: 'Rope-dyed and slow to fade.',
    picture: 'jeans-denim-indigo',
    holds: ofType('Stretch Denim'),
    metafields: chips('trousers', 'denim', 'linen'),
  },
  {
    handle: 'polos',
    title: 'Polos & T-Shirts',
    description: 'Knitted cotton for the days without a collar stay.',
    picture: 'polo-pique-terracotta',
    holds: ofType('T-Shirts'),
    metafields: { 'custom.collection_video': filmId('tee-in-the-wind.mp4') },
  },
  {
    handle: 'suits',
    title: 'Suits & Jackets',
    description: 'Soft shoulders, honest cloth and a fitting before the last stitch.',
    picture: 'suit-twill-navy',
    holds: ofType('Suits', 'Jackets', 'Bundi'),
  },
  {
    handle: 'knitwear',
    title: 'Knitwear',
    description: 'For mornings that need one more layer.',
    picture: 'jumper-rib-oatmeal',
    holds: ofType('Knitwear', 'Sweatshirts'),
  },
  {
    handle: 'accessories',
    title: 'Accessories',
    description: 'Small things that finish the job.',
    picture: 'tie-rib-wine',
    holds: ofType('Ties', 'Pocket Squares', 'Belts', 'Socks'),
  },
  {
    handle: 'gifts',
    title: 'Gifts',
    description: 'For him, from you, in a good box.',
    picture: 'gift-card-terracotta',
    holds: tagged('Gift'),
  },
  {
    handle: 'new-arrivals',
    title: 'New Arrivals',
    description: 'Fresh from the cutting table.',
    picture: 'overshirt-corduroy-tobacco',
    holds: tagged('__label:New'),
  },
  {
    handle: 'wedding',
    title: 'The Wedding Edit',
    description: 'For the man in the middle and everyone beside him.',
    picture: 'bundi-linen-ecru',
    holds: tagged('Wedding'),
  },
  {
    handle: 'sale',
    title: 'Sale',
    description: 'Last sizes, good prices, no hurry.',
    picture: 'shirt-gingham-indigo',
    holds: isReduced,
    metafields: { 'custom.plovista_collection_template': 'sale' },
  },
  {
    handle: 'in-stock',
    title: 'Ready to Ship',
    description: 'On the shelf today, with you this week.',
    picture: 'polo-pique-navy',
    holds: both(isReadyMade, isForSale),
  },
  {
    handle: 'the-gentlemans-cut',
    title: 'The Gentleman’s Cut',
    description: 'Four ways to dress well, each with everything it needs.',
    picture: 'suit-linen-sage',
    // Either tag is enough here, whereas both would ask for the two together.
    holds: (product) => ['Work', 'Wedding'].some((tag) => product.tags.includes(tag)),
    metafields: {
      'custom.plovista_collection_template': 'promo-banner',
      'custom.top_header': ['work', 'wedding'].map((handle) => metaobjectId('collection_header', handle)),
      'custom.iamge_with_text': [metaobjectId('image_with_text', 'first-fitting')],
      'custom.store_section_position': 3,
    },
  },
  {
    handle: 'celebrity-looks',
    title: 'As Worn By',
    description: 'Looks from the stage and the screen, cut again for you.',
    picture: 'jacket-windowpane-charcoal',
    holds: both(tagged('Evening'), isForSale),
  },
  {
    handle: 'all',
    title: 'All Products',
    description: 'Everything that we cut, knit and stitch.',
    picture: 'shirt-oxford-sky',
    // States what is left out, so a product of a new type enters this collection without a change
    // here. The lower-case 'membership' is deliberate to the match, which respects case.
    holds: (product) => !ofType('membership', 'Service', 'Gift Card')(product),
  },
];

/** Ids that the app's settings name. */
const known: Record<string, string> = {
  'all-shirts': ids.catalogue.allShirts,
  linen: ids.catalogue.linen,
  trousers: ids.catalogue.trousers,
  polos: ids.catalogue.polos,
  suits: ids.catalogue.suits,
  sale: ids.catalogue.sale,
  'in-stock': ids.catalogue.inStock,
  'the-gentlemans-cut': ids.catalogue.gentlemansCut,
  'celebrity-looks': ids.catalogue.celebrityLooks,
};

/**
 * For 'linen' this is the id from shop.json; 'denim' is not among the known ones, so its id comes
 * from the number for 'collection denim'. The word in front keeps a collection apart from a blog
 * of the same handle. Changing that text would change the input of every derived id. A handle
 * without a row gets an id too.
 */
export const collectionId = (handle: string) =>
  known[handle] ?? gid('Collection', numberOf(`collection ${handle}`));
