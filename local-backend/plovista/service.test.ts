/*
 * Checks the demo's service from the app's side. One backend is started for the whole run; the
 * tests fetch from it and hold the answers against the app's own registries and pages, while the
 * signature and the film ranges are checked by direct calls. The backend and the registries are
 * shared, so order matters: the collector's test expects an exact event log, and events posted by
 * an earlier test would break it.
 */
import { registerCoreBlocks } from '@plovista/app/blocks/coreBlocks';
import { verifyCode } from '@plovista/core/code/verifyCode';
import { registerParts } from '@plovista/core/plugins/registerParts';
import { actions } from '@plovista/core/registries/actions';
import { blockStore, blocks, syncBlockStore } from '@plovista/core/registries/blocks';
import type { InAppPageRecord, RemoteAppConfig } from '@plovista/core/types';
import { coreThemeBlocks } from '@plovista/core-theme/blocks';
import { registerDemo } from '@plovista/demo/register';
import { extensionPackages } from '@plovista/extensions/extensionPackages';
import { builtInPlugins } from '@plovista/plugins/builtInPlugins';
import { builtInPluginsBase } from '@plovista/plugins/builtInPluginsBase';
import { HalvornPlugin } from '@plovista/plugins/halvorn/halvornPlugin';
import { registerCommerceBlocks } from '@plovista/shopify/blocks/commerceBlocks';
import { olderCartPages } from '@plovista/shopify/pages/olderCartPages';
import { shellPages } from '@plovista/shopify/pages/shellPages';
import { blocks as halvornBlocks } from '@plovista/theme-halvorn/blocks';
import { pages as themePages } from '@plovista/theme-halvorn/pages/pageMap';
import { registerUiKit } from '@plovista/uikit/register';
import { type Backend, startBackend } from '../http';
import { capture } from './capture';
import { events } from './events';
import { bytesOf } from './films';
import { pages } from './pages';
import { reusableBlocks } from './reusable';
import { demoShopper } from './serverActions';
import { plovista } from './service';
import { sign } from './signing';
import { templates } from './templates';

// Its player needs a phone.
jest.mock('expo-video', () => ({}));

/**
 * Set in `beforeAll`, so tests can read it while they run, but not while they are being declared.
 */
let backend: Backend;
beforeAll(async () => {
  backend = await startBackend({ plovista, events, capture });
});
afterAll(() => backend.close());

/**
 * Ignores the status, and `Body` is a promise to the compiler, not a check. Tests that care about
 * the status call `fetch` themselves.
 */
async function get<Body>(path: string): Promise<Body> {
  const answer = await fetch(backend.url + path);
  return (await answer.json()) as Body;
}

/**
 * With a string as body and no headers, `fetch` labels it as plain text, so the routes have to
 * read JSON without being told that it is JSON.
 */
const post = (path: string, body: string) => fetch(backend.url + path, { method: 'POST', body });

/** Every value under a key, at any depth. */
function valuesOf(key: string, record: unknown): unknown[] {
  // Arrays pass as well: their indexes serve as names, so lists are walked like records.
  if (typeof record !== 'object' || record === null) return [];
  // A value that matches is kept and searched too. For the key "a", {a: {a: 1}} gives {a: 1} and
  // then 1, which is how blocks within variants turn up.
  return Object.entries(record).flatMap(([name, value]) => [
    ...(name === key ? [value] : []),
    ...valuesOf(key, value),
  ]);
}

test('a signature holds for its text alone', () => {
  // The letters beyond ASCII would reveal a signer and a verifier that encode text differently.
  const text = 'return "crème, ₹990";';
  expect(verifyCode(text, sign(text))).toBe(true);
  expect(verifyCode(`${text} `, sign(text))).toBe(false);
});

test('the configuration agrees with the build, but for the demo shop’s own settings', async () => {
  const config = await get<RemoteAppConfig>('/plovista/v2/app-config?platform=web');
  expect(config.projectId).toBe('9001');
  expect(config.plugins?.[0]?.id).toBe('shopify_multipass');
  // Keyed by id for the lookups below; if an id came twice, the later settings would win.
  const settings = Object.fromEntries((config.plugins ?? []).map((plugin) => [plugin.id, plugin.settings]));
  expect(settings.shopify).toMatchObject({ home_nav_type: 'tab', show_custom_home_page: '1' });
  expect(settings['app-settings']).toMatchObject({ app_force_login: true });
  expect(config.theme?.settings?.weaves_logo).toMatchObject({
    url: expect.stringContaining(`${backend.url}/shopify/files/`),
  });
});

test('the server actions run in the app: one has the demo’s shopper logged in', async () => {
  const config = await get<RemoteAppConfig>('/plovista/v2/app-config');
  actions.registerServerActions(config.actions ?? {});
  const handlers = actions.getAllActions();
  // Compares order and length too, so an action that got no handler shows up as a gap.
  expect(Object.keys(handlers)).toEqual(Object.keys(config.actions ?? {}));
  // Has to report success, because `DEMO_SIGN_IN` throws on any other status.
  const handleAction = jest.fn().mockResolvedValue({ status: 'success' });
  expect(await handlers.DEMO_SIGN_IN?.({}, { handleAction })).toEqual({ status: 'success' });
  expect(handleAction.mock.lastCall?.[0].params.multipassToken).toBe(demoShopper.accessToken);
});

