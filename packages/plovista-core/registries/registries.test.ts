import { signed } from '../testing/signed';
import type { ActionHandler } from '../types';
import { actions } from './actions';
import { blockStore, blocks, syncBlockStore } from './blocks';
import { customPages } from './customPages';
import { pages } from './pages';
import { listAllPlugins, registerPlugin, registerRemotePlugin } from './plugins';
import { routes } from './routes';
import { transforms } from './transforms';

test('the registration that runs last wins: by priority, then by order', () => {
  pages.registerPage('home', { title: 'theme' }, 25);
  pages.registerPages({ home: { title: 'default' }, cart: { title: 'cart' } });
  expect(pages.getAllPages()).toEqual({ home: { title: 'theme' }, cart: { title: 'cart' } });

  const activate = () => {};
  registerRemotePlugin({ id: 'a', name: 'downloaded', activate });
  registerPlugin({ id: 'a', name: 'compiled in', activate });
  expect(listAllPlugins().a?.name).toBe('downloaded');
});

test('the renderer sees block types as they were at the last snapshot', () => {
  const [First, Second] = [() => null, () => null];
  blocks.registerBlocks({ 'a/one': () => First });
  blocks.registerBlockTypes([
    { name: 'a/one', View: Second },
    { name: 'a/two', View: First },
  ]);
  expect(blockStore).toEqual({});
  syncBlockStore();
  expect(blockStore).toEqual({ 'a/one': { View: Second }, 'a/two': { View: First } });
});

test('custom pages are kept by type and name', () => {
  customPages.registerPages([{ type: 'swipe', name: 'a', page: 1 }]);
  customPages.registerPage({ type: 'swipe', name: 'b', page: 2 });
  expect(customPages.getPages('swipe')).toEqual({ a: 1, b: 2 });
  expect(customPages.getPages('none')).toEqual({});
});

describe('routes', () => {
  const handler = jest.fn();
  routes.registerRoute('/app/page/:pageId', (input, extra) => handler(input, extra));
  beforeEach(() => handler.mockClear());

  test.each([
    ['/app/page/home?x=1', { params: { pageId: 'home' }, query: { x: '1' } }],
    ['https://any.example/app/page/a%20b', { params: { pageId: 'a b' }, query: {} }],
    [
      { path: '/app/page/home?x=1&y=2', query: { x: 3 } },
      { params: { pageId: 'home' }, query: { x: 3, y: '2' } },
    ],
  ])('%j', async (input, expected) => {
    await routes.handleRoute(input, 'extra');
    expect(handler).toHaveBeenCalledWith(expected, 'extra');
  });

  test.each(['/app/page/', '/app/page/a/b', '/other'])('%s has no route', async (path) => {
    expect(await routes.handleRoute(path)).toBeUndefined();
    expect(handler).not.toHaveBeenCalled();
  });
});

describe('code from the backend', () => {
  test('runs only as it was signed, and else leaves the name to the handler before it', async () => {
    const add = signed('const more = await deps.more; return action.params.count + more;');
    const built: Record<string, ActionHandler> = { CHANGED: () => 'as built', ADD: () => 'as built' };
    actions.registerActions(built);
    actions.registerServerActions({
      ADD: add,
      CHANGED: { ...add, code: add.code.replace('+', '-') },
      UNSIGNED: { code: 'return 1' },
      NO_CODE: signed('return ('),
      NOTHING: null,
    });
    const registered = actions.getAllActions();
    const deps = { handleAction: async () => undefined, more: Promise.resolve(2) };
    const run = (name: string) => registered[name]?.({ params: { count: 1 } }, deps);
    expect(await run('ADD')).toBe(3);
    expect(['CHANGED', 'UNSIGNED', 'NO_CODE', 'NOTHING'].map(run)).toEqual([
      'as built',
      undefined,
      undefined,
      undefined,
    ]);
  });

  test('a transform that is not signed is known by its id, but has no function', () => {
    const double = signed('return data.map((item) => item * 2);');
    transforms.registerServerTransforms({ a: { transformId: 'double', value: double } });
    transforms.registerTransform('forged', double.code);
    const all = transforms.getAllTransforms();
    expect(all.double?.([1, 2])).toEqual([2, 4]);
    expect(all).toHaveProperty('forged', undefined);
  });
});

test('a default counts only where nobody else has an entry, registered before it or after', () => {
  const [page, handler] = [{ title: 'own' }, () => 'own'];
  pages.registerPage('before', page);
  actions.registerAction('OPEN_HOME', handler);
  pages.registerDefaultPages({ before: {}, after: {}, default: {} });
  actions.registerDefaultActions({ OPEN_HOME: () => {}, GO_BACK: () => {} });
  pages.registerPage('after', page);
  actions.registerAction('GO_BACK', handler);
  expect(pages.getAllPages()).toMatchObject({ before: page, after: page, default: {} });
  expect(actions.getAllActions()).toMatchObject({ OPEN_HOME: handler, GO_BACK: handler });
});
