import type { AttributeInput } from '@shopify/hydrogen-react/storefront-api-types';
import type { OrEdge, TrackedProduct, TrackedVariant } from '../../data/analytics/productParams';
import type { LineToAdd, LineToUpdate } from '../../data/cart/change/changeRecord';
import type { LegacyCart } from '../../data/cart/shown/legacyCart';

/** The records of a line travel along for cart functions and reports. The shop never gets them. */
interface Merchandise {
  product?: OrEdge<TrackedProduct>;
  variant?: OrEdge<TrackedVariant>;
}

/** Makes new attributes of a line from those that it has when the change's turn comes. */
export type EditAttributes = (own: AttributeInput[]) => AttributeInput[];

export type RequestedLine = LineToAdd & Merchandise;
/** `editAttributes` stands in the place of `customAttributes`. */
export type RequestedUpdate = LineToUpdate & Merchandise & { editAttributes?: EditAttributes };

/** An attribute to set, or with `delete` one to take off, whatever its value. */
export type AttributeChange = Partial<AttributeInput> & Pick<AttributeInput, 'key'> & { delete?: boolean };

/**
 * A change of the bag, as actions ask for it, and as cart functions and rules get and return it. What it leaves out stays
 * as it is, so an absent list is not an empty one.
 */
export interface CartChangeRequest {
  lineItemsToAdd?: RequestedLine[];
  lineItemsToUpdate?: RequestedUpdate[];
  /** Ids of lines. */
  lineItemsToRemove?: string[];
  cartCustomAttributes?: AttributeChange[];
  applyDiscountCode?: string | false;
  removeDiscountCode?: boolean;
  /** Only `manageCartHandler` takes a note. */
  cartNoteToUpdate?: string;
  /** The bag before the change, for cart functions. Rules are given the one that the change meets. */
  currentCart?: LegacyCart;
  /** What cart functions and rules have to say when they have left something out. */
  messages?: { message: string }[];
}
