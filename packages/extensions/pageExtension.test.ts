import { applyFilters, defaultHooks } from '@plovista/core/hooks/bus';
import type { InAppPageRecord, UnknownRecord } from '@plovista/core/types';
import { afterBlock, first, inHeaderIf, type PlaceSettings, pageExtension } from './pageExtension';

declare module '@plovista/core/plugins/extensionSettings' {
  interface ExtensionSettings {
    'test-block': PlaceSettings & { off?: boolean; corner?: string };
  }
}

const extension = { id: 'test-block' as const, clientId: 'x', block: 'plovista/x', view: () => () => null };
const blocks = (...ids: string[]) => ids.map((clientId) => ({ name: 'test', clientId }));

/** Where the block is on a page with a footer and three blocks, once the page has been opened twice. */
function open(
  row: Partial<Parameters<typeof pageExtension<'test-block'>>[0]>,
  settings?: UnknownRecord,
  pageId = 'bag',
) {
  const page: InAppPageRecord = { blocks: blocks('a', 'b', 'c'), stickyFooter: { blocks: blocks('f') } };
  defaultHooks.removeFilter('inapp-page-data-response', 'test-block');
  pageExtension({ ...extension, place: first, ...row }).activate({ id: 'test-block', settings });
  for (const _ of [1, 2]) expect(applyFilters('inapp-page-data-response', page, { pageId })).toBe(page);
  return [page.stickyHeader, page, page.stickyFooter]
    .map((strip) => strip?.blocks?.map(({ clientId }) => clientId).join(''))
    .join('|');
}

test('the block goes to its place on its page, once', () => {
  const onBag = { page: 'bag' };
  expect(open(onBag)).toBe('|xabc|f');
  expect(open(onBag, {}, 'home')).toBe('|abc|f');
  expect(open({ ...onBag, clientId: 'b' })).toBe('|abc|f');
  expect(open({ ...onBag, hiddenBy: 'off' }, { off: true })).toBe('|abc|f');

  const afterFirst = { ...onBag, place: afterBlock(0) };
  for (const block_position of [undefined, 0, ''])
    expect(open(afterFirst, { block_position })).toBe('|axbc|f');
  for (const block_position of [1, '1']) expect(open(afterFirst, { block_position })).toBe('|abxc|f');
  expect(open({ ...onBag, place: afterBlock(4) })).toBe('|abcx|f');
});

test('what stays in view goes on the listed pages that have the header or footer for it', () => {
  const row = { place: inHeaderIf('corner', 'top') };
  const pages = [null, { value: 'bag' }];
  expect(open(row, { pages })).toBe('|abc|xf');
  expect(open(row, { pages, corner: 'top' })).toBe('|abc|f');
  expect(open(row, { pages: [{ value: 'home' }] })).toBe('|abc|f');
  expect(open(row)).toBe('|abc|f');
});
