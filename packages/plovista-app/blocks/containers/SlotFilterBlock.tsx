/*
 * Offers a place in a page that other code can fill. It runs the 'plovista-slot-blocks' filter,
 * starting from undefined, and draws an array that comes back as a page of its own inside the
 * current one, with the same scroll and action handlers.
 */
import { useFilter } from '@plovista/core/hooks/drawing';
import type { BlockRecord } from '@plovista/core/types';
import type { BlockViewProps } from '../../types';

declare module '@plovista/core/hooks/points' {
  interface Filters {
    'plovista-slot-blocks': (
      blocks: BlockRecord[] | undefined,
      slot: { key?: string; blockData?: unknown },
    ) => BlockRecord[] | undefined;
  }
}

/** Shows the blocks that plug-ins supply for its key. */
export function SlotFilterBlock({
  attributes,
  blockData,
  BlocksView,
  handleScroll,
  onAction,
  currentAction,
}: BlockViewProps<{ key?: string }>) {
  // The filter is shared by all slots, so a callback has to check the key and return its input for
  // keys it does not serve.
  const blocks = useFilter('plovista-slot-blocks', undefined, {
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
