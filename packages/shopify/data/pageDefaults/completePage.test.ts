import { runDataSource } from '@plovista/core/dataSources/runDataSource';
import { addFilter, applyFilters } from '@plovista/core/hooks/bus';
import { appPluginStoreApi } from '@plovista/core/plugins/store';
import { parse } from '@plovista/core/template/parse';
import type { DataSourceRecord, InAppPageRecord, UnknownRecord } from '@plovista/core/types';
import { fakeStorefront } from '../../testing/fakeStorefront';
import { registerShopifyDataSource } from '../ShopifyDataSource';
import { registerPageDefaults } from './completePage';

let hiddenTopBars: () => string[] = () => [];
let takesDataSource = true;

beforeAll(() => {
  registerPageDefaults();
  registerShopifyDataSource();
  addFilter('custom-top-bar-pageId-hide', 'test', () => hiddenTopBars());
  addFilter('plovista-default-page-datasource', 'test', () => takesDataSource);
});

afterEach(() => {
  hiddenTopBars = () => [];
  takesDataSource = true;
  appPluginStoreApi().getState().setPlugins({});
  jest.restoreAllMocks();
});

const complete = (pageId: string, page: InAppPageRecord = {}) =>
  applyFilters('inapp-page-data-response', page, { pageId });

describe('handler blocks', () => {
  const names = ['enable_header_icon_handler', 'enable_bottom_bar_handler', 'enable_top_bar_handler'];
  const switchOn = (value: unknown = true) => {
    const settings = Object.fromEntries(names.map((name) => [name, value]));
    appPluginStoreApi()
      .getState()
      .setPlugins({ 'app-settings': { id: 'app-settings', settings } });
  };
  const footer = (page: InAppPageRecord) =>
    page.stickyFooter?.blocks?.map(({ name, attributes }) => [name, attributes?.isVisible]);

  it('follow those of the page, unless it has one of that kind', () => {
    switchOn();
    const buy = { name: 'plovista/button' };
    const page = { blocks: [{ name: 'plovista/top-bar-handler' }], stickyFooter: { blocks: [buy] } };
    expect(footer(complete('offers', page))).toEqual([
      ['plovista/button', undefined],
      ['plovista/header-icon-handler', undefined],
      ['plovista/bottom-tabs-handler', true],
    ]);
    expect(page.stickyFooter.blocks).toEqual([buy]);
  });

  it('hide the bars where they are in the way', () => {
    switchOn();
    hiddenTopBars = () => ['ZoomableImage'];
    expect(footer(complete('ZoomableImage'))?.slice(1)).toEqual([
      ['plovista/bottom-tabs-handler', false],
      ['plovista/top-bar-handler', false],
    ]);
  });

  it('stay where a variant shows in place of the page, unless that has its own', () => {
    const hide = { name: 'plovista/top-bar-handler', attributes: { isVisible: false } };
    const show = { ...hide, attributes: { isVisible: true } };
    const nothing = { name: 'shopify/page-not-found' };
    const pageVariants = { gone: { blocks: [nothing] }, own: { blocks: [show] }, same: { blocks: [] } };
    const { gone, own, same } = complete('offers', { blocks: [hide], pageVariants }).pageVariants ?? {};
    expect(gone).toEqual({ blocks: [nothing], stickyFooter: { blocks: [hide] } });
    expect([own, same]).toEqual([pageVariants.own, pageVariants.same]);
  });

  it('stay when a later one fails, and the page still gets what it lacks', () => {
    switchOn();
    jest.spyOn(console, 'error').mockImplementation(() => {});
    hiddenTopBars = () => {
      throw new Error('a plug-in fails');
    };
    const page = complete('orderDetail');
    expect(footer(page)).toHaveLength(2);
    expect(page.dataSource?.attributes?.methodName).toBe('orderById');
  });

  it('need a real true', () => {
    switchOn('true');
    expect(complete('offers')).toEqual({});
  });
});

it('fills in only what a page lacks, and keeps the defaults as they are', () => {
  const own = { source: 'inline' };
  const page = complete('cart', { dataSource: own, pageTypes: [], pageVariants: {} });
  expect(page.dataSource).toBe(own);
  expect(page.pageTypes).toHaveLength(1);
  page.pageVariants = Object.assign(page.pageVariants ?? {}, { empty: {} });

  takesDataSource = false;
  const other = complete('cart', { title: 'Bag' });
  expect(other).toMatchObject({ title: 'Bag', pageVariants: { empty: { blocks: [{}, {}] } } });
  expect(other.dataSource).toBeUndefined();
});

const storedCart = { id: 'gid://shopify/Cart/1' };

it.each<[string, string, unknown, unknown, string | undefined]>([
  ['a product', 'productDetail', { node: { id: '1' } }, null, undefined],
  ['no product', 'productDetail', {}, null, 'empty'],
  ['a product that does not exist', 'productDetail', { product: null, node: null }, null, 'empty'],
  ['a bag', 'cart', { lines: { nodes: [{}] } }, storedCart, undefined],
  ['a bag without lines', 'cart', { lines: { nodes: [] } }, storedCart, 'empty'],
  ['a bag that the server has dropped', 'cart', null, storedCart, 'empty'],
  ['no bag', 'cartPageCheckout', { lines: { nodes: [{}] } }, null, 'empty'],
  ['a collection', 'productList', { collection: {} }, null, undefined],
  ['a collection on its way', 'productList', {}, null, undefined],
  ['a collection that does not exist', 'productList', { collection: null }, null, 'error'],
  ['such a collection, by an older name', 'productsByCollectionHandle', { collection: null }, null, 'error'],
])('finds the variant for %s', (_, pageId, blockData, shopifyCart, type) => {
  const [entry] = complete(pageId).pageTypes ?? [];
  const data = { blockData, appStorageStateApi: { shopifyCart } };
  const { result } = parse({ template: { result: entry?.condition }, data });
  expect(result === true ? entry?.type : undefined).toBe(type);
});

it.each<[string, UnknownRecord]>([
  ['productList', { currentAction: { params: {} } }],
  ['cart', { appStorageStateApi: { shopifyCart: null } }],
])('the page %s asks nothing as long as it does not know what for', async (pageId, data) => {
  const requests = fakeStorefront();
  const dataSource = complete(pageId).dataSource as DataSourceRecord;
  const attributes = parse({ template: dataSource.attributes, data });
  await expect(runDataSource({ dataSource }, attributes)).rejects.toThrow();
  expect(requests).toEqual([]);
});
