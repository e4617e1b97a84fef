import type { BlockRecord, UnknownRecord } from '@plovista/core/types';

/** For a page that may lack the block. */
export function addAttributes(block: BlockRecord | undefined, attributes: UnknownRecord): void {
  if (block) block.attributes = { ...block.attributes, ...attributes };
}

export const without = (blocks: BlockRecord[] | undefined, id: string): BlockRecord[] | undefined =>
  blocks?.filter(({ clientId }) => clientId !== id);
