/*
 * Runs `runDataSource` against small registered sources and checks its results, its errors and
 * what a method receives. Sources, classes and filters are registered once for all tests, while
 * the remote configuration and the count of built classes are reset before each. A run resolves to
 * an array whose first element is the result, which is why the tests take `[0]` or destructure it.
 */
import { addFilter, addFilterByName } from '../hooks/bus';
import { dataSourceConfig, dataStore } from '../registries/dataSources';
import type { DataSourceRecord, UnknownRecord } from '../types';
import { registerDataSources, registerFilterDataSource } from './registerDataSources';
import { runDataSource } from './runDataSource';

jest.mock('../config/appConfig', () => ({}));
/**
 * This is the same object that the code under test imports, so a test that sets `remoteAppConfig`
 * on it changes what later runs find.
 */
const loaded: { remoteAppConfig?: unknown } = jest.requireMock('../config/appConfig');

/**
 * Called by the constructor of `Catalogue`, to tell whether and how often the class is built.
 */
const built = jest.fn();

class Catalogue {
  constructor(private readonly config: UnknownRecord) {
    built();
  }

  getData() {
    return { data: { products: { edges: ['shirt', 'shoe'] } }, shop: this.config.shop };
  }

  /**
   * Hands back both arguments untouched, so a test can compare exactly what a method is given.
   */
  async whole(params: unknown, context: UnknownRecord) {
    return { params, context };
  }
}

beforeAll(() => {
  registerDataSources();
  registerFilterDataSource();
  dataStore.registerDataSourceClass('Catalogue', Catalogue);
  dataSourceConfig.registerDataSource('catalogue', { source: 'Catalogue', config: { shop: 'built in' } });
  // No class is registered under "Gone". The source itself is found, and the run fails one step
  // later, at its class.
  dataSourceConfig.registerDataSource('broken', { source: 'Gone' });
  // Names its class by `sourceId` where the others use `source`. Both must work.
  dataSourceConfig.registerDataSource('texts', { sourceId: 'LocalJSON', config: { JsonData: '[1, 2]' } });
  // The filter's name ends in the `transformKey` that calls for it, here "shout". The prefix has
  // to be spelled exactly like this to be found.
  addFilter('response-tranform-shout', 'test', (list) =>
    (list as string[]).map((name) => name.toUpperCase()),
  );
  // Asynchronous on purpose: the run has to give 8 for the input 4, and not a promise.
  addFilterByName('double', 'test', async (input: number) => input * 2);
});

beforeEach(() => {
  loaded.remoteAppConfig = undefined;
  built.mockClear();
});

const edges = ['shirt', 'shoe'];
const whole = { data: { products: { edges } }, shop: 'built in' };

// Each case has a name, the data source, the attributes of the run and the expected result. The
// mapping to "constructor" expects undefined, because a path must not reach what an object merely
// inherits.
test.each<[string, DataSourceRecord, UnknownRecord, unknown]>([
  ['variables', { source: 'variables' }, { params: { a: 1 } }, { a: 1 }],
  ['no mapping', { source: 'catalogue' }, {}, whole],
  ['mapping root', { source: 'catalogue', attributes: { mapping: 'root' } }, {}, whole],
  ['a path', { source: 'catalogue', attributes: { mapping: { items: 'data.products.edges' } } }, {}, edges],
  [
    'a JSON text',
    { source: 'catalogue', attributes: { mapping: '{"items":"data.products.edges"}' } },
    {},
    edges,
  ],
  [
    'a path to code',
    { source: 'catalogue', attributes: { mapping: { items: 'constructor' } } },
    {},
    undefined,
  ],
  [
    'a transform',
    { source: 'catalogue', attributes: { mapping: { items: 'data.products.edges' }, transformKey: 'shout' } },
    {},
    ['SHIRT', 'SHOE'],
  ],
  ['a filter', { source: 'plovista-filter-source' }, { params: { filterName: 'double', input: 4 } }, 8],
  ['a JSON source', { source: 'texts' }, {}, [1, 2]],
])('gives the result of a run with %s', async (_name, dataSource, attributes, result) => {
  expect((await runDataSource({ dataSource }, attributes))[0]).toEqual(result);
});

const withRules = (paramsValidations: DataSourceRecord['paramsValidations']): DataSourceRecord => ({
  source: 'catalogue',
  paramsValidations,
});

// The first column is the exact message. It is empty for `fn` and `zodSchema`, whose `ParamsError`
// is thrown without a text. "constructor" must be found neither as a source nor as a method,
// though plain objects and classes inherit one. An empty text has the right type, so only the
// `required` rule can reject it.
test.each<[string, DataSourceRecord | undefined, UnknownRecord]>([
  ['DataSource is empty', undefined, {}],
  ['DataSource config is not found source:-unknown', { source: 'unknown' }, {}],
  ['DataSource config is not found source:-constructor', { source: 'constructor' }, {}],
  ['Gone class not found', { source: 'broken' }, {}],
  ['The data source has no method constructor', { source: 'catalogue' }, { methodName: 'constructor' }],
  ['Required params is missing', withRules({ required: true, type: 'string' }), { params: '' }],
  [
    'Params type is not valid got object expected string',
    { source: 'catalogue', attributes: { paramsValidations: { type: 'string' } } },
    { params: { id: 1 } },
  ],
  ['', withRules({ fn: () => false }), {}],
  ['', withRules({ zodSchema: { safeParse: () => ({ success: false }) } }), {}],
])('fails with "%s"', async (message, dataSource, attributes) => {
  // The error is caught as a value. Should the run succeed, `failure` is the result array and the
  // next expectation fails.
  const failure = await runDataSource({ dataSource }, attributes).catch((error) => error);
  expect(failure).toBeInstanceOf(Error);
  expect(failure.message).toBe(message);
});

test('rules for parameters are checked before any class is built', async () => {
  // `params` is left out altogether, which `required` rejects like an empty value.
  await expect(runDataSource({ dataSource: withRules({ required: true }) })).rejects.toThrow();
  expect(built).not.toHaveBeenCalled();
});

test('the method gets its context, and the remote configuration comes before registered ones', async () => {
  const dataSource = { source: 'catalogue' };
  // The page is 2 here and 9 in the extra context below. The run's own value must win, while
  // `blockItem` passes through.
  const run = { dataSource, page: 2, filterParams: { sort: 'price' } };
  const attributes = { methodName: 'whole', params: { id: 7 } };
  const [result] = await runDataSource(run, attributes, { blockItem: 'item', page: 9 }, 'page 1');
  expect(result).toEqual({
    params: { id: 7 },
    context: {
      blockItem: 'item',
      runDataSource,
      prevRawResponse: 'page 1',
      page: 2,
      filterParams: { sort: 'price' },
    },
  });

  // Same name as the registered source, but another shop: "ours" must now replace "built in".
  loaded.remoteAppConfig = {
    datasources: { catalogue: { source: 'Catalogue', config: { shop: 'ours' } } },
  };
  expect((await runDataSource({ dataSource }))[0]).toMatchObject({ shop: 'ours' });
  // One instance for each of the two runs in this test, as the count was cleared before it began.
  expect(built).toHaveBeenCalledTimes(2);
});
