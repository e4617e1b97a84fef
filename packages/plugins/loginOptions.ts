import { helpers } from '@plovista/core/helpers';
import { addFilter } from '@plovista/core/hooks/bus';
import type { BlockRecord, InAppPageRecord } from '@plovista/core/types';

/** Puts a way in on the page that offers them, unless it stands there already. */
export function addLoginOption(entry: BlockRecord, position: number, namespace: string): void {
  addFilter(
    'inapp-page-data-response',
    namespace,
    (page: InAppPageRecord, { pageId }: { pageId?: string } = {}) => {
      if (pageId !== 'LoginOptions' || !page.blocks) return page;
      const layout = page.blocks[helpers.findBlockIndex(page.blocks, 'login-layout')];
      if (!layout) return page;
      layout.innerBlocks ??= [];
      const isThere = layout.innerBlocks.some(({ clientId }) => clientId === entry.clientId);
      if (!isThere) layout.innerBlocks.splice(position, 0, entry);
      return page;
    },
  );
}
