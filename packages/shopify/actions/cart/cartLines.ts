/*
 * Adds, changes or removes one line of the bag and reports what came of it. Each exported function
 * wraps its line in a request with a single entry, awaits `updateCartHandler`, and tracks an event
 * only for a result without errors. When the cart page is to follow, its state is set from the
 * result even if the change failed. The result is returned as it came, so callers have to look for
 * `false` and `errors` themselves.
 */
import { analytics } from '@plovista/core/analytics/analytics';
import { applyFilters } from '@plovista/core/hooks/bus';
import { logError } from '@plovista/core/log/developerLog';
import type { ActionDeps, UnknownRecord } from '@plovista/core/types';
import type { AttributeInput } from '@shopify/hydrogen-react/storefront-api-types';
import {
  type OrEdge,
  singleProductContext,
  singleProductParams,
  type TrackedProduct,
  type TrackedVariant,
} from '../../data/analytics/productParams';
import { trackAddToCartWithoutData } from '../../data/analytics/trackWithoutData';
import { updateCartPageState } from '../../data/cart/stored/storedCart';
import { storageOf } from '../shopper';
import type { EditAttributes } from './cartChangeRequest';
import { getCheckoutFromResponse } from './getCheckoutFromResponse';
import type { UpdateResult } from './sendChange';
import { updateCartHandler } from './updateCartHandler';

/** What every change of one line may bring along. */
interface LineContext {
  product?: OrEdge<TrackedProduct>;
  variant?: OrEdge<TrackedVariant>;
  pageId?: unknown;
  /** Shows the new bag on the cart page. */
  updateCartPageStateRequired?: boolean;
}

interface NewLine extends LineContext {
  variantId: string;
  quantity?: number;
  customAttributes?: AttributeInput[];
  referrer?: unknown;
  collectionId?: unknown;
  searchQuery?: unknown;
}

interface LineChange extends LineContext {
  lineItemId: string;
  /** Without one, the line keeps its variant. */
  variantId?: string;
  /** Without one, the line keeps its own. */
  quantity?: number;
  /** All that the line is to have. Without a list, it keeps its own. */
  customAttributes?: AttributeInput[];
  editAttributes?: EditAttributes;
}

/**
 * A record comes plain or wrapped in `node`, and either will do. An empty title counts as none.
 */
const hasTitle = (entry?: { title?: string; node?: { title?: string } }) =>
  Boolean(entry?.title ?? entry?.node?.title);

/**
 * A result may be `false`, or carry errors along with a cart. Neither counts as made, so neither
 * is reported.
 */
const wasMade = (result: UpdateResult) => Boolean(result && !result.errors);

/** Tells whether the records say enough for a report. */
function trackLine(name: string, line: LineContext, params?: UnknownRecord, extra?: UnknownRecord): boolean {
  const { product, variant, pageId } = line;
  // Nothing is sent when either title is missing. `addToCart` relies on this `false` to choose its
  // other report.
  if (!hasTitle(product) || !hasTitle(variant)) return false;
  const context = singleProductContext(product, variant, { pageId }, extra);
  analytics.track(name, singleProductParams(product, variant, params), context);
  return true;
}

declare module '@plovista/core/hooks/points' {
  interface Filters {
    'cart-line-item-custom-attributes': (
      attributes: AttributeInput[],
      line: Omit<NewLine, 'customAttributes'>,
    ) => AttributeInput[];
  }
}

function lineAttributes({ customAttributes = [], variantId, quantity, product, variant }: NewLine) {
  // The mark goes in before the filter runs, so plug-ins receive it as part of the list. If the
  // filter throws, the line is still added, with the list built here.
  const attributes = [...customAttributes, { key: '_plovista', value: 'true' }];
  const line = { variantId, quantity, product, variant };
  try {
    return applyFilters('cart-line-item-custom-attributes', attributes, line);
  } catch (error) {
    logError('error', error);
    return attributes;
  }
}

export async function addToCart(line: NewLine, deps: Partial<ActionDeps> = {}): Promise<UpdateResult> {
  const { variantId, quantity = 1, product, variant, referrer, collectionId, searchQuery } = line;
  const customAttributes = lineAttributes(line);
  const result = await updateCartHandler(
    { lineItemsToAdd: [{ variantId, quantity, customAttributes, product, variant }] },
    deps,
  );
  if (wasMade(result)) {
    // These are the attributes after the filter, the same ones that were sent with the line.
    const extra = { customAttributes, ...(referrer ? { referrer } : {}) };
    const params = { quantity, collectionId, searchQuery };
    const productId = product?.id ?? product?.node?.id;
    // `trackLine` has to run first, as its answer decides whether the ids alone are reported
    // instead. That second report is not awaited, so it does not hold up the result, and without a
    // product id there is none.
    if (!trackLine('product_added_to_cart', line, params, extra) && productId) {
      void trackAddToCartWithoutData(productId, variantId, quantity);
    }
  }
  if (line.updateCartPageStateRequired) updateCartPageState(getCheckoutFromResponse(result));
  return result;
}

export async function updateCart(line: LineChange, deps: Partial<ActionDeps> = {}): Promise<UpdateResult> {
  const { lineItemId: id, variantId, customAttributes, editAttributes, product, variant } = line;
  const records = { product, variant };
  const update = { id, variantId, quantity: line.quantity, customAttributes, editAttributes, ...records };
  // Read before the change is sent, because afterwards the stored checkout may no longer hold the
  // line that a removal report names.
  const { checkout: prevCart } = storageOf(deps);
  const result = await updateCartHandler({ lineItemsToUpdate: [update] }, deps);
  if (result && !result.errors) {
    // The number asked for comes first, then that of the line in the returned cart, then 1 if the
    // line is not found there. As `??` lets 0 through, a request for 0 is reported as a removal,
    // while one without a number for a line of 3 is reported as an update to 3.
    const quantity = line.quantity ?? result.cart?.lines.nodes.find((own) => own.id === id)?.quantity ?? 1;
    if (quantity > 0) trackLine('update_cart', line, { quantity });
    else trackLine('remove_from_cart', line, undefined, { prevCart, currentLineItemId: id });
  }
  if (line.updateCartPageStateRequired) updateCartPageState(getCheckoutFromResponse(result));
  return result;
}

/**
 * Here the cart page follows unless the caller says no, whereas the other two functions wait to be
 * asked. What remains in `line` is used for the report alone; the request needs only the id.
 */
export async function removeCartLineItem(
  { lineItemId, updateCartPageStateRequired = true, ...line }: LineContext & { lineItemId: string },
  deps: Partial<ActionDeps> = {},
): Promise<UpdateResult> {
  const { checkout: prevCart } = storageOf(deps);
  const result = await updateCartHandler({ lineItemsToRemove: [lineItemId] }, deps);
  if (wasMade(result)) {
    trackLine('remove_from_cart', line, undefined, { prevCart, currentLineItemId: lineItemId });
  }
  if (updateCartPageStateRequired) updateCartPageState(getCheckoutFromResponse(result));
  return result;
}
