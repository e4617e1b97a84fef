import { HttpError } from '@plovista/platform/http';
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { dataSourceConfig, dataStore } from '../registries/dataSources';
import { AppStateProvider, createAppStateStore } from '../state/appState';
import { createPageStateStore, PageStateProvider, pageStateApi } from '../state/pageState';
import { storeAnyway } from '../testing/storeAnyway';
import type { DataSourceRecord, UnknownRecord } from '../types';
import { useDataSource } from './useDataSource';
import { useMetaDataSource } from './useMetaDataSource';
import { usePageDataSource } from './usePageDataSource';

jest.mock('../config/appConfig', () => ({}));

interface Call {
  params: unknown;
  context: UnknownRecord;
  answer: (result: unknown) => Promise<void>;
  fail: (error: unknown) => Promise<void>;
}

let calls: Call[] = [];

class Shop {
  getData(params: unknown, context: UnknownRecord) {
    return new Promise((resolve, reject) => {
      const settle = (how: (value: unknown) => void) => (value: unknown) => act(async () => how(value));
      calls.push({ params, context, answer: settle(resolve), fail: settle(reject) });
    });
  }
}

const call = (number: number): Call => {
  const made = calls[number - 1];
  if (!made) throw new Error(`There is no call ${number}`);
  return made;
};

const wrapper = ({ children }: { children?: ReactNode }) => (
  <AppStateProvider createStore={createAppStateStore()}>
    <PageStateProvider createStore={createPageStateStore({ pageId: 'collection' })}>
      {children}
    </PageStateProvider>
  </AppStateProvider>
);

const setPageVar = (name: string, value: unknown) =>
  act(async () => pageStateApi('collection')?.getState().setPageStateVar(name, value));

beforeAll(() => {
  dataStore.registerDataSourceClass('Shop', Shop);
  dataSourceConfig.registerDataSource('shop', { source: 'Shop' });
});

beforeEach(() => {
  calls = [];
  jest.spyOn(console, 'error').mockImplementation(() => {});
});

afterEach(() => jest.restoreAllMocks());

const products: DataSourceRecord = {
  source: 'shop',
  attributes: { params: { collection: '{{currentAction.id}}', color: '{{pageState.color}}' } },
  dependencies: { pageState: ['color'] },
};

async function renderList(first: UnknownRecord = {}) {
  const hook = renderHook(
    (props: UnknownRecord) =>
      useDataSource({ dataSource: products, stateVars: { currentAction: { id: 'shoes' } }, ...props }),
    { wrapper, initialProps: first },
  );
  await act(async () => {});
  return {
    state: () => hook.result.current[0],
    refetch: () => act(async () => hook.result.current[1]()),
    draw: (props: UnknownRecord) => act(async () => hook.rerender(props)),
  };
}

test('runs again when state that it names has changed, and the older answer is dropped', async () => {
  const { state, draw } = await renderList();
  expect(call(1).params).toEqual({ collection: 'shoes', color: undefined });
  await setPageVar('color', 'red');
  await setPageVar('size', 42);
  await draw({});
  expect(calls).toHaveLength(2);

  await call(2).answer('red shoes');
  await call(1).answer('all shoes');
  expect(state()).toMatchObject({ loading: false, error: null, data: 'red shoes', rawResponse: 'red shoes' });
});

test('changed app storage starts a run; the same data in a new record does not', async () => {
  const { state, draw } = await renderList();
  await act(async () => storeAnyway({ country: { code: 'IN' } }));
  await draw({});
  expect(calls).toHaveLength(2);
  await act(async () => storeAnyway({ country: { code: 'IN' } }));
  await draw({});
  expect(calls).toHaveLength(2);

  // It asks the same, so the first failure shows, and the answer ends it.
  await call(1).fail('offline');
  expect(state()).toMatchObject({ loading: false, error: 'offline' });
  await call(2).answer('shoes');
  expect(state()).toMatchObject({ loading: false, error: null, data: 'shoes' });
});

