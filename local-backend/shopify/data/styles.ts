/*
 * Lists the shop's clothes and accessories as plain data, one entry for each design. An entry
 * joins a garment, a fabric and a set of colours by names that other modules define, then adds its
 * price, its text and the exceptions that hold for single colours or sizes. The imports are types
 * only, so the module needs nothing else at run time and the compiler alone checks the names.
 * Turning a design into products is left to the code that reads the list.
 */
import type { WeaveName } from '../../pictures/weaves';
import type { ColourName, FabricName } from './cloth';
import type { GarmentName } from './garments';

/** One design. Each colour is a product of its own, unless the colours are sold together as one. */
export interface Style {
  /**
   * One title serves all colours of the design, so the colour is left out. `handleOf` would make
   * `pique-polo` of `Piqué Polo`, dropping the accent, and the order test looks for the product
   * `navy-pique-polo`. Before changing a title, look for handles that are spelled out elsewhere.
   */
  title: string;
  /**
   * Tells apart designs that share a fabric. The stretch twill and the washed chinos are both of
   * `chino`, but the first is `chinos`, sewn to measure, and the second `casualChinos`, where only
   * the waist is chosen. In the same way `madeShirt` is for shirts sewn to measure and `shirt` for
   * those ready to wear.
   */
  garment: GarmentName;
  /**
   * One fabric can serve quite different garments: `jersey` is used for the T-shirt and the socks,
   * `cottonKnit` for a polo and a cardigan. `linen` and `suitingLinen` are two separate names, so
   * a change to one does not reach designs that use the other.
   */
  fabric: FabricName;
  /** The weave or pattern, where it is not the fabric's own. */
  pattern?: WeaveName;
  /**
   * What is paid now, before `extra`. The knitted polo costs 2290, so an XL comes to 2290 + 200 =
   * 2490 and an XXL to 2590. Wherever an entry has `was`, that figure is the higher one, and a new
   * price has to keep it so: the same polo went from 2990 to 2290, which is 700 less.
   */
  price: number;
  /** What large sizes cost beyond that, for their cloth. */
  extra?: Readonly<Record<string, number>>;
  /** The price before the sale. */
  was?: number;
  /**
   * `last`, `soldOut` and `comesSoon` point back into this list, but their types accept every
   * known colour. The compiler therefore says nothing when a colour is removed here and still
   * named there: taking `slate` from the camp-collar shirt means taking out its `soldOut` as well.
   */
  colours: readonly ColourName[];
  /**
   * Left out, it means separate products: the piqué polo with its four colours makes four, while
   * the crew T-shirt, also with four colours but with this flag, makes one. Changing it on a
   * design changes how many products there are.
   */
  together?: boolean;
  /** The one size that is left of a colour. */
  last?: { colour: ColourName; size: string };
  /** The file of a film that shows it in use. */
  film?: string;
  /**
   * Holds a single name, as `slate` for the camp-collar linen shirt, while the other colours stay
   * on sale. Marking a second colour of the same design needs a wider type and a change in the
   * code that reads it.
   */
  soldOut?: ColourName;
  /** Can be looked at, but not bought yet. */
  comesSoon?: ColourName;
  /**
   * Independent of the `__label:New` tag: the washed chinos have this flag without the tag, and
   * the Irish linen shirt, the overshirt and the linen suit have the tag without this flag.
   * Setting one does not set the other.
   */
  isJustIn?: boolean;
  /**
   * Shared by all colours, so it should name the colour of the cloth only where there is just one.
   * The hopsack blazer's note speaks of "the navy blazer", which holds as long as `navy` is its
   * sole colour.
   */
  note: string;
  /**
   * Set by hand and not derived from the other fields: the linen pocket square has the fabric
   * `linen` but carries only `Wedding` and `Gift`. The type takes every string, so a misspelt tag
   * compiles. Entries that begin with `__label:` stand among the ordinary words, and a reader of
   * the list has to tell them apart.
   */
  tags?: readonly string[];
}

