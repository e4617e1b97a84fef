import type {
  AttributeInput,
  CartLineInput,
  CartLineUpdateInput,
} from '@shopify/hydrogen-react/storefront-api-types';
import type { ShopifyCart, ShopifyCartLine } from '../client/documents/types';
import type { CartManageVariables } from '../client/documents/variables';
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

export type LineLists = Pick<StoredCartChange, 'lineItemsToAdd' | 'lineItemsToUpdate' | 'lineItemsToRemove'>;

/** A change of the shopper's cart. What it leaves out stays as it is. */
export interface StoredCartChange {
  lineItemsToAdd?: LineToAdd[];
  lineItemsToUpdate?: LineToUpdate[];
  /** Ids of lines. */
  lineItemsToRemove?: string[];
  /** Has the last word on these lists. It is asked when the change's turn comes, with the lines of the cart by then. */
  reviewLines?: (asked: LineLists, lines: ShopifyCartLine[]) => LineLists;
  /**
   * All attributes that the cart is to have. Changes wait for their turn, so a list that builds on the cart's own is
   * given as a function of those: it is called with what earlier changes have left.
   */
  cartCustomAttributes?: AttributeInput[] | ((current: AttributeInput[]) => AttributeInput[]);
  /** Replaces the cart's codes. */
  applyDiscountCode?: string;
  /** Takes off every code. */
  removeDiscountCode?: boolean;
  /** An empty text clears the note. */
  cartNoteToUpdate?: string;
}

export type LineEdits = Pick<StoredCartChange, 'lineItemsToUpdate' | 'lineItemsToRemove'>;

export const toAttributes = (attributes: ShopifyCart['attributes'] = []): AttributeInput[] =>
  attributes.map(({ key, value }) => ({ key, value: value ?? '' }));

const attributesOf = ({ attributes, customAttributes }: LineValues) => attributes ?? customAttributes;

export const toNewLine = (item: LineToAdd): CartLineInput => ({
  merchandiseId: item.variantId,
  quantity: item.quantity,
  attributes: attributesOf(item),
});

const toLineUpdate = (item: LineToUpdate): CartLineUpdateInput => ({
  id: item.id,
  merchandiseId: item.variantId,
  quantity: item.quantity,
  attributes: attributesOf(item),
});

/**
 * The shop adds all lines or none. Gives those that are left to be added without the extras that it does not sell; nothing
 * when it has refused no such line, or when none is left.
 */
export function withoutRefusedExtras(
  lines: LineToAdd[] = [],
  userErrors: CartUserError[],
): LineToAdd[] | undefined {
  const refused = userErrors.map(placeOf);
  const left = lines.filter(({ isExtra }, place) => !(isExtra && refused.includes(place)));
  return left.length > 0 && left.length < lines.length ? left : undefined;
}

/** The list that the cart is to have, when it has `current` now. */
export function buildAttributes(
  { cartCustomAttributes: wanted }: StoredCartChange,
  current: AttributeInput[],
): AttributeInput[] {
  return typeof wanted === 'function' ? wanted(current) : (wanted ?? current);
}

/** Compares with the first attribute of each key, as readers of the cart do. */
function haveChanged(stored: AttributeInput[], next: AttributeInput[]): boolean {
  if (stored.length !== next.length) return true;
  return next.some(({ key, value }) => stored.find((own) => own.key === key)?.value !== value);
}

/** The request that makes a change of a cart; nothing when the change has no effect. */
export function toManageVariables(
  cart: ShopifyCart,
  change: StoredCartChange,
): CartManageVariables | undefined {
  const { lineItemsToAdd = [], lineItemsToUpdate = [], lineItemsToRemove = [] } = change;
  const { applyDiscountCode: code, cartNoteToUpdate: note } = change;
  const stored = toAttributes(cart.attributes);
  const attributes = buildAttributes(change, stored);
  const steps = {
    shouldAddLines: lineItemsToAdd.length > 0,
    shouldUpdateLines: lineItemsToUpdate.length > 0,
    shouldRemoveLines: lineItemsToRemove.length > 0,
    shouldUpdateDiscountCodes: Boolean(code || change.removeDiscountCode),
    shouldUpdateCartAttributes: haveChanged(stored, attributes),
    shouldUpdateCartNote: typeof note === 'string',
  };
  if (!Object.values(steps).includes(true)) return undefined;
  return {
    cartId: cart.id,
    linesToAdd: lineItemsToAdd.map(toNewLine),
    linesToUpdate: lineItemsToUpdate.map(toLineUpdate),
    lineIdsToRemove: lineItemsToRemove,
    discountCodes: code ? [code] : [],
    attributes,
    note,
    ...steps,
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
      attributes: attributesOf(update) ?? line.attributes,
      merchandise: { ...line.merchandise, id: variantId ?? line.merchandise.id },
    };
  });
  return edited.filter(({ id, quantity }) => quantity > 0 && !lineItemsToRemove.includes(id));
}