describe('pages', () => {
  // Merged into one object, so an id that stands in two tables is loaded once.
  const ids = Object.keys({ ...pages, ...templates, ...reusableBlocks });
  const load = (id: string) => get<InAppPageRecord>(`/plovista/v2/in-app-pages/${id}?language=en`);

  test('use only blocks that the app can draw, and show every core and demo block', async () => {
    registerCoreBlocks();
    registerDemo();
    syncBlockStore();
    // Taken after the core and demo blocks and before the rest. Taken later, it would demand a
    // page for the blocks of the kit, the theme and the plug-ins as well.
    const toShow = Object.keys(blockStore);
    registerUiKit();
    registerCommerceBlocks();
    blocks.registerBlocks({ ...coreThemeBlocks, ...halvornBlocks });
    HalvornPlugin.activate({ id: HalvornPlugin.id });
    for (const plugin of [...builtInPluginsBase, ...builtInPlugins, ...extensionPackages])
      registerParts(plugin);
    syncBlockStore();
    const all = await Promise.all(ids.filter((id) => !/^tabhome/i.test(id)).map(load));
    // Gives a block's name and then those of its inner blocks. `flat` is there because `valuesOf`
    // returns one list per page.
    const names = (list: unknown[]): string[] =>
      list.flat().flatMap((block) => {
        const { name, innerBlocks = [] } = block as { name: string; innerBlocks?: unknown[] };
        return [name, ...names(innerBlocks)];
      });
    const used = new Set(names([...valuesOf('blocks', all)]));
    // Comparing what is left with an empty list makes a failure print the names.
    expect([...used].filter((name) => !Object.hasOwn(blockStore, name))).toEqual([]);
    // Blocks on these pages of the app count as shown, but are not themselves checked against the
    // store.
    const older = names([...valuesOf('blocks', [shellPages.TabHome, olderCartPages.cartPageV2])]);
    expect(toShow.filter((name) => !used.has(name) && !older.includes(name))).toEqual([]);
  });

  test('lead only to pages and pictures that exist', async () => {
    const all = await Promise.all(ids.map(load));
    const linked = new Set(valuesOf('pageId', all));
    linked.delete('no-such-page'); // It shows what happens then.
    linked.delete('cloths'); // A bundle brings it.
    linked.delete('product-swipe-navigator'); // A screen of the app's own.
    linked.delete('myAccount'); // The tab bar makes it "MyAccount" or "LoginOptions".
    const known = [...ids, ...Object.keys({ ...themePages, ...shellPages })];
    expect([...linked].filter((id) => !known.includes(String(id)))).toEqual([]);

    // Other addresses, such as that of the care page, also stand under `url`, so the path decides.
    const pictures = new Set(valuesOf('url', all).filter((url) => String(url).includes('/media/')));
    // Without this, an empty set would let the loop below pass with nothing checked.
    expect(pictures.size).toBeGreaterThan(20);
    for (const url of pictures) {
      const { status, headers } = await fetch(String(url));
      expect([status, headers.get('Content-Type')]).toEqual([200, 'image/webp']);
    }
  });

  test('come as lists for the app’s stores, and an unknown one as a page that says so', async () => {
    const list = await get<{ inAppPages: InAppPageRecord[] }>(
      '/plovista/v2/in-app-pages?type=reusable-blocks',
    );
    expect(list.inAppPages.map((set) => set.inAppPageId)).toContain('shipping-note');
    // Plain objects inherit a property of this name, so a lookup that doesn't ask for own keys
    // would find something instead of answering 404.
    const answer = await fetch(`${backend.url}/plovista/v2/in-app-pages/constructor`);
    expect(answer.status).toBe(404);
    const page = (await answer.json()) as InAppPageRecord;
    expect(page.title).toBe('Not found');
    expect(page.blocks?.length).toBeGreaterThan(1);
  });
});

// Both ends of a range count: "2-4" is three bytes. An open end runs to the last byte, 9, and a
// start past it gets 416 with the bare length.
test.each([
  ['bytes=2-4', 206, 'bytes 2-4/10', '234'],
  ['bytes=7-', 206, 'bytes 7-9/10', '789'],
  ['bytes=12-', 416, 'bytes */10', ''],
  [undefined, 200, undefined, '0123456789'],
])('a player that asks for %s of a film', (range, status, contentRange, bytes) => {
  const reply = bytesOf(Buffer.from('0123456789'), range);
  // A reply may leave out its status, headers or body; the defaults make the four cases
  // comparable.
  expect([reply.status ?? 200, reply.headers?.['Content-Range'], String(reply.body ?? '')]).toEqual([
    status,
    contentRange,
    bytes,
  ]);
});

test('the collector keeps what arrives, newest first, and answers with the ids that the app needs', async () => {
  const logs = await post('/events/v2/events/app-logs', '{"logs":[{"install_id":"phone-1"}]}');
  expect(await logs.json()).toEqual({ install_id: 'phone-1' });
  const session = await post('/events/v2/events/app-sessions', '{}');
  expect(await session.json()).toEqual({ session_id: expect.any(String) });
  await post('/events/v1/9001/app-events/update-fcm', '{"platform":"web"}');
  expect((await post('/events/v2/events/app-events', 'no JSON')).status).toBe(400);
  expect((await post('/events/v2/events/else', '{}')).status).toBe(404);
  const kinds = (await get<{ kind: string }[]>('/events/log')).map(({ kind }) => kind);
  // Three kinds after five posts: the text that isn't JSON and the unknown path leave no entry.
  expect(kinds).toEqual(['update-fcm', 'app-sessions', 'app-logs']);

  expect((await post('/capture', '{"message":"lost"}')).status).toBe(204);
});