test('a page gets the raw response of the page before, also when it is asked for again', async () => {
  const { state, draw, refetch } = await renderList({ page: 1 });
  await call(1).answer('page 1');
  await draw({ page: 2 });
  expect(calls).toHaveLength(1);
  await refetch();
  await call(2).answer('page 2');
  expect(state().response).toEqual({ data: 'page 2', page: 2 });
  await refetch();
  await draw({ page: 1 });
  await refetch();
  await draw({ page: 2, filterParams: { sort: 'price' } });
  expect(calls.map(({ context }) => [context.page, context.prevRawResponse])).toEqual([
    [1, undefined],
    [2, 'page 1'],
    [2, 'page 1'],
    [1, undefined],
    [2, undefined],
  ]);
});

test('a page finds the one before also where parameters hold the time', async () => {
  const dataSource = { source: 'shop', attributes: { params: { noCache: '{{Math.random()}}' } } };
  const { draw, refetch } = await renderList({ dataSource, page: 1 });
  await call(1).answer('page 1');
  await draw({ dataSource, page: 2 });
  await refetch();
  expect(call(2).context.prevRawResponse).toBe('page 1');
});

test('a source that does not run by default waits for its state value', async () => {
  const dataSource: DataSourceRecord = {
    source: 'shop',
    attributes: { runDefault: false, runWhen: ['pageState', 'search', 'text'] },
    dependencies: { pageState: ['search'] },
  };
  const { result } = renderHook(() => useDataSource({ dataSource }, false, true), { wrapper });
  await setPageVar('search', { text: '' });
  expect(calls).toHaveLength(0);
  expect(result.current[0].loading).toBe(true);
  await setPageVar('search', { text: 'boots' });
  expect(calls).toHaveLength(1);
});

test("a page's own data source fills the page state and does not start itself again", async () => {
  const { result } = renderHook(() => usePageDataSource({ dataSource: products }), { wrapper });
  await act(async () => {});
  const page = () => pageStateApi('collection')?.getState();
  await call(1).fail('offline');
  expect(page()).toMatchObject({ blockDataError: 'offline', blockDataSourceLoading: false });
  await act(async () => result.current[1]());
  expect(page()?.blockDataSourceLoading).toBe(true);
  await call(2).answer({ title: 'Shoes' });
  expect(page()).toMatchObject({
    blockData: { title: 'Shoes' },
    blockDataError: null,
    blockDataSourceLoading: false,
  });
  expect(calls).toHaveLength(2);
});

test.each([
  ['a quick failure is followed by another request', new HttpError('Busy'), 2],
  ['who has waited in vain is told so', new HttpError('No answer in time', undefined, true), 1],
])('when the app has stored something meanwhile, %s', async (_, error, requests) => {
  const list = await renderList();
  await act(async () => storeAnyway({ country: { code: error.message } }));
  await call(1).fail(error);
  expect(calls).toHaveLength(requests);
  expect(list.state().loading).toBe(requests > 1);
});

test('what is known of a page shows until the answer comes, and stays when that fails', async () => {
  const dataSource = { ...products, known: () => ({ title: 'Boots' }) };
  const { result } = renderHook(() => usePageDataSource({ dataSource }), { wrapper });
  await act(async () => {});
  const page = () => pageStateApi('collection')?.getState();
  const known = { blockData: { title: 'Boots' }, isBlockDataOld: true };
  expect(page()).toMatchObject({ ...known, blockDataSourceLoading: true });
  await call(1).fail('offline');
  expect(page()).toMatchObject({ ...known, blockDataError: 'offline', blockDataSourceLoading: false });
  await act(async () => result.current[1]());
  await call(2).answer({ title: 'Shoes' });
  expect(page()).toMatchObject({
    blockData: { title: 'Shoes' },
    isBlockDataOld: false,
    blockDataError: null,
  });
});

test('meta data sources load and fail on their own', async () => {
  const records = { saved: { source: 'shop' }, menu: { source: 'shop' }, none: {} };
  const { result } = renderHook(() => useMetaDataSource(records), { wrapper });
  await act(async () => {});
  const running = { loading: true, error: null };
  expect(result.current[0]).toEqual({ saved: running, menu: running });
  await call(2).fail('offline');
  expect(result.current[0]).toEqual({ saved: running, menu: { loading: false, error: 'offline' } });
  await call(1).answer(['a']);
  expect(result.current[0].saved).toEqual({ loading: false, data: ['a'], response: { data: ['a'] } });
});
