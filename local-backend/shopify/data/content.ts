/*
 * Holds the written content of the web shop as data: blogs with their articles, pages, policies,
 * redirects and menus. Little is computed, apart from the blog ids and the paths of collection
 * links. Pictures, collections and pages are referred to by text alone, so the compiler does not
 * notice when one of them is renamed elsewhere. A redirect may lead to another one: '/summer' goes
 * to '/pages/linen', which in turn goes to '/collections/linen', so a single lookup does not
 * always reach the end.
 */
import ids from '../../../shop.json';
import { gid, numberOf } from '../ids';

/**
 * An article as it is written down, without an id, a handle or a date. Whoever reads the row has
 * to supply these if they are needed.
 */
interface ArticleRow {
  title: string;
  author: string;
  /**
   * A garment or cloth, a weave and a dye joined by hyphens, as in 'shirt-linen-sage'. The last
   * two parts are names that the fabrics and colours use as well.
   */
  picture: string;
  /**
   * An age instead of a date, so the articles do not grow old with the data. A date has to be
   * counted back from the present: 6 means six days before the day of reading.
   */
  daysAgo: number;
  tags: readonly string[];
  /**
   * Paragraphs in reading order, one to an entry. The text is plain, with typographic quotes and
   * apostrophes written directly.
   */
  text: readonly string[];
}

/**
 * A blog together with its articles, which have no link back to it. The handle is also part of the
 * blog's address: the main menu writes out '/blogs/the-halvorn-post' by hand, so the two must be
 * changed together.
 */
interface BlogRow {
  /**
   * The complete id, not just its number. The journal takes its id from shop.json, while the
   * lookbook's is derived from the text 'blog lookbook', which has to stay the same for the id to
   * stay the same.
   */
  id: string;
  handle: string;
  title: string;
  articles: readonly ArticleRow[];
}

/**
 * The articles of the first blog stand newest first, at 6, 19, 41 and 66 days. Nothing here sorts
 * them, so the place of a new article is up to whoever adds it.
 */
export const blogs: readonly BlogRow[] = [
  {
    id: ids.catalogue.journal,
    handle: 'the-halvorn-post',
    title: 'The Halvorn Post',
    articles: [
      {
        title: 'How a linen shirt should fit',
        author: 'Meera Iyer',
        picture: 'shirt-linen-sage',
        daysAgo: 6,
        tags: ['Linen', 'Fit'],
        text: [
          'Linen does not stretch, so it needs room: two fingers at the collar, a hand’s breadth at the waist.',
          'Let the sleeve end at the wrist bone before the first wash. It will settle half an inch shorter, where it belongs.',
          'And leave the iron alone. A linen shirt without creases is only waiting for them.',
        ],
      },
      {
        title: 'Three knots, and when to leave the tie at home',
        author: 'Rustom Daruwala',
        picture: 'tie-rib-navy',
        daysAgo: 19,
        tags: ['Occasions'],
        text: [
          'A four-in-hand suits nearly every collar and nearly every face.',
          'The half Windsor is for wide collars; the small knot is for knitted silk.',
          'If the invitation says “festive”, wear the bundi and keep your neck free.',
        ],
      },
      {
        title: 'Inside the mill at Loughmoy',
        author: 'Meera Iyer',
        picture: 'cloth-linen-ecru',
        daysAgo: 41,
        tags: ['Cloth', 'Linen'],
        text: [
          'The flax is pulled, never cut, so that the fibre keeps its whole length.',
          'It is then spun wet. That is what makes the yarn smooth, and the floor slippery.',
        ],
      },
      {
        title: 'Caring for wool in a humid city',
        author: 'Rustom Daruwala',
        picture: 'jacket-hopsack-navy',
        daysAgo: 66,
        tags: ['Care'],
        text: [
          'Air the jacket for a night before it goes back into the cupboard.',
          'Brush it downwards. Clean it twice a year, not twice a month.',
        ],
      },
    ],
  },
  {
    id: gid('Blog', numberOf('blog lookbook')),
    handle: 'lookbook',
    title: 'Lookbook',
    articles: [
      {
        title: 'Seven days, nine garments',
        author: 'Meera Iyer',
        picture: 'suit-linen-sage',
        daysAgo: 12,
        tags: ['Travel'],
        text: [
          'Two shirts, a polo, two pairs of trousers, one blazer, a jumper for the plane, shorts, and a belt that goes with everything.',
        ],
      },
    ],
  },
];

