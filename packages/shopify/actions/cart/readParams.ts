import { isEmpty } from '@plovista/core/dataSources/values';
import { readList } from '@plovista/core/hooks/sent';
import { toList } from '@plovista/core/template/toList';
import type { Sent } from '@plovista/core/types';
import type { AttributeInput } from '@shopify/hydrogen-react/storefront-api-types';

/**
 * Readers of what page descriptions say about lines: templates make records of lists, and texts of numbers. What is
 * absent stays absent, for an empty list would take off what a line has.
 */

/** One, when nothing is said. What is no number must not become 0, which takes a line out. */
export function readQuantity(value: unknown): number {
  const quantity = isEmpty(value) ? 1 : Number(value);
  if (Number.isNaN(quantity)) throw new Error(`"${value}" is no quantity`);
  return quantity;
}

interface Line {
  quantity?: number;
  customAttributes?: AttributeInput[];
}

export const readLines = <T extends Line>(lines: Sent<T[]>): T[] | undefined =>
  readList(lines)?.map((line) => ({
    ...line,
    ...(isEmpty(line.quantity) ? {} : { quantity: readQuantity(line.quantity) }),
    ...(line.customAttributes ? { customAttributes: toList(line.customAttributes) } : {}),
  }));
