import type {
  AttributeInput,
  CartLineInput,
  CartLineUpdateInput,
} from '@shopify/hydrogen-react/storefront-api-types';
import sumBy from 'lodash/sumBy';
import type { ShopifyCart, ShopifyCartLine } from '../../client/documents/types';
import type { CartManageVariables } from '../../client/documents/variables';
import { keepHistory, type PastCart } from '../past/cartHistory';
import { type CartUserError, placeOf } from './cartAnswers';

interface LineValues {
  quantity?: number;
  attributes?: AttributeInput[];
  /** The older name of `attributes`. */
  customAttributes?: AttributeInput[];
}

export type LineToAdd = LineValues & {
  variantId: string;
  /** Nobody has asked for it, as with a gift. The others are added also when the shop no longer sells this one. */
  isExtra?: boolean;
};
export type LineToUpdate = LineValues & {
  id: string;
  variantId?: string;
};

export interface LineEdits {
  lineItemsToUpdate?: LineToUpdate[];
  /** Ids of lines. */
  lineItemsToRemove?: string[];
}

/** A change of the shopper's cart. What it leaves out stays as it is. */
export interface StoredCartChange extends LineEdits {
  lineItemsToAdd?: LineToAdd[];
  /** All attributes that the cart is to have. */
  cartCustomAttributes?: AttributeInput[];
  /** Replaces the cart's codes. */
  applyDiscountCode?: string;
  /** Takes off every code. */
  removeDiscountCode?: boolean;
  /** An empty text clears the note. */
  cartNoteToUpdate?: string;
  /** The carts whose lines it has taken over, with this change. */
  past?: PastCart[];
}

export const toAttributes = (attributes: ShopifyCart['attributes'] = []): AttributeInput[] =>
  attributes.map(({ key, value }) => ({ key, value: value ?? '' }));

/** Nothing for a line whose attributes stay as they are. */
const givenAttributes = ({ attributes, customAttributes }: LineValues) => attributes ?? customAttributes;

export const toNewLine = (item: LineToAdd): CartLineInput => ({
  merchandiseId: item.variantId,
  quantity: item.quantity,
  attributes: givenAttributes(item),
});

function toLineUpdate(item: LineToUpdate, { lines }: ShopifyCart): CartLineUpdateInput {
  const { id, variantId, quantity } = item;
  // What has sold out has no pieces left. Whoever changes it wants one: the shop may have it again, or the other variant.
  const isEmpty = lines.nodes.some((own) => own.id === id && own.quantity === 0);
  return {
    id,
    merchandiseId: variantId,
    quantity: quantity ?? (isEmpty ? 1 : undefined),
    attributes: givenAttributes(item),
  };
}

/** A line of a cart as another cart takes it. */
export const copyLine = ({ merchandise, quantity, attributes }: ShopifyCartLine): LineToAdd => ({
  variantId: merchandise.id,
  quantity,
  attributes: toAttributes(attributes),
});

/**
 * The shop adds all lines or none. Gives those that are left to be added without the extras that it does not sell; nothing
 * when it has refused no such line.
 */
export function withoutRefusedExtras(
  lines: LineToAdd[] = [],
  userErrors: CartUserError[],
): LineToAdd[] | undefined {
  const refused = userErrors.map(placeOf);
  const left = lines.filter(({ isExtra }, place) => !(isExtra && refused.includes(place)));
  return left.length < lines.length ? left : undefined;
}

/** Of a key that is there twice, the first attribute counts, as for readers of the cart. */
function haveChanged(stored: AttributeInput[], next: AttributeInput[]): boolean {
  if (stored.length !== next.length) return true;
  const read = (attributes: AttributeInput[], name: string) =>
    attributes.find(({ key }) => key === name)?.value;
  return next.some(({ key }) => read(stored, key) !== read(next, key));
}

/** Whether the shop adds pieces to a line that is there, in place of a new one. */
export const isSameLine = ({ merchandise, attributes }: ShopifyCartLine, added: LineToAdd): boolean =>
  merchandise.id === added.variantId && !haveChanged(toAttributes(attributes), givenAttributes(added) ?? []);

const isSameWish = (one: LineToAdd, other: LineToAdd): boolean =>
  one.variantId === other.variantId && !haveChanged(givenAttributes(one) ?? [], givenAttributes(other) ?? []);

const piecesOf = (lines: ShopifyCartLine[], added: LineToAdd) =>
  sumBy(lines, (line) => (isSameLine(line, added) ? line.quantity : 0));

/** Whether a cart that had certain lines before has got all of what was to be added to it. */
export const holdsAdded = (added: LineToAdd[], before: ShopifyCartLine[], now: ShopifyCartLine[]): boolean =>
  added.every((line) => {
    const same = added.filter((other) => isSameWish(line, other));
    return piecesOf(now, line) >= piecesOf(before, line) + sumBy(same, ({ quantity = 1 }) => quantity);
  });

/** The request that makes a change of a cart; nothing when the change has no effect. */
export function toManageVariables(
  cart: ShopifyCart,
  change: StoredCartChange,
): CartManageVariables | undefined {
  const { lineItemsToAdd = [], lineItemsToUpdate = [], lineItemsToRemove = [] } = change;
  const { applyDiscountCode: code, cartNoteToUpdate: note } = change;
  const stored = toAttributes(cart.attributes);
  const attributes = keepHistory(cart, change.cartCustomAttributes ?? stored, change.past);
  const steps = {
    shouldAddLines: lineItemsToAdd.length > 0,
    shouldUpdateLines: lineItemsToUpdate.length > 0,
    shouldRemoveLines: lineItemsToRemove.length > 0,
    shouldUpdateDiscountCodes: Boolean(code || change.removeDiscountCode),
    shouldUpdateCartAttributes: haveChanged(keepHistory(cart, stored), attributes),
    shouldUpdateCartNote: typeof note === 'string',
  };
  if (!Object.values(steps).includes(true)) return undefined;
  return {
    cartId: cart.id,
    linesToAdd: lineItemsToAdd.map(toNewLine),
    linesToUpdate: lineItemsToUpdate.map((item) => toLineUpdate(item, cart)),
    lineIdsToRemove: lineItemsToRemove,
    discountCodes: code ? [code] : [],
    attributes,
    note,
    ...steps,
    // A cart that the web store has made gets its mark along with its first change here.
    shouldUpdateCartAttributes: haveChanged(stored, attributes),
  };
}

/** Lines as a change's updates and removals leave them. */
export function editLines(
  lines: ShopifyCartLine[],
  { lineItemsToUpdate = [], lineItemsToRemove = [] }: LineEdits,
): ShopifyCartLine[] {
  const edited = lines.map((line) => {
    const update = lineItemsToUpdate.find(({ id }) => id === line.id);
    if (!update) return line;
    const { variantId, quantity = line.quantity } = update;
    return {
      ...line,
      quantity,
      attributes: givenAttributes(update) ?? line.attributes,
      merchandise: { ...line.merchandise, id: variantId ?? line.merchandise.id },
    };
  });
  return edited.filter(({ id, quantity }) => quantity > 0 && !lineItemsToRemove.includes(id));
}