/** Pages of the web shop, a paragraph a line. */
export const pages: Record<string, [title: string, ...text: string[]]> = {
  'about-us': [
    'About Us',
    'Halvorn has been cutting shirts since 2007, first for friends, then for theirs.',
    'We sew to measure because no two shoulders are alike, and we keep the popular sizes on the shelf because some dinners are tonight.',
  ],
  contactus: [
    'Contact Us',
    'Write to care@halvorn.example or call us between ten and seven, Monday to Saturday.',
  ],
  'size-guide': [
    'Size Guide',
    'Measure a shirt that you like: it has already made up its mind about you.',
    'Between two sizes, take the larger one. Our tailors can take in what they cannot add.',
  ],
  fabrics: [
    'Our Mills',
    'We buy whole bolts from six mills in four countries, and visit each of them once a year.',
    'Ask in a store: the tailor can name the loom that your shirt came from.',
  ],
  'terms-conditions': [
    'Terms & Conditions',
    'A membership lasts for twelve months from the day on which it is paid, and does not renew itself.',
    'Member prices hold for what is not reduced already.',
  ],
  'alterations-exchanges-refunds': [
    'Alterations, Exchanges & Refunds',
    'Alterations, exchanges and refunds are free for 30 days from delivery.',
    'Bring the garment to a store, or have it picked up at home.',
    'Refunds go back the way you have paid, within a week of the garment reaching us.',
  ],
  'press-coverage': [
    'What They’re Saying',
    '“The first shirt that fitted us both, one after the other.” The Brass Thimble',
    '“We went in for a collar and came out with a wardrobe.” Monsoon Courier',
  ],
  stores: ['Our Stores', 'Twelve shops in eleven cities, each with a tailor in the house.'],
  'travelling-stylist': [
    'The Travelling Stylist',
    'Swatches, a tape measure and an hour of your time, at your home.',
  ],
  faq: [
    'Questions and Answers',
    'How long does a made-to-measure shirt take? About nine days.',
    'What if it does not fit? We alter it free of charge within thirty days, or make it again.',
  ],
};

/**
 * Each policy is exactly one title and one text, whereas a page may have several paragraphs. The
 * four keys stay in the type thanks to satisfies, so asking for a policy that is not here fails to
 * compile; pages is open to any string as its key.
 */
export const policies = {
  privacyPolicy: [
    'Privacy Policy',
    'We keep what we need to cut, send and repair your clothes, and nothing that we do not.',
  ],
  refundPolicy: [
    'Returns and Exchanges',
    'Ready-made pieces come back within fifteen days, unworn. What was sewn to your measure is altered until it fits.',
  ],
  shippingPolicy: [
    'Shipping',
    'Free within India. Ready-made pieces leave in two days, made-to-measure ones when they are done.',
  ],
  termsOfService: ['Terms of Service', 'Prices include all taxes. An order is accepted when it ships.'],
} satisfies Record<string, [title: string, text: string]>;

/** Old addresses of the web shop, and where they lead now. */
export const redirects: Record<string, string> = {
  '/pages/linen': '/collections/linen',
  '/collections/hvn-all-shirts': '/collections/all-shirts',
  '/collections/all-shirts-collection': '/collections/all-shirts',
  '/summer': '/pages/linen',
  '/products/gift-voucher': '/products/gift-card',
};

/**
 * An entry that can hold entries of its own. The type sets no limit to the depth, but the menus
 * below stop at one level under the top.
 */
interface Link {
  title: string;
  /** A path of the web shop. */
  to: string;
  /**
   * Absent on links written out by hand, and an empty list on collections without children. Both
   * mean that there is no submenu, so testing for undefined alone is not enough.
   */
  links?: readonly Link[];
}

/**
 * The further arguments become the children, so nested calls have the shape of the menu itself.
 * collection('Sale', 'sale') gives the path '/collections/sale' and an empty list of links. The
 * handle goes into the path as it stands, and nothing checks that such a collection exists. A
 * parent with children often lists itself again among them, as 'All Trousers' does under Trousers.
 */
const collection = (title: string, handle: string, ...links: Link[]): Link => ({
  title,
  to: `/collections/${handle}`,
  links,
});

/** The web shop's menus. */
export const menus: Record<string, [title: string, ...links: Link[]]> = {
  'main-menu': [
    'Main menu',
    collection('New Arrivals', 'new-arrivals'),
    collection(
      'Shirts',
      'all-shirts',
      collection('Made to Measure', 'made-to-measure-shirts'),
      collection('Ready-Made', 'ready-made-shirts'),
      collection('Linen', 'linen'),
    ),
    collection('Trousers', 'trousers', collection('All Trousers', 'trousers'), collection('Denim', 'denim')),
    collection('Polos & T-Shirts', 'polos'),
    collection(
      'Suits & Jackets',
      'suits',
      collection('All Suits & Jackets', 'suits'),
      collection('The Wedding Edit', 'wedding'),
    ),
    collection('Knitwear', 'knitwear'),
    collection(
      'Accessories',
      'accessories',
      collection('All Accessories', 'accessories'),
      collection('Gifts', 'gifts'),
    ),
    collection('Sale', 'sale'),
    { title: 'Our Stores', to: '/pages/stores' },
    { title: 'The Halvorn Post', to: '/blogs/the-halvorn-post' },
  ],
  footer: [
    'Footer',
    { title: 'About Us', to: '/pages/about-us' },
    { title: 'Contact Us', to: '/pages/contactus' },
    { title: 'Size Guide', to: '/pages/size-guide' },
  ],
};

/**
 * Exported as a type only, so it exists for the compiler and adds nothing to the module at run
 * time.
 */
export type { Link };
