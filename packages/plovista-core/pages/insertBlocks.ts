import { addFilter } from '../hooks/bus';
import { copyRecords } from '../services/copyRecords';
import type { BlockRecord, InAppPageRecord } from '../types';

/** A list of blocks in a page, and a place in it: the end of the page's body, unless it says otherwise. */
export interface BlockPlace {
  area?: 'stickyHeader' | 'stickyFooter';
  /** A block that they become inner blocks of, or its client id. */
  inside?: BlockRecord | string;
  /** The client id of the block that follows them. */
  before?: string;
  /** The client id of the block that they follow. */
  after?: string;
  /** An index, counted from the end if negative. Beside `before` or `after`, it is for lists that lack that block. */
  at?: number;
}

function findBlock(blocks: BlockRecord[] = [], id: string): BlockRecord | undefined {
  for (const block of blocks) {
    const found = block.clientId === id ? block : findBlock(block.innerBlocks, id);
    if (found) return found;
  }
}

function stripOf(page: InAppPageRecord, area: 'stickyHeader' | 'stickyFooter'): BlockRecord[] {
  page[area] ??= {};
  page[area].blocks ??= [];
  return page[area].blocks;
}

/** What has no body is no page but the answer of a backend in trouble, and must not pass for one. */
function listAt(page: InAppPageRecord, { area, inside }: BlockPlace): BlockRecord[] | undefined {
  const blocks = area ? stripOf(page, area) : page.blocks;
  if (!inside) return blocks;
  const block = typeof inside === 'string' ? findBlock(blocks, inside) : inside;
  if (block) block.innerBlocks ??= [];
  return block?.innerBlocks;
}

function indexIn(list: BlockRecord[], { before, after, at }: BlockPlace): number | undefined {
  const neighbour = before ?? after;
  if (!neighbour) return at ?? list.length;
  const index = list.findIndex(({ clientId }) => clientId === neighbour);
  if (index < 0) return at;
  return before ? index : index + 1;
}

/**
 * Puts copies of blocks into a page, in place, and gives that page back. Those whose client id is in the list already
 * are left out. A page without the block in which or beside which they belong stays as it is.
 */
export function insertBlocks(
  page: InAppPageRecord,
  blocks: BlockRecord[],
  place: BlockPlace = {},
): InAppPageRecord {
  const list = listAt(page, place);
  const index = list && indexIn(list, place);
  if (!list || index === undefined) return page;
  const taken = new Set(list.map(({ clientId }) => clientId));
  const missing = blocks.filter(({ clientId }) => !clientId || !taken.has(clientId));
  list.splice(index, 0, ...copyRecords(missing));
  return page;
}

/** Puts blocks into the page with that id whenever it opens. `priority` is that among the filter's callbacks. */
export function addBlocksToPage(
  pageId: string,
  blocks: BlockRecord[],
  place?: BlockPlace,
  { namespace = 'blocks', priority }: { namespace?: string; priority?: number } = {},
): void {
  addFilter(
    'inapp-page-data-response',
    namespace,
    (page, opened) => (opened.pageId === pageId ? insertBlocks(page, blocks, place) : page),
    priority,
  );
}