/**
 * The annotation checks each garment, fabric and colour against the known names, so a misspelt one
 * fails to compile. The line comments group the entries for people only; no field carries the
 * group.
 */
export const styles: readonly Style[] = [
  // Shirts, sewn to measure.
  {
    title: 'Oxford Button-Down Shirt',
    garment: 'madeShirt',
    fabric: 'oxford',
    price: 2490,
    colours: ['white', 'sky', 'pink'],
    tags: ['Work', 'Everyday'],
    note: 'The shirt to start with: a soft roll to the collar, a chest pocket, and a hem you can leave out.',
  },
  {
    title: 'Giza Poplin Dress Shirt',
    garment: 'madeShirt',
    fabric: 'poplin',
    price: 2990,
    colours: ['white', 'ice'],
    tags: ['Work', 'Wedding'],
    note: 'A clean front and a collar that stands up to a tie. Our most ordered shirt for big days.',
  },
  {
    title: 'Herringbone Twill Shirt',
    garment: 'madeShirt',
    fabric: 'herringbone',
    price: 3290,
    colours: ['white', 'lavender'],
    tags: ['Work', 'Evening'],
    note: 'Plain from across the room, patterned up close.',
  },
  {
    title: 'Bengal Stripe Shirt',
    garment: 'madeShirt',
    fabric: 'stripe',
    price: 2790,
    colours: ['indigo', 'wine'],
    tags: ['Work'],
    note: 'Even stripes, a white collar lining and just enough confidence for a Monday.',
  },
  {
    title: 'Irish Linen Shirt',
    garment: 'madeShirt',
    fabric: 'linen',
    price: 3490,
    colours: ['white', 'sand', 'sage', 'indigo'],
    tags: ['Linen', 'Summer', 'Travel', '__label:New'],
    note: 'Cut a touch easier through the body, because linen is at its best when it moves.',
  },
  {
    title: 'Tattersall Check Shirt',
    garment: 'madeShirt',
    fabric: 'check',
    pattern: 'tattersall',
    price: 2690,
    colours: ['ecru'],
    tags: ['Weekend'],
    note: 'A country check that gets on with tweed, denim and everything in between.',
  },
  // Shirts, ready to wear.
  {
    title: 'Camp-Collar Linen Shirt',
    garment: 'campShirt',
    fabric: 'linen',
    price: 2290,
    colours: ['ecru', 'olive', 'slate'],
    soldOut: 'slate',
    tags: ['Linen', 'Summer', 'Travel'],
    note: 'Short sleeves, an open collar and a straight hem. Pack two and little else.',
  },
  {
    title: 'Everyday Oxford Shirt',
    garment: 'shirt',
    fabric: 'oxford',
    price: 1990,
    colours: ['white', 'sky'],
    tags: ['Everyday', 'Work'],
    note: 'Our oxford, washed and ready to leave with you today.',
  },
  {
    title: 'Gingham Weekend Shirt',
    garment: 'shirt',
    fabric: 'check',
    price: 1690,
    was: 2290,
    colours: ['sage', 'indigo'],
    tags: ['Weekend', 'Everyday'],
    note: 'A small, soft check for slow mornings.',
  },
  {
    title: 'Needlecord Overshirt',
    garment: 'overshirt',
    fabric: 'corduroy',
    price: 3990,
    colours: ['tobacco', 'forest'],
    tags: ['Weekend', 'Winter', '__label:New'],
    note: 'Heavier than a shirt, softer than a jacket, with two pockets that earn their keep.',
  },
  // Polos and T-shirts.
  {
    title: 'Piqué Polo',
    garment: 'polo',
    fabric: 'pique',
    price: 1690,
    colours: ['navy', 'white', 'terracotta', 'sage'],
    tags: ['Polo', 'Everyday', 'Summer'],
    note: 'A collar that lies flat, a placket that stays straight, and no logo.',
  },
  {
    title: 'Knitted Cotton Polo',
    garment: 'polo',
    fabric: 'cottonKnit',
    price: 2290,
    extra: { XL: 200, XXL: 300 },
    was: 2990,
    colours: ['oatmeal', 'charcoal'],
    tags: ['Polo', 'Evening'],
    note: 'Fully fashioned, with a ribbed hem that sits neatly above trousers.',
  },
  {
    title: 'Long-Staple Crew T-Shirt',
    garment: 'tee',
    fabric: 'jersey',
    price: 990,
    colours: ['white', 'black', 'navy', 'olive'],
    together: true,
    last: { colour: 'olive', size: 'M' },
    film: 'tee-in-the-wind.mp4',
    tags: ['Everyday', 'Summer'],
    note: 'The T-shirt you reach past the others for.',
  },
  // Trousers.
  {
    title: 'Pleated Dress Trousers',
    garment: 'dressTrousers',
    fabric: 'worsted',
    price: 4990,
    colours: ['charcoal', 'navy'],
    tags: ['Work', 'Wedding'],
    note: 'One forward pleat, side adjusters and a clean line to the shoe.',
  },
  {
    title: 'Neapolitan Trousers',
    garment: 'neapolitanTrousers',
    fabric: 'suitingLinen',
    price: 5490,
    colours: ['sand'],
    tags: ['Linen', 'Summer'],
    note: 'A high waist, an extended tab and a generous turn-up.',
  },
  {
    title: 'Stretch Twill Chinos',
    garment: 'chinos',
    fabric: 'chino',
    price: 2990,
    colours: ['khaki', 'navy', 'olive'],
    tags: ['Work', 'Everyday'],
    note: 'Sewn to your waist, rise and length, so that nothing needs taking in.',
  },
  {
    title: 'Washed Casual Chinos',
    isJustIn: true,
    garment: 'casualChinos',
    fabric: 'chino',
    price: 2290,
    colours: ['sand', 'slate'],
    tags: ['Everyday', 'Weekend'],
    note: 'Soft from the first wear. Choose your waist; we hem the length.',
  },
  {
    title: 'Garment-Dyed Casual Chinos',
    garment: 'casualChinos',
    fabric: 'chino',
    price: 2490,
    colours: ['khaki', 'navy'],
    together: true,
    tags: ['Everyday', 'Travel'],
    note: 'Sewn first and dyed after, so that the colour fades with you. Choose your waist; we hem the length.',
  },
  {
    title: 'Linen Drawstring Trousers',
    garment: 'linenTrousers',
    fabric: 'linen',
    price: 2790,
    colours: ['ecru', 'sage'],
    tags: ['Linen', 'Summer', 'Travel'],
    note: 'Neat enough for dinner, easy enough for the flight home.',
  },
  {
    title: 'Smartpants',
    garment: 'smartTrousers',
    fabric: 'smart',
    price: 2490,
    colours: ['black', 'navy'],
    tags: ['Work', 'Travel'],
    note: 'A trouser for people who take the stairs.',
  },
  {
    title: 'Slim Stretch Jeans',
    garment: 'jeans',
    fabric: 'denim',
    price: 2990,
    colours: ['indigo', 'black'],
    tags: ['Everyday', 'Weekend'],
    note: 'Mid rise and slim from the knee, with copper rivets and a chain-stitched hem.',
  },
  {
    title: 'Linen Shorts',
    garment: 'shorts',
    fabric: 'linen',
    price: 1490,
    was: 1990,
    colours: ['sand'],
    tags: ['Linen', 'Summer'],
    note: 'They end above the knee and begin every good holiday.',
  },
  // Jackets and suits.
  {
    title: 'Unstructured Linen Blazer',
    garment: 'jacket',
    fabric: 'suitingLinen',
    price: 9990,
    colours: ['sand', 'slate'],
    tags: ['Linen', 'Summer', 'Wedding'],
    note: 'No padding, half a lining and patch pockets: a jacket that wears like a shirt.',
  },
  {
    title: 'Hopsack Blazer',
    garment: 'jacket',
    fabric: 'hopsack',
    price: 11990,
    colours: ['navy'],
    tags: ['Work', 'Travel'],
    note: 'The navy blazer, without the club. It forgives suitcases.',
  },
  {
    title: 'Windowpane Sport Jacket',
    garment: 'jacket',
    fabric: 'worsted',
    pattern: 'windowpane',
    price: 10490,
    was: 12990,
    colours: ['charcoal'],
    tags: ['Evening', 'Winter'],
    note: 'A wide, faint check that does the talking while the cut stays quiet.',
  },
  {
    title: 'Linen Bundi',
    garment: 'bundi',
    fabric: 'suitingLinen',
    price: 4490,
    colours: ['ecru', 'wine'],
    tags: ['Linen', 'Wedding'],
    note: 'A sleeveless jacket with a stand collar, over a kurta or over a shirt.',
  },
  {
    title: 'Two-Piece Worsted Suit',
    garment: 'suit',
    fabric: 'worsted',
    price: 18990,
    colours: ['charcoal', 'navy'],
    tags: ['Work', 'Wedding'],
    note: 'Natural shoulders, a two-button front and trousers cut to go with it.',
  },
  {
    title: 'Two-Piece Linen Suit',
    garment: 'suit',
    fabric: 'suitingLinen',
    price: 16990,
    colours: ['sage'],
    tags: ['Linen', 'Summer', 'Wedding', '__label:New'],
    note: 'For weddings in the afternoon and everything after them.',
  },
  // Knitwear.
  {
    title: 'Merino Crew-Neck Jumper',
    comesSoon: 'forest',
    garment: 'jumper',
    fabric: 'merino',
    price: 3490,
    colours: ['navy', 'oatmeal', 'forest'],
    tags: ['Winter', 'Work'],
    note: 'Fine enough to sit under a jacket, warm enough to go without one.',
  },
  {
    title: 'Shawl-Collar Cardigan',
    garment: 'cardigan',
    fabric: 'cottonKnit',
    price: 3790,
    was: 4990,
    colours: ['charcoal'],
    tags: ['Winter', 'Weekend'],
    note: 'Five horn buttons and a collar that turns up against the hills.',
  },
  {
    title: 'French Terry Sweatshirt',
    garment: 'sweatshirt',
    fabric: 'fleece',
    price: 1990,
    colours: ['slate'],
    tags: ['Weekend', 'Everyday'],
    note: 'Flat seams, ribbed sides and no slogan.',
  },
  // Accessories.
  {
    title: 'Silk Knit Tie',
    garment: 'tie',
    fabric: 'silk',
    price: 1290,
    colours: ['navy', 'wine', 'forest'],
    together: true,
    tags: ['Work', 'Wedding', 'Gift'],
    note: 'The least formal way to be formal.',
  },
  {
    title: 'Linen Pocket Square',
    garment: 'pocketSquare',
    fabric: 'linen',
    price: 590,
    colours: ['white', 'terracotta', 'sky'],
    together: true,
    tags: ['Wedding', 'Gift'],
    note: 'Hand-rolled edges; fold it once and forget it.',
  },
  {
    title: 'Full-Grain Leather Belt',
    garment: 'belt',
    fabric: 'leather',
    price: 1990,
    colours: ['tobacco', 'black'],
    together: true,
    tags: ['Work', 'Gift'],
    note: 'One piece of leather, a solid brass buckle, and five holes you will not outgrow.',
  },
  {
    title: 'Ribbed Cotton Socks',
    garment: 'socks',
    fabric: 'jersey',
    pattern: 'rib',
    price: 390,
    colours: ['navy', 'charcoal', 'wine'],
    together: true,
    tags: ['Everyday', 'Gift'],
    note: 'Over the calf, where they stay.',
  },
];
