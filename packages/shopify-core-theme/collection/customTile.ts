import type { BlockRecord } from '@plovista/core/types';
import { isRecord } from '@plovista/platform/isRecord';

/** What a plug-in puts between the products of a list. */
interface CustomTile {
  block: BlockRecord;
  /** It has a row to itself. */
  isWide: boolean;
}

/** The tile that an item of a list stands for; nothing for a product. */
export function tileOf(item: unknown): CustomTile | undefined {
  const tile = isRecord(item) ? item.___plovistacustomblock : undefined;
  if (!isRecord(tile) || !isRecord(tile.block)) return undefined;
  const { name, attributes } = tile.block;
  return {
    block: { name: String(name), attributes: isRecord(attributes) ? attributes : {} },
    isWide: tile.blockSpan === 'full',
  };
}
