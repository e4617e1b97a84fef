import type { AttributeInput } from '@shopify/hydrogen-react/storefront-api-types';
import type { OrEdge, TrackedProduct, TrackedVariant } from '../../data/analytics/productParams';
import type { LineToAdd, LineToUpdate } from '../../data/cart/cartChange';
import type { LegacyCart } from '../../data/cart/legacyCart';
import type { ShopifyCartLine } from '../../data/client/documents/types';

/** The records of a line travel along for cart functions and reports. The shop never gets them. */
interface Merchandise {
  product?: OrEdge<TrackedProduct>;
  variant?: OrEdge<TrackedVariant>;
}

export type RequestedLine = LineToAdd & Merchandise;
export type RequestedUpdate = LineToUpdate & Merchandise;

/** An attribute to set, or with `delete` one to take off, whatever its value. */
export type AttributeChange = Partial<AttributeInput> & Pick<AttributeInput, 'key'> & { delete?: boolean };

/**
 * Has a say in a change when its turn comes, for whatever depends on what the bag holds: other changes, phones and logins
 * may come first. It gets the change as the rules before it have left it, with the bag that it meets as `currentCart`, and
 * that bag's lines as the shop has them. It waits for nothing.
 */
export type CartRule = (change: CartChangeRequest, lines: ShopifyCartLine[]) => CartChangeRequest;

/**
 * A change of the bag, as actions ask for it and as cart functions get and return it. What it leaves out stays as it
 * is, so an absent list is not an empty one.
 */
export interface CartChangeRequest {
  lineItemsToAdd?: RequestedLine[];
  lineItemsToUpdate?: RequestedUpdate[];
  /** Ids of lines. */
  lineItemsToRemove?: string[];
  /** They decide on lines alone, one after another. */
  rules?: CartRule[];
  cartCustomAttributes?: AttributeChange[];
  applyDiscountCode?: string | false;
  removeDiscountCode?: boolean;
  /** Only `manageCartHandler` takes a note. */
  cartNoteToUpdate?: string;
  /** The bag before the change. */
  currentCart?: LegacyCart;
  /** What cart functions and rules have to say when they have left something out. */
  messages?: { message: string }[];
}
