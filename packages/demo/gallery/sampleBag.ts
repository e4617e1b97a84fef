/**
 * Builds a fixed bag and a gift offer in the nested shape of a cart. `line` fills in what a short
 * description leaves out, and `rupees` turns a number into a string with two decimals, so 1490
 * becomes { amount: '1490.00', currencyCode: 'INR' }. The bag's money totals are written by hand:
 * 2 × 124990 + 1490 is 251470, so a changed price or quantity means changing them too.
 */
const rupees = (amount: number) => ({ amount: amount.toFixed(2), currencyCode: 'INR' });

interface SampleLine {
  id: string;
  title: string;
  variant?: string;
  picture?: string;
  quantity?: number;
  /**
   * For one piece, in rupees; `line` multiplies it by the quantity for the total.
   */
  price: number;
  /**
   * The earlier price of one piece. Left out or 0, it gives null as the price to compare with.
   */
  before?: number;
  attributes?: { key: string; value: string }[];
}

/**
 * The defaults apply only to undefined, so the line 'gone' keeps its quantity of 0 and gets a
 * total of '0.00'. One `id` serves the line, its merchandise and its product.
 */
function line({ id, title, variant = 'Default Title', picture, quantity = 1, ...more }: SampleLine) {
  const { price, before, attributes = [] } = more;
  const compareAt = before ? rupees(before) : null;
  return {
    id,
    quantity,
    attributes,
    discountAllocations: [],
    estimatedCost: {
      amount: rupees(price),
      compareAtAmount: compareAt,
      totalAmount: rupees(price * quantity),
    },
    merchandise: {
      id,
      title: variant,
      image: { thumbnail: picture },
      price: rupees(price),
      compareAtPrice: compareAt,
      product: { id, title, variants: { edges: [] }, collections: { edges: [] } },
    },
  };
}

/** A bag with one line for each look that a line can have. */
export const sampleBag = (picture?: string) => ({
  id: 'sample',
  totalQuantity: 4,
  note: 'The jacket is a present.\nPlease leave out the bill,\nand write "For Kabir" on the card.\nThank you!',
  estimatedCost: { totalAmount: rupees(251470), subtotalAmount: rupees(251470) },
  discountCodes: [],
  discountAllocations: [],
  lines: {
    nodes: [
      line({
        id: 'reduced',
        title: 'A double-breasted dinner jacket with a name that is longer than two lines of a card',
        variant: 'Midnight blue with grosgrain lapels / 42 Extra Long',
        picture,
        quantity: 2,
        price: 124990,
        before: 149990,
      }),
      line({ id: 'plain', title: 'Silk Knit Tie', picture, price: 1490 }),
      line({
        id: 'gift',
        title: 'Pocket Square',
        variant: 'Ivory',
        picture,
        price: 0,
        attributes: [{ key: '_plovista_free_gift', value: 'Free Gift' }],
      }),
      line({
        id: 'free',
        title: 'Alteration',
        variant: 'Sleeves',
        picture,
        price: 0,
        attributes: [{ key: 'Length', value: '62 cm' }],
      }),
      line({ id: 'gone', title: 'Linen Shirt', variant: 'Sage / M', picture, quantity: 0, price: 2990 }),
    ],
  },
});

/**
 * The cast gives the empty list of pictures a type, so that nodes with a `url` can be put into it
 * later.
 */
export const sampleGift = {
  message: 'Add ₹ 1200 more, and it is yours',
  product: {
    id: 'square',
    title: 'Pocket Square of Ivory Silk with a Hand-Rolled Hem',
    compareAtPriceRange: { maxVariantPrice: rupees(990), minVariantPrice: rupees(990) },
    images: { edges: [] as { node: { url: string } }[] },
  },
};
