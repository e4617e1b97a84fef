import { applyFilters } from '@plovista/core/hooks/bus';
import { reusableBlockStoreApi } from '@plovista/core/pages/reusableBlockStore';
import type { BlockRecord, InAppPageRecord } from '@plovista/core/types';
import { injectBlocks } from './injectBlocks';

const blocks = (ids: string): BlockRecord[] => ids.split(' ').map((clientId) => ({ name: 'test', clientId }));
const ids = (list: BlockRecord[] = []) => list.map(({ clientId }) => clientId).join(' ');

const entry = (reusable_block_id: string, block_position?: unknown, more = {}) => ({
  enable: true,
  pageId: 'cut',
  reusable_block_id,
  block_position,
  ...more,
});

const open = (pageId: string): InAppPageRecord =>
  applyFilters('inapp-page-data-response', { blocks: blocks('a b c') }, { pageId });

test('sets of blocks go where the settings say, one after the other, as soon as they are loaded', () => {
  injectBlocks.activate({ id: injectBlocks.id, settings: { block_list: [entry('late', '0')] } });
  injectBlocks.activate({
    id: injectBlocks.id,
    settings: {
      enable_inject: true,
      block_list: [
        null,
        entry('unknown', '0'),
        entry('shop', '2'),
        entry('weave', '2'),
        entry('weave', '0', { enable: false }),
        entry('late'),
        entry('shop', 0, { where_to_place_block: 'sticky_header' }),
        entry('shop', '9', { pageId: 'other' }),
      ],
    },
  });
  const { addReusableBlock } = reusableBlockStoreApi().getState();
  addReusableBlock('shop', JSON.parse('{ "blocks": [{ "clientId": "s1" }, null, { "clientId": "s2" }] }'));
  addReusableBlock('weave', { blocks: blocks('w b') });
  expect(ids(open('cut').blocks)).toBe('a b w s1 s2 c');

  addReusableBlock('late', { blocks: blocks('l') });
  const page = open('cut');
  expect([ids(page.stickyHeader?.blocks), ids(page.blocks)]).toEqual(['s1 s2', 'l a b w s1 s2 c']);
  expect(ids(open('other').blocks)).toBe('a b c s1 s2');
  expect(ids(open('third').blocks)).toBe('a b c');
});
