/*
 * Works out what a cart costs, from its lines up to the gift cards that pay for it. `costOf` first
 * picks the offers in force, then settles each line, then takes one saving off the whole, and last
 * spreads the gift cards over what is due. The order matters, because each stage works on the sums
 * that the one before has left. The helpers before it each answer for one kind of offer, and the
 * cart itself is not changed.
 */
import { type Offer, offers } from '../data/offers';
import { type Paise, rupees, sum } from '../money';
import { dateOf } from '../time';
import { type Cart, type CartLine, type GiftCard, goodsIn } from './cart';

/** What one offer takes off. */
export interface Saving {
  offer: Offer;
  amount: Paise;
}

export interface LineCost {
  /** Before savings. */
  subtotal: Paise;
  savings: readonly Saving[];
  total: Paise;
}

export interface CartCost {
  lines: ReadonlyMap<CartLine, LineCost>;
  /** The lines with their own savings. */
  subtotal: Paise;
  /** What is off the bag as a whole. */
  savings: readonly Saving[];
  /**
   * What the goods cost after all savings but before gift cards, which are a way of paying and not
   * a discount.
   */
  total: Paise;
  giftCards: readonly { card: GiftCard; amount: Paise }[];
  /** The codes that do something for the buyer. */
  validCodes: ReadonlySet<string>;
  freeDelivery: boolean;
}

export const isGiftCard = ({ variant }: Pick<CartLine, 'variant'>) =>
  variant.product.productType === 'Gift Card';

/**
 * An offer without a code has undefined here and so matches no entered code.
 */
const isSameCode = (one: string | undefined, other: string) => one?.toLowerCase() === other.toLowerCase();

/**
 * A percentage is rounded to whole paise: 10% of 12,345 gives 1,235. A fixed amount is capped at
 * the value, so it cannot push the sum below zero.
 */
const off = ({ percentage, rupees: amount }: Offer, value: Paise): Paise =>
  percentage === undefined ? Math.min(rupees(amount ?? 0), value) : Math.round((value * percentage) / 100);

/** How the app marks what its offers put into a cart. */
const giftKeys = ['plovista_free_gift', 'plovista_buy_x_get_y'];
const isGift = ({ attributes }: CartLine) => attributes.some(({ key }) => giftKeys.includes(key));

/**
 * Takes off the price of one piece, whatever the line's quantity.
 */
const offGifts = (line: CartLine, inForce: readonly Offer[]): Saving[] =>
  inForce
    .filter(({ forGifts }) => forGifts && isGift(line))
    .map((offer) => ({ offer, amount: line.variant.price }));

/** How many pieces of a line an offer gives away. */
interface FreePieces {
  offer: Offer;
  pieces: number;
}

/** What sets of garments bring for nothing, the cheapest pieces first. */
function freeOfSets(lines: readonly CartLine[], inForce: readonly Offer[]): Map<CartLine, FreePieces> {
  // Gifts, goods that are not shipped and goods already reduced neither count towards a set nor
  // come free. `filter` makes a new array, so the sort leaves the cart's order alone.
  const garments = lines
    .filter(
      (line) => !isGift(line) && line.variant.requiresShipping && line.variant.compareAtPrice === undefined,
    )
    .sort((one, other) => one.variant.price - other.variant.price);
  const free = new Map<CartLine, FreePieces>();
  for (const offer of inForce) {
    const count = sum(garments.map(({ quantity }) => quantity));
    // Example for sets of six, with 1 tee and 11 dearer shirts: 12 pieces make two free. The tee
    // takes one, which leaves one for the shirts.
    let left = offer.setOf ? Math.floor(count / offer.setOf) : 0;
    for (const line of garments) {
      const pieces = Math.min(left, line.quantity);
      if (pieces) free.set(line, { offer, pieces });
      left -= pieces;
    }
  }
  return free;
}

export const isMembership = ({ variant }: CartLine) => variant.product.productType === 'membership';

function isMember(cart: Pick<Cart, 'lines' | 'buyer'>): boolean {
  const until = cart.buyer.customer?.metafields['custom.membership_end_date'];
  // A membership lying in the cart counts at once, unless its quantity is 0. Otherwise the end
  // date decides, and that day itself still counts.
  return goodsIn(cart).some(isMembership) || (until !== undefined && until >= dateOf(new Date()));
}

/** What a member saves on so many pieces of a line. */
const offMembers = (line: CartLine, pieces: number, inForce: readonly Offer[]): Saving[] =>
  isGiftCard(line) || isMembership(line) || line.variant.compareAtPrice !== undefined
    ? []
    : inForce
        .filter(({ forMembers }) => forMembers)
        .map((offer) => ({ offer, amount: off(offer, line.variant.price * pieces) }));

