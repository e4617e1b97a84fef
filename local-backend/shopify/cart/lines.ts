/*
 * Adds, changes and removes the lines of a cart in place and keeps their quantities within the
 * stock. Adding and updating check all inputs first and touch the cart only when none has an
 * error; then they go through the inputs in order, so each one finds what those before it have
 * taken. Asking for more than there is counts as a warning, not an error, and the line gets what
 * is left.
 */
import type { CartLineInput, CartLineUpdateInput } from '@shopify/hydrogen-react/storefront-api-types';
import type { Variant } from '../catalogue/records';
import { gid } from '../ids';
import type { Shop } from '../shop';
import type { Attribute, Cart, CartLine } from './cart';
import { isGiftCard } from './cost';
import { faultInGift } from './giftRules';
import { type Outcome, refusal } from './outcome';

/**
 * The order of the attributes does not matter, so the same choice given in another order still
 * finds its line.
 */
const isSameChoice = (one: readonly Attribute[], other: readonly Attribute[]) =>
  one.length === other.length &&
  one.every(({ key, value }) => other.some((entry) => entry.key === key && entry.value === value));

/** What the shelf still has for one line, after the others of the same variant. */
const leftFor = ({ lines }: Pick<Cart, 'lines'>, variant: Variant, line?: CartLine) =>
  lines.reduce(
    (left, other) => (other !== line && other.variant === variant ? left - other.quantity : left),
    variant.stock,
  );

/** Gives a line as much as there is, maybe nothing, and says so when that is not enough. */
function fill(cart: Cart, line: CartLine, wanted: number): Outcome['warnings'] {
  // The line's own quantity is not counted, as it is about to be replaced. With a stock of 5 and 3
  // in another line of the variant, 2 are left: 4 wanted become 2, with a warning. The floor of 0
  // is for when the other lines hold more than the stock.
  const left = Math.max(0, leftFor(cart, line.variant, line));
  line.quantity = Math.min(wanted, left);
  return wanted <= left ? [] : [shortage(line)];
}

/** The warning about a line that has got as much as there is. */
function shortage({ id: target, variant, quantity }: CartLine): Outcome['warnings'][number] {
  const { title } = variant.product;
  if (!quantity && !variant.stock)
    return { code: 'MERCHANDISE_OUT_OF_STOCK', message: `${title} is sold out.`, target };
  // Without a quantity but with stock, the other lines of the same variant have taken all of it.
  const message = quantity
    ? `Only ${quantity} left of ${title}.`
    : `You have the last of ${title} in your bag.`;
  return { code: 'MERCHANDISE_NOT_ENOUGH_STOCK', message, target };
}

/**
 * Sets every line to what the shelf still has for it. What has sold out since stays in the cart with nothing left of it, and
 * each answer to a change warns of it.
 */
export function meetStock(cart: Cart): Outcome['warnings'] {
  return cart.lines.flatMap((line, index) => {
    // Only the lines before this one count, so earlier lines are served first. With a stock of 5
    // and two lines of 3, the first keeps its 3 and the second comes down to 2.
    const left = Math.max(0, leftFor({ lines: cart.lines.slice(0, index) }, line.variant));
    // A line already at 0 with nothing left would pass the second test alone and lose its warning,
    // hence the first. Quantities only go down here: a line at 0 stays there when there is stock
    // again.
    if (left > 0 && line.quantity <= left) return [];
    line.quantity = Math.min(line.quantity, left);
    return [shortage(line)];
  });
}

/** What the shop has against the attributes of a line. */
function faultInAttributes(
  shop: Shop,
  merchandiseId: string | undefined | null,
  attributes: CartLineInput['attributes'],
  path: readonly string[],
) {
  // An unknown id gives no fault here, as the callers refuse it themselves. Attributes left out
  // count as an empty list, which faultInGift lets through.
  const variant = shop.variant(merchandiseId ?? '');
  const fault = variant && isGiftCard({ variant }) && faultInGift(attributes ?? []);
  return fault ? refusal('GIFT_CARD_RECIPIENT_INVALID', [...path, 'attributes'], fault) : [];
}

