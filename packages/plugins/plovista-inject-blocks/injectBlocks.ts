import { toInteger } from '@plovista/core/appSettings/readers';
import { addFilter } from '@plovista/core/hooks/bus';
import { type BlockPlace, insertBlocks } from '@plovista/core/pages/insertBlocks';
import { readBlocks } from '@plovista/core/pages/readPage';
import { reusableBlockStoreApi } from '@plovista/core/pages/reusableBlockStore';
import { entriesOf } from '@plovista/core/template/toList';
import type { InAppPageRecord, PluginRecord } from '@plovista/core/types';

/** A set of reusable blocks, and where it goes. */
interface Injection {
  enable?: unknown;
  pageId?: string;
  reusable_block_id?: string;
  /** A whole number, or the text of one. */
  block_position?: unknown;
  where_to_place_block?: string;
}

interface InjectBlocksSettings {
  enable_inject?: unknown;
  block_list?: (Injection | null)[];
}

declare module '@plovista/core/plugins/extensionSettings' {
  interface ExtensionSettings {
    'plovista-inject-blocks': InjectBlocksSettings;
  }
}

const areas = new Map<string | undefined, BlockPlace['area']>([
  ['sticky_header', 'stickyHeader'],
  ['sticky_footer', 'stickyFooter'],
]);

/** A set that has not been loaded yet comes with a later opening of the page. */
function inject(page: InAppPageRecord, injection: Injection): void {
  const { reusableBlocks } = reusableBlockStoreApi().getState();
  const blocks = readBlocks(reusableBlocks[injection.reusable_block_id ?? '']?.blocks);
  if (!injection.enable || blocks.length === 0) return;
  const at = toInteger(injection.block_position) || 0;
  insertBlocks(page, blocks, { area: areas.get(injection.where_to_place_block), at });
}

export function activateInjectBlocks({ settings }: { settings: InjectBlocksSettings }): void {
  const injections = entriesOf(settings.block_list);
  addFilter('inapp-page-data-response', 'bold-sub', (page, { pageId }) => {
    for (const injection of injections) if (injection.pageId === pageId) inject(page, injection);
    return page;
  });
}

/** Puts sets of blocks that are edited on the backend into pages, at the places that the settings name. */
export const injectBlocks: PluginRecord<'plovista-inject-blocks'> = {
  id: 'plovista-inject-blocks',
  name: 'Plovista-inject-blocks',
  activate(entry) {
    const settings = entry?.settings ?? {};
    if (settings.enable_inject) activateInjectBlocks({ settings });
  },
};
