import { isFromOutside, markFromOutside } from '../template/outside';
import type { BlockRecord, InAppPageRecord } from '../types';
import { type BlockPlace, insertBlocks } from './insertBlocks';

const block = (clientId: string, ...innerBlocks: BlockRecord[]): BlockRecord => ({
  name: 'test',
  clientId,
  ...(innerBlocks.length > 0 && { innerBlocks }),
});

const text = (blocks: BlockRecord[] = []): string =>
  blocks
    .map(({ clientId, innerBlocks }) => clientId + (innerBlocks ? `(${text(innerBlocks)})` : ''))
    .join(' ');

test.each<[BlockPlace | undefined, string]>([
  [undefined, 'a b(c(d)) x y | f'],
  [{ at: 1 }, 'a x y b(c(d)) | f'],
  [{ at: -1 }, 'a x y b(c(d)) | f'],
  [{ at: 9 }, 'a b(c(d)) x y | f'],
  [{ before: 'a' }, 'x y a b(c(d)) | f'],
  [{ after: 'a', at: 0 }, 'a x y b(c(d)) | f'],
  [{ after: 'gone', at: 0 }, 'x y a b(c(d)) | f'],
  [{ after: 'gone' }, 'a b(c(d)) | f'],
  [{ area: 'stickyFooter', at: 0 }, 'a b(c(d)) | x y f'],
  [{ area: 'stickyHeader' }, 'x y | a b(c(d)) | f'],
  [{ inside: 'c', before: 'd' }, 'a b(c(x y d)) | f'],
  [{ inside: 'a' }, 'a(x y) b(c(d)) | f'],
  [{ inside: 'gone' }, 'a b(c(d)) | f'],
])('blocks go to %j', (place, expected) => {
  const page: InAppPageRecord = {
    blocks: [block('a'), block('b', block('c', block('d')))],
    stickyFooter: { blocks: [block('f')] },
  };
  for (const _ of [1, 2]) expect(insertBlocks(page, [block('x'), block('y')], place)).toBe(page);
  const lists = [page.stickyHeader?.blocks, page.blocks, page.stickyFooter?.blocks];
  expect(lists.filter(Boolean).map(text).join(' | ')).toBe(expected);
});

test('only those that the list lacks go in, as copies that stay marked as coming from outside', () => {
  const given = { ...block('x'), attributes: markFromOutside({ style: {}, texts: ['{{1}}'] }) };
  const page = insertBlocks({ blocks: [block('y')] }, [given, block('y')]);
  expect(text(page.blocks)).toBe('y x');
  const attributes = page.blocks?.[1]?.attributes;
  expect([attributes, attributes?.texts].map(isFromOutside)).toEqual([true, true]);
  expect(attributes?.style).not.toBe(given.attributes.style);
});

test('the answer of a backend in trouble does not become a page', () => {
  expect(insertBlocks({ message: 'Busy' }, [block('x')])).toEqual({ message: 'Busy' });
});
