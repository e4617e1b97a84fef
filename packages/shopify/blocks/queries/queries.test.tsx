/*
 * Renders whole pages made of query blocks against a test shop and reads the outcome from the
 * screen. The block table and a few small views, which print a text, the query store or the page's
 * state, are registered once before the tests. A test steers the shop by pushing faults, which
 * answer the next matching requests in place of the shop, and asks again either by a press or
 * through the query client that the blocks share.
 */
import { ErrorBlock } from '@plovista/app/blocks/ErrorBlock';
import { InnerBlocks } from '@plovista/app/blocks/InnerBlocks';
import { registerTable, registerViews, renderPage } from '@plovista/app/testing/page';
import type { BlockViewProps } from '@plovista/app/types';
import { usePageMetaDataState } from '@plovista/core/services/pageMetaData';
import { queryClient } from '@plovista/core/services/queryClient';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { registerMetaObjectQuery } from '../../data/fields/metaObjects';
import { openShop } from '../../testing/openShop';
import { queryBlocks } from './queryBlocks';
import { useShopifyQueryState } from './queryStore';

const shop = openShop();

const Line = ({ attributes }: BlockViewProps<{ text?: string }>) => <Text>{attributes.text}</Text>;
/**
 * Prints the store's item raw, past any template. JSON.stringify gives undefined for an undefined
 * item, so a query without a path shows no text here.
 */
const Stored = () => <Text>{useShopifyQueryState(({ item }) => JSON.stringify(item))}</Text>;
/**
 * The name must equal the pageStateName in the test that publishes, or this reads another state.
 */
const Published = () => <Text>{JSON.stringify(usePageMetaDataState('house'))}</Text>;

beforeAll(() => {
  registerTable(queryBlocks);
  registerViews({
    'test/line': Line,
    'test/stored': Stored,
    'test/published': Published,
    'plovista/error-block': ErrorBlock,
  });
});

const line = (text: string) => ({ name: 'test/line', attributes: { text } });
const title = 'query Title($handle: String!) { product(handle: $handle) { title } }';

// The second query has no rootPath, so its extractor gives undefined and its inner template is
// filled from the page's blockData instead.
test('inner blocks show what the page’s own query brings, and the page’s data without a path into it', async () => {
  const query = (attributes: object) => ({
    name: 'plovista/shopify-graphql-query',
    attributes: { query: title, variables: { handle: 'silk-knit-tie' }, ...attributes },
    innerBlocks: [line('Just in: {{blockItem.title}}'), { name: 'test/stored' }],
  });
  // numColumns comes as a string: Number('2') gives two columns, each cell 50% wide.
  renderPage([query({ rootPath: 'data.data.product', numColumns: '2' }), query({})], {
    blockData: { title: 'the page' },
  });
  await screen.findByText('Just in: Silk Knit Tie');
  expect(screen.getByText('{"title":"Silk Knit Tie"}')).toBeTruthy();
  expect(screen.getByText('Just in: the page')).toBeTruthy();
  // Two blocks, one request: both ask with the same query and variables, and differ only in what
  // they take out of the answer.
  expect(shop.takeSent()).toHaveLength(1);
});

test('a query that failed leaves the page’s own data, and can be asked again', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  // The fault is used up by one request, so the first load fails and the press on RETRY gets the
  // shop's real answer.
  shop.backend.faults.push({ match: 'graphql', status: 503, times: 1 });
  const attributes = {
    query: title,
    variables: { handle: 'silk-knit-tie' },
    rootPath: 'data.data.product',
  };
  const innerBlocks = [line('Just in: {{blockItem.title}}')];
  renderPage([{ name: 'plovista/shopify-graphql-query', attributes, innerBlocks }], {
    blockData: { title: 'the page' },
  });
  const retry = await screen.findByText('RETRY');
  // The error stands in the list's header, so the inner blocks are drawn below it even without an
  // answer.
  expect(screen.getByText('Just in: the page')).toBeTruthy();
  fireEvent.press(retry);
  await screen.findByText('Just in: Silk Knit Tie');
  expect(screen.queryByText('RETRY')).toBeNull();
});

