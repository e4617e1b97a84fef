import type { BlockViewProps } from '@plovista/app/types';
import { readBlocks } from '@plovista/core/pages/readPage';
import { markFromOutside } from '@plovista/core/template/outside';
import type { BlockRecord } from '@plovista/core/types';
import { isRecord } from '@plovista/platform/isRecord';

const isBlock = (value: unknown): value is BlockRecord => isRecord(value) && typeof value.name === 'string';

/** Draws blocks that the page has as data: one, or a list. What is none is left out. */
export function KitJsonView({
  attributes: { jsonUI },
  BlockItem,
  BlocksView,
  onAction,
}: Pick<BlockViewProps<{ jsonUI?: unknown }>, 'attributes' | 'BlockItem' | 'BlocksView' | 'onAction'>) {
  const blocks = isBlock(jsonUI) ? [jsonUI] : readBlocks(jsonUI).filter(isBlock);
  // Their templates were evaluated with this block's own, so what is in them now is text.
  return markFromOutside(blocks).map((block, index) => (
    <BlockItem key={index} block={block} BlocksView={BlocksView} onAction={onAction} />
  ));
}