/**
 * Only a larger amount replaces the one before, so the earlier offer wins a tie, and savings of
 * zero give undefined.
 */
const best = (savings: readonly Saving[]) =>
  savings.reduce<Saving | undefined>(
    (most, saving) => (saving.amount > (most?.amount ?? 0) ? saving : most),
    undefined,
  );

/**
 * What a cart comes to. Offers for certain products add up; of those for the whole bag the best one counts, and one
 * that comes by itself only when no code does. Gift cards are sold at their value.
 */
export function costOf(cart: Pick<Cart, 'lines' | 'codes' | 'giftCards' | 'buyer'>): CartCost {
  // The worth that an offer's threshold is held against covers all lines, gift cards included,
  // before any saving.
  const worthFor = ({ countsEarlierPrices }: Offer) =>
    sum(
      cart.lines.map(
        ({ variant: { price, compareAtPrice = price }, quantity }) =>
          (countsEarlierPrices ? compareAtPrice : price) * quantity,
      ),
    );
  const inForce = offers.filter((offer) => !offer.ended && worthFor(offer) >= rupees(offer.from ?? 0));
  const entered = inForce.filter(({ code }) => cart.codes.some((given) => isSameCode(code, given)));
  const validCodes = new Set<string>();
  const count = ({ offer, amount }: Saving) => {
    // A code that takes nothing off is not reported as valid.
    if (offer.code && amount) validCodes.add(offer.code);
  };

  // Needs the whole cart at once, as pieces from different lines make up a set, so it runs before
  // the loop.
  const sets = freeOfSets(cart.lines, inForce);
  const hasMember = isMember(cart);
  const lines = new Map<CartLine, LineCost>();
  for (const line of cart.lines) {
    const subtotal = line.variant.price * line.quantity;
    const byCode = entered
      .filter(
        ({ tag }) => tag && !isGiftCard(line) && !isGift(line) && line.variant.product.tags.includes(tag),
      )
      .map((offer) => ({ offer, amount: off(offer, subtotal) }));
    const free = sets.get(line);
    const paid = line.quantity - (free?.pieces ?? 0);
    // Members save on the paid pieces only. For six pieces at 1,000 with one free, 10% is taken of
    // 5,000, not of 6,000. A gift's saving and a member's do not add up; the larger one counts.
    const onPaid = best([...offGifts(line, inForce), ...(hasMember ? offMembers(line, paid, inForce) : [])]);
    const byItself = [
      ...(free ? [{ offer: free.offer, amount: line.variant.price * free.pieces }] : []),
      ...(onPaid ? [onPaid] : []),
    ];
    // Codes for certain products add up with each other, but push aside whatever the line would
    // have got by itself. A line with quantity 0 saves nothing; without this check a gift would
    // still take off its price.
    const savings = line.quantity === 0 ? [] : byCode.length ? byCode : byItself;
    savings.forEach(count);
    lines.set(line, { subtotal, savings, total: subtotal - sum(savings.map(({ amount }) => amount)) });
  }

  const subtotal = sum([...lines.values()].map(({ total }) => total));
  // Gift cards stay in the subtotal but not in the base for savings on the whole bag.
  const reducible = sum([...lines].map(([line, { total }]) => (isGiftCard(line) ? 0 : total)));
  const offWhole = (candidates: readonly Offer[]) =>
    best(
      candidates
        .filter(
          ({ tag, freeDelivery, forMembers, forGifts }) => !tag && !freeDelivery && !forMembers && !forGifts,
        )
        .map((offer) => ({ offer, amount: off(offer, reducible) })),
    );
  // Falls back to offers without a code only if no entered code takes anything off the bag.
  const saving = offWhole(entered) ?? offWhole(inForce.filter(({ code }) => !code));
  if (saving) count(saving);
  const delivery = entered.find(({ freeDelivery }) => freeDelivery);
  // Free delivery has no amount for `count` to see, so its code is added here, provided the cart
  // has lines.
  if (delivery?.code && cart.lines.length) validCodes.add(delivery.code);

  const total = subtotal - (saving?.amount ?? 0);
  let due = total;
  const giftCards = cart.giftCards.map((card) => {
    // Cards are used up in their order. With 1,000 due and balances of 700 and 500, they pay 700
    // and 300; further cards pay 0.
    const amount = Math.min(card.balance, due);
    due -= amount;
    return { card, amount };
  });
  return {
    lines,
    subtotal,
    savings: saving ? [saving] : [],
    total,
    giftCards,
    validCodes,
    freeDelivery: Boolean(delivery),
  };
}

export const isValid = (code: string, { validCodes }: CartCost) =>
  [...validCodes].some((valid) => isSameCode(valid, code));
