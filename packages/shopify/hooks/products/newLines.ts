import type { ActionRecord } from '@plovista/core/types';
import type { AttributeInput } from '@shopify/hydrogen-react/storefront-api-types';
import type { ProductRecord, VariantEdge } from '../../data/catalogue/productRecord';

/** What the shopper chose for a line, as a list or by its key. */
export type LineAttributes = AttributeInput[] | Record<string, string> | null | undefined;

export const toAttributeList = (attributes: LineAttributes): AttributeInput[] =>
  Array.isArray(attributes)
    ? attributes
    : Object.entries(attributes ?? {}).map(([key, value]) => ({ key, value }));

export interface PickedLine {
  variantId?: string;
  quantity?: number;
  customAttributes?: LineAttributes;
}

interface NewLine {
  product?: ProductRecord;
  variant?: VariantEdge;
  quantity: number;
  customAttributes: AttributeInput[];
  referrer?: unknown;
}

/**
 * The action that puts a product into the bag, together with what the page's pickers have chosen to go with it. All of
 * them come in the page's quantity.
 */
export function addAction(line: NewLine, picked: PickedLine[] | null | undefined): ActionRecord {
  const { variant, quantity, customAttributes, referrer, product } = line;
  if (!picked?.length) {
    const params = { product, quantity, variant, customAttributes, ...(referrer ? { referrer } : {}) };
    return { action: 'ADD_TO_CART_V2', params };
  }
  const own = {
    variantId: variant?.node.id,
    customAttributes: customAttributes.length ? customAttributes : null,
  };
  const lineItemsToAdd = [...picked, own].map((item) => ({
    variantId: item.variantId,
    quantity,
    ...(item.customAttributes && { customAttributes: toAttributeList(item.customAttributes) }),
  }));
  return { action: 'MANAGE_CART', params: { lineItemsToAdd } };
}
