import type { BagRule } from '@plovista/shopify/actions/cart/bagRules';
import type {
  CartChangeRequest,
  RequestedLine,
  RequestedUpdate,
} from '@plovista/shopify/actions/cart/cartChangeRequest';
import { convertLineItems } from '@plovista/shopify/data/cart/shown/legacyCart';
import { sizeOf } from '../../sizes/grid/productSizes';
import { findVariantInSize } from './findVariantInSize';
import { attributeOf, sizeKey, sizeText } from './lineAttributes';
import { type BagLine, goesWith, leadsOthers, readNewGarment } from './newGarment';

/** How many of each variant the bag holds, by the variant's id. */
type Counts = Map<string | undefined, number>;

function countVariants(lines: BagLine[], added: RequestedLine[] = []): Counts {
  const counts: Counts = new Map();
  const count = (id: string | undefined, quantity = 1) => counts.set(id, (counts.get(id) ?? 0) + quantity);
  for (const { variant, quantity } of lines) count(variant.id, quantity);
  for (const { variantId, quantity } of added) count(variantId, quantity);
  return counts;
}

/** The variant that a line is to have, which may be its own; nothing when the line had better be left alone. */
function chooseVariant({ variant, quantity }: BagLine, size: string | undefined, counts: Counts) {
  const own = sizeOf({ node: variant });
  const isMoving = own && size && own !== size;
  const next = isMoving ? findVariantInSize(variant, size) : variant;
  // Of a variant that has sold out, nothing would be left. What has sold out already comes back only when it is asked for.
  if (!next?.availableForSale || quantity === 0) return undefined;
  if (!isMoving) return next.id;
  const wanted = (counts.get(next.id) ?? 0) + quantity;
  // What is sewn when it is ordered is for sale without being in stock.
  const left = next.quantityAvailable ?? 0;
  if (left > 0 && wanted > left) return undefined;
  counts.set(next.id, wanted);
  return next.id;
}

/** Gives the other garments of the new one's kind its size and fit. */
function findUpdates(
  { lineItemsToAdd, lineItemsToUpdate = [], lineItemsToRemove = [] }: CartChangeRequest,
  added: RequestedLine,
  lines: BagLine[],
): RequestedUpdate[] {
  const garment = readNewGarment({ product: added.product, variant: added.variant });
  const key = sizeKey(garment.productType);
  const fit = attributeOf(added.customAttributes, 'type');
  const measures = attributeOf(added.customAttributes, 'customSize') || undefined;
  const size =
    attributeOf(added.customAttributes, key) || (garment.size && sizeText(garment.productType, garment.size));
  const counts = countVariants(lines, lineItemsToAdd);
  const isTaken = ({ id }: BagLine) =>
    lineItemsToRemove.includes(id) || lineItemsToUpdate.some((update) => update.id === id);
  // Orders tell garments apart by their time, so no two may have the same.
  let time = Math.max(Date.now(), Number(attributeOf(added.customAttributes, '_timestamp')) || 0);

  return lines.flatMap((line) => {
    if (isTaken(line) || !goesWith(line, garment)) return [];
    const variantId = chooseVariant(line, garment.size ?? size, counts);
    const isMoved = variantId !== line.variant.id;
    if (!variantId || !(isMoved || fit)) return [];
    time += 1;
    const changes: Record<string, string | undefined> = {
      _timestamp: String(time),
      _abc: String(time + Math.random()),
      [key]: size || undefined,
      type: fit || undefined,
      customSize: measures,
    };
    const customAttributes = line.customAttributes
      // One's own measures go when the new garment comes in a standard size.
      .filter(({ key }) => key !== 'customSize' || fit !== 'standard')
      .map((own) => ({ key: own.key, value: changes[own.key] ?? own.value ?? '' }));
    return [{ id: line.id, ...(isMoved && { variantId }), customAttributes }];
  });
}

/**
 * When a garment comes into the bag, the others of its kind follow in size and fit, each in its own colour. Those that can't
 * be had in the new size stay as they are.
 */
export const resizeBag: BagRule = (change, bag) => {
  const [added] = change.lineItemsToAdd ?? [];
  if (!added || !leadsOthers(readNewGarment(added))) return change;
  const lines = bag.lines.nodes.map((line) => convertLineItems(line).node);
  const updates = findUpdates(change, added, lines);
  return { ...change, lineItemsToUpdate: [...(change.lineItemsToUpdate ?? []), ...updates] };
};
