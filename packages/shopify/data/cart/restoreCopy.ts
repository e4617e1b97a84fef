import { logError } from '@plovista/core/log/developerLog';
import type { AttributeInput, CartLineInput } from '@shopify/hydrogen-react/storefront-api-types';
import { editLines, type LineEdits, toAttributes } from './cartChange';
import { isCartRestoreEnabled } from './cartSettings';
import { getRestoreCart, saveRestoreCart } from './storedCart';

/** A change can name lines of the cart that was refused. They are in the copy now, so it is made there. */
export function editRestoreCopy(edits: LineEdits): void {
  const copy = getRestoreCart();
  if (copy?.lines) saveRestoreCart({ ...copy, lines: { nodes: editLines(copy.lines.nodes, edits) } });
}

interface Restorable {
  lines: { id: string; input: CartLineInput }[];
  attributes: AttributeInput[];
}

/** What a new cart takes over. A copy that cannot be read costs what was in it, never the new cart. */
export function readRestoreCopy(edits: LineEdits): Restorable {
  const nothing = { lines: [], attributes: [] };
  if (!isCartRestoreEnabled()) return nothing;
  try {
    editRestoreCopy(edits);
    const copy = getRestoreCart();
    if (!copy?.id) return nothing;
    const lines = (copy.lines?.nodes ?? []).map(({ id, merchandise, quantity, attributes }) => ({
      id,
      input: { merchandiseId: merchandise.id, quantity, attributes: toAttributes(attributes) },
    }));
    return { lines, attributes: toAttributes(copy.attributes) };
  } catch (error) {
    logError('[Shopify] Error restoring cart - ', error);
    return nothing;
  }
}
