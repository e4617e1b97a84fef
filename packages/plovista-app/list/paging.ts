import { mapResult } from '@plovista/core/dataSources/mapResult';
import type { ActionRecord, BlockRecord, UnknownRecord } from '@plovista/core/types';

/** Whether a list has pages at all. The action that opened the page may forbid further ones. */
export function isPaged(block: BlockRecord, currentAction?: ActionRecord): boolean {
  const pageData = currentAction?.params?.pageData as UnknownRecord | null | undefined;
  return Boolean(block.attributes?.hasPages) && pageData?.hasPages !== false;
}

/** Whether an answer says, beside the `edges` or `nodes` that the mapping takes from it, that more of them follow. */
export function announcesMore(mapping: unknown, rawResponse: unknown): boolean {
  const path = typeof mapping === 'string' ? mapping : JSON.stringify(mapping ?? '');
  const beside = path.replace(/\b(edges|nodes)\b(?=\W*$)/, 'pageInfo');
  if (beside === path) return false;
  const pageInfo = mapResult(beside, rawResponse) as { hasNextPage?: unknown } | null | undefined;
  return pageInfo?.hasNextPage === true;
}
