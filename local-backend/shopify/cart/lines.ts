import type { CartLineInput, CartLineUpdateInput } from '@shopify/hydrogen-react/storefront-api-types';
import type { Variant } from '../catalogue/records';
import { gid } from '../ids';
import type { Shop } from '../shop';
import type { Attribute, Cart, CartLine } from './cart';
import { type Outcome, refusal } from './outcome';

const isSameChoice = (one: readonly Attribute[], other: readonly Attribute[]) =>
  one.length === other.length &&
  one.every(({ key, value }) => other.some((entry) => entry.key === key && entry.value === value));

/** What the shelf still has for one line, after the others of the same variant. */
const leftFor = ({ lines }: Cart, variant: Variant, line?: CartLine) =>
  lines.reduce(
    (left, other) => (other !== line && other.variant === variant ? left - other.quantity : left),
    variant.stock,
  );

/** Gives a line as much as there is, and says so when that is not enough. */
function fill(cart: Cart, line: CartLine, wanted: number): Outcome['warnings'] {
  const left = Math.max(0, leftFor(cart, line.variant, line));
  line.quantity = Math.min(wanted, left);
  if (wanted <= left) return [];
  const { variant } = line;
  const { title } = variant.product;
  if (!left && variant.stock > 0) {
    const message = `You have the last of ${title} in your bag.`;
    return [{ code: 'MERCHANDISE_NOT_ENOUGH_STOCK', message, target: variant.id }];
  }
  return [
    left
      ? { code: 'MERCHANDISE_NOT_ENOUGH_STOCK', message: `Only ${left} left of ${title}.`, target: line.id }
      : { code: 'MERCHANDISE_OUT_OF_STOCK', message: `${title} is sold out.`, target: variant.id },
  ];
}

const dropEmpty = (cart: Cart) => {
  cart.lines = cart.lines.filter(({ quantity }) => quantity > 0);
};

/** Adds lines, or nothing when one of them names what the shop does not sell. */
export function addLines(
  shop: Shop,
  cart: Cart,
  inputs: readonly CartLineInput[],
  path: readonly string[],
): Outcome {
  const userErrors = inputs.flatMap(({ merchandiseId, quantity }, index) => {
    if (!shop.variant(merchandiseId)) {
      return refusal(
        'INVALID',
        [...path, String(index), 'merchandiseId'],
        `There is no merchandise with the id ${merchandiseId}.`,
      );
    }
    return (quantity ?? 1) < 1
      ? refusal('LESS_THAN', [...path, String(index), 'quantity'], 'The quantity must be at least 1.')
      : [];
  });
  if (userErrors.length) return { userErrors, warnings: [] };

  const warnings = inputs.flatMap(({ merchandiseId, quantity, attributes }) => {
    const variant = shop.variant(merchandiseId);
    if (!variant) return [];
    const given = attributes ?? [];
    let line = cart.lines.find((own) => own.variant === variant && isSameChoice(own.attributes, given));
    if (!line) {
      line = {
        __typename: 'CartLine',
        id: gid('CartLine', shop.newKey('line')),
        variant,
        quantity: 0,
        attributes: given,
      };
      cart.lines.push(line);
    }
    return fill(cart, line, line.quantity + (quantity ?? 1));
  });
  dropEmpty(cart);
  return { userErrors: [], warnings };
}

const unknownLine = (path: readonly string[], id: string) =>
  refusal('INVALID_MERCHANDISE_LINE', path, `The cart has no line with the id ${id}.`);

export function updateLines(shop: Shop, cart: Cart, inputs: readonly CartLineUpdateInput[]): Outcome {
  const userErrors = inputs.flatMap(({ id, merchandiseId, quantity }, index) => {
    const path = ['lines', String(index)];
    if (!cart.lines.some((line) => line.id === id)) return unknownLine([...path, 'id'], id);
    if (merchandiseId && !shop.variant(merchandiseId)) {
      return refusal(
        'INVALID',
        [...path, 'merchandiseId'],
        `There is no merchandise with the id ${merchandiseId}.`,
      );
    }
    return (quantity ?? 0) < 0
      ? refusal('LESS_THAN', [...path, 'quantity'], 'The quantity must not be negative.')
      : [];
  });
  if (userErrors.length) return { userErrors, warnings: [] };

  const warnings = inputs.flatMap(({ id, merchandiseId, quantity, attributes }) => {
    const line = cart.lines.find((own) => own.id === id);
    if (!line) return [];
    line.variant = shop.variant(merchandiseId ?? '') ?? line.variant;
    line.attributes = attributes ?? line.attributes;
    return fill(cart, line, quantity ?? line.quantity);
  });
  dropEmpty(cart);
  return { userErrors: [], warnings };
}

export function removeLines(cart: Cart, ids: readonly string[]): Outcome {
  const userErrors = ids.flatMap((id, index) =>
    cart.lines.some((line) => line.id === id) ? [] : unknownLine(['lineIds', String(index)], id),
  );
  if (!userErrors.length) cart.lines = cart.lines.filter(({ id }) => !ids.includes(id));
  return { userErrors, warnings: [] };
}