test('while an answer is refreshed, and when that fails, the blocks stay', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const attributes = {
    query: title,
    variables: { handle: 'silk-knit-tie' },
    rootPath: 'data.data.product',
  };
  const innerBlocks = [{ name: 'test/stored' }];
  renderPage([{ name: 'plovista/shopify-graphql-query', attributes, innerBlocks }]);
  const answer = await screen.findByText('{"title":"Silk Knit Tie"}');

  shop.backend.faults.push({ match: 'graphql', status: 503, times: 1 });
  // Wrapped in act so that the state changes which the refetch causes are on the screen before the
  // next expectation.
  await act(() => queryClient.refetchQueries());
  // A failed refetch keeps the data it had, and isLoadingError is true only when the first load
  // failed, so no retry layout appears.
  expect(screen.queryByText('RETRY')).toBeNull();
  // toBe compares identity, not text: the same element means that the block was never unmounted.
  expect(screen.getByText('{"title":"Silk Knit Tie"}')).toBe(answer);

  // The body has one data and the path has two, because the answer that the extractor gets wraps
  // the body in a data of its own.
  const body = { data: { product: { title: 'Knit Tie' } } };
  shop.backend.faults.push({ match: 'graphql', status: 200, body, times: 1 });
  await act(() => queryClient.refetchQueries());
  // The new title reaches the mounted block through Refresh, which sets the item in the store.
  expect(screen.getByText('{"title":"Knit Tie"}')).toBeTruthy();
});

test('any block of the page finds the answer under its name', async () => {
  const attributes = { query: '{ shop { name } }', pageStateName: 'house' };
  renderPage([{ name: 'shopify/page-meta-graphql-query', attributes }, { name: 'test/published' }]);
  // The block publishes nothing until it has data, so this null is what the page's state starts
  // with.
  expect(screen.getByText(/"data":null/)).toBeTruthy();
  await screen.findByText(/"data":{"shop":{"name":"Halvorn"}},"isLoading":false/);
});

test('each record of a type fills in the templates of its item', async () => {
  // The alias title makes the field's text stand at title.value, which is the path that the
  // template below uses.
  registerMetaObjectQuery('privilege', 'id title: field(key: "title") { value }');
  // itemAttributes is kept out of parsing, so its template survives the list itself and is filled
  // in once for each record.
  const attributes = {
    type: 'privilege',
    itemBlockName: 'test/line',
    itemAttributes: { text: '{{blockItem.title.value}}' },
    ___excludeParsing: ['itemAttributes'],
  };
  renderPage([{ name: 'shopify/meta-object-list', attributes }]);
  await screen.findByText('Member prices');
  expect(screen.getByText('Free alterations')).toBeTruthy();
});

// The name holds braces of its own. Once put in place of the template it must stay as it is; a
// second parse would turn 'Tie {{1 + 1}}' into 'Tie 2'.
test('what the page has filled in already is a text, also below the items', async () => {
  registerMetaObjectQuery('privilege', 'id title: field(key: "title") { value }');
  // The item's view draws its inner blocks, which gives one line directly in the item and one a
  // level deeper.
  registerViews({ 'test/box': InnerBlocks });
  const attributes = {
    type: 'privilege',
    itemBlockName: 'test/box',
    itemInnerBlocks: [
      line('{{blockItem.name}}'),
      { name: 'test/box', innerBlocks: [line('{{blockItem.name}}')] },
    ],
  };
  const blockData = { name: 'Tie {{1 + 1}}' };
  renderPage([{ name: 'shopify/meta-object-list', attributes }], { blockData });
  expect((await screen.findAllByText('Tie {{1 + 1}}')).length).toBeGreaterThan(1);
  expect(screen.queryByText('Tie 2')).toBeNull();
});
