import { applyFilters } from '@plovista/core/hooks/bus';
import type { BlockRecord } from '@plovista/core/types';
import type { BlockViewProps } from '../../types';

/** Shows the blocks that plug-ins supply for its key. */
export function SlotFilterBlock({
  attributes,
  blockData,
  BlocksView,
  handleScroll,
  onAction,
  currentAction,
}: BlockViewProps<{ key?: string }>) {
  'use no memo'; // Plug-ins may answer otherwise on each draw.
  const blocks = applyFilters<BlockRecord[] | undefined>('plovista-slot-blocks', undefined, {
    key: attributes.key,
    blockData,
  });
  return Array.isArray(blocks) && BlocksView ? (
    <BlocksView
      inAppPage={{ blocks }}
      handleScroll={handleScroll}
      onAction={onAction}
      currentAction={currentAction}
    />
  ) : null;
}