/** Adds lines, or nothing when one of them names what the shop does not sell. */
export function addLines(
  shop: Shop,
  cart: Cart,
  inputs: readonly CartLineInput[],
  path: readonly string[],
): Outcome {
  // Each input gives one error at most, and its index goes into the path so that the client can
  // tell which one is meant.
  const userErrors = inputs.flatMap(({ merchandiseId, quantity, attributes }, index) => {
    if (!shop.variant(merchandiseId)) {
      return refusal(
        'INVALID',
        [...path, String(index), 'merchandiseId'],
        `There is no merchandise with the id ${merchandiseId}.`,
      );
    }
    return (quantity ?? 1) < 1
      ? refusal('LESS_THAN', [...path, String(index), 'quantity'], 'The quantity must be at least 1.')
      : faultInAttributes(shop, merchandiseId, attributes, [...path, String(index)]);
  });
  if (userErrors.length) return { userErrors, warnings: [] };

  const warnings = inputs.flatMap(({ merchandiseId, quantity, attributes }) => {
    const variant = shop.variant(merchandiseId);
    // The check above has refused unknown ids already; this tells the compiler so.
    if (!variant) return [];
    const given = attributes ?? [];
    // Two inputs of one call with the same variant and attributes also end up in one line, since
    // the first has been pushed by the time the second looks.
    const known = cart.lines.find((own) => own.variant === variant && isSameChoice(own.attributes, given));
    const line: CartLine = known ?? {
      __typename: 'CartLine',
      id: gid('CartLine', shop.newKey('line')),
      variant,
      quantity: 0,
      attributes: given,
    };
    // The line joins the cart even if fill then gives it nothing, so the warning points to a line
    // the cart has.
    if (!known) cart.lines.push(line);
    // fill takes the new total, not the difference: a line of 2 with 1 more asks for 3.
    return fill(cart, line, line.quantity + (quantity ?? 1));
  });
  return { userErrors: [], warnings };
}

const unknownLine = (path: readonly string[], id: string) =>
  refusal('INVALID_MERCHANDISE_LINE', path, `The cart has no line with the id ${id}.`);

export function updateLines(shop: Shop, cart: Cart, inputs: readonly CartLineUpdateInput[]): Outcome {
  const userErrors = inputs.flatMap(({ id, merchandiseId, quantity, attributes }, index) => {
    const path = ['lines', String(index)];
    const line = cart.lines.find((own) => own.id === id);
    if (!line) return unknownLine([...path, 'id'], id);
    if (merchandiseId && !shop.variant(merchandiseId)) {
      return refusal(
        'INVALID',
        [...path, 'merchandiseId'],
        `There is no merchandise with the id ${merchandiseId}.`,
      );
    }
    // Zero passes, as it is the way to take a line out.
    return (quantity ?? 0) < 0
      ? refusal('LESS_THAN', [...path, 'quantity'], 'The quantity must not be negative.')
      : faultInAttributes(shop, merchandiseId ?? line.variant.id, attributes, path);
  });
  if (userErrors.length) return { userErrors, warnings: [] };

  const warnings = inputs.flatMap(({ id, merchandiseId, quantity, attributes }) => {
    const line = cart.lines.find((own) => own.id === id);
    if (!line) return [];
    line.variant = shop.variant(merchandiseId ?? '') ?? line.variant;
    line.attributes = attributes ?? line.attributes;
    // Even without a new quantity the old one is filled again, because the variant may have
    // changed and have less in stock.
    return fill(cart, line, quantity ?? line.quantity);
  });
  // Only a line whose input asks for 0 goes. One that came down to 0 for want of stock stays,
  // together with its warning.
  cart.lines = cart.lines.filter(
    (line) => !inputs.some(({ id, quantity }) => id === line.id && quantity === 0),
  );
  return { userErrors: [], warnings };
}

export function removeLines(cart: Cart, ids: readonly string[]): Outcome {
  const userErrors = ids.flatMap((id, index) =>
    cart.lines.some((line) => line.id === id) ? [] : unknownLine(['lineIds', String(index)], id),
  );
  // All or nothing: one unknown id leaves the cart as it was.
  if (!userErrors.length) cart.lines = cart.lines.filter(({ id }) => !ids.includes(id));
  return { userErrors, warnings: [] };
}
