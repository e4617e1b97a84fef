import { isFromOutside, markFromOutside } from '../template/outside';
import { readPage } from './readPage';

const heading = { name: 'plovista/heading' };

beforeEach(() => jest.spyOn(console, 'error').mockImplementation(() => {}));

test.each([
  ['a list with holes', [null, heading, 5, 'text'], [heading]],
  ['a list that a template has handed over', { 0: heading, 1: null, 2: heading }, [heading, heading]],
  ['inner blocks', [{ ...heading, innerBlocks: [null, heading] }], [{ ...heading, innerBlocks: [heading] }]],
  ['a text', 'none', []],
])('%s becomes a list of the healthy blocks', (_, blocks, healthy) => {
  const sound = { blocks: healthy, stickyFooter: { blocks: healthy }, toolBarItems: healthy };
  expect(readPage({ blocks, stickyFooter: { blocks }, toolBarItems: blocks })).toEqual(sound);
  expect(readPage({ pageVariants: { bare: { blocks } } })).toEqual({
    pageVariants: { bare: { blocks: healthy } },
  });
});

test('what is no record is no page, and its other parts are left out', () => {
  expect([null, 'page', 5].map(readPage)).toEqual([undefined, undefined, undefined]);
  const broken = { title: 'Offers', pageTypes: 5, stickyHeader: 'none', metaDataSource: { rates: null } };
  expect(readPage(broken)).toEqual({ title: 'Offers', pageTypes: [], metaDataSource: { rates: {} } });
});

test('what editors leave empty is not there, so that default values count', () => {
  const attributes = {
    email: null,
    image: { url: 'tie.png', meta: null },
    sizes: [null, { label: null }],
    style: { flex: 1 },
    // Here, null is what the others are told.
    press: { action: 'FORGET', params: { city: null } },
    dataSource: { source: 'shopify', attributes: { after: null } },
  };
  const { style, press, dataSource } = attributes;
  const page = readPage({ attributes, blocks: [{ innerBlocks: [{ attributes }] }] });
  const read = page?.blocks?.[0]?.innerBlocks?.[0]?.attributes;
  expect(read).toStrictEqual({ image: { url: 'tie.png' }, sizes: [null, {}], style, press, dataSource });
  expect(page?.attributes).toStrictEqual(read);
});

test('a sound page stays the same record, and a mended one from outside stays marked', () => {
  const page = {
    blocks: [{ ...heading, attributes: {}, innerBlocks: [heading] }],
    pageTypes: [{ condition: '1' }],
  };
  expect(readPage(page)).toBe(page);

  const outside = markFromOutside({
    blocks: [null, { ...heading, attributes: { text: '{{1}}' }, innerBlocks: null }],
  });
  const [block] = readPage(outside)?.blocks ?? [];
  expect(block && isFromOutside(block)).toBe(true);
  expect(isFromOutside(block?.attributes)).toBe(true);
});
