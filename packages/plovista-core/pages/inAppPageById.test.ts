import { appSettings } from '../appSettings';
import { addFilter } from '../hooks/bus';
import { appPluginStoreApi } from '../plugins/store';
import { pages } from '../registries/pages';
import { forgetReads } from '../services/sharedReads';
import { appStorageApi } from '../state/appStorage';
import type { InAppPageRecord } from '../types';
import { askForPageAhead, inAppPageById, knownPage, lastPage } from './inAppPageById';
import { reusableBlockStoreApi } from './reusableBlockStore';
import { templateStoreApi } from './templateStore';

const fetchMock = jest.fn();
const answer = (body: unknown, status = 200) =>
  fetchMock.mockImplementation(async () => new Response(JSON.stringify(body), { status }));
const requested = () => new URL(String(fetchMock.mock.calls[0]?.[0]));

beforeAll(() => {
  global.fetch = fetchMock;
  for (const id of ['everywhere', 'builtIn', 'fresh']) pages.registerPage(id, { title: 'registered' });
  reusableBlockStoreApi()
    .getState()
    .setReusableBlocks({ everywhere: { title: 'reusable' } });
  templateStoreApi()
    .getState()
    .setTemplatePages({ everywhere: { title: 'template' }, builtIn: { title: 'template' } });
  addFilter('inapp-page-should-load-from-remote', 'test', (load, { pageId }) => load || pageId === 'fresh');
  addFilter('inapp-page-data-response', 'test', (page: InAppPageRecord, { pageId }) => {
    if (pageId === 'fresh') throw new Error('a plug-in fails');
    return { ...page, completed: true };
  });
});

beforeEach(() => {
  fetchMock.mockReset();
  answer({ title: 'remote' });
  forgetReads();
});

afterEach(() => {
  appPluginStoreApi().getState().setPlugins({});
  jest.restoreAllMocks();
});

const disableTemplates = () =>
  appPluginStoreApi()
    .getState()
    .setPlugins({ 'app-settings': { id: 'app-settings', settings: { disable_dashboard_templates: true } } });

test('takes the template, then the reusable set, then the registered page, then the backend', async () => {
  const titleOf = async (pageId: string) => (await inAppPageById(pageId))?.title;
  expect(await titleOf('everywhere')).toBe('template');
  expect(await titleOf('builtIn')).toBe('template');
  disableTemplates();
  expect(await titleOf('everywhere')).toBe('reusable');
  expect(await titleOf('builtIn')).toBe('registered');
  expect(fetchMock).not.toHaveBeenCalled();
  expect(await titleOf('toString')).toBe('remote');
});

test('plug-ins and callers get a page of their own at each look-up, and may change it in place', async () => {
  const [View, date] = [() => null, new Date()];
  const described = { blocks: [{ name: 'a', attributes: { View, date, style: { flex: 1 } } }] };
  pages.registerPage('inPlace', described);
  addFilter('inapp-page-data-response', 'in-place', (page, { pageId }) => {
    if (pageId !== 'inPlace') return page;
    page.blocks?.push({ name: 'b' });
    Object.assign(page.blocks?.[0]?.attributes?.style ?? {}, { margin: 8 });
    return page;
  });
  const blocks = [{ name: 'a', attributes: { View, date, style: { flex: 1, margin: 8 } } }, { name: 'b' }];
  for (const _ of [1, 2, 3]) {
    const page = await inAppPageById('inPlace');
    expect(page).toEqual({ blocks, completed: true });
    page?.blocks?.pop();
    expect(lastPage('inPlace')?.blocks).toEqual(blocks);
  }
  expect(described.blocks).toEqual([{ name: 'a', attributes: { View, date, style: { flex: 1 } } }]);
});

test('asks the backend in the shopper’s language', async () => {
  appSettings.setOption('defaultLanguage', 'en');
  expect(await inAppPageById('a/../b?c')).toEqual({ title: 'remote', completed: true });
  expect(requested().pathname).toMatch(/\/in-app-pages\/a%2F..%2Fb%3Fc$/);
  expect([...requested().searchParams.keys()]).toEqual([
    'language',
    'platform',
    'app_version_code',
    'sdk_id',
    'sdk_version',
  ]);
  expect(requested().searchParams.get('language')).toBe('en');

  fetchMock.mockClear();
  appStorageApi().setState({ language: 'hi' });
  await inAppPageById('offers');
  expect(requested().searchParams.get('language')).toBe('hi');
});

test('a page that must come from the backend is fetched, and shows as it is when a plug-in fails on it', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  expect(await inAppPageById('fresh')).toEqual({ title: 'remote' });
});

test('a failed request fails the lookup, and an empty body is no page', async () => {
  fetchMock.mockRejectedValue(new Error('offline'));
  await expect(inAppPageById('offers')).rejects.toThrow('offline');
  answer(null);
  expect(await inAppPageById('offers')).toBeUndefined();
});

test('what comes with an error is the page if it has blocks, or plug-ins give it some', async () => {
  const blocks = [{ name: 'plovista/heading' }];
  answer({ blocks }, 404);
  expect(await inAppPageById('offers')).toMatchObject({ blocks });

  answer({ message: 'Busy' }, 503);
  await expect(inAppPageById('offers')).rejects.toThrow('503');
  addFilter('inapp-page-data-response', 'rescue', (page: InAppPageRecord) => ({ ...page, blocks }));
  expect(await inAppPageById('offers')).toMatchObject({ blocks });
});

test('one answer serves who asks ahead and the parts of a screen, until a reload or for a moment', async () => {
  const now = jest.spyOn(Date, 'now').mockReturnValue(0);
  askForPageAhead('offers');
  askForPageAhead('everywhere');
  for (const [time, requests] of [
    [50_000, 1],
    [52_000, 1],
    [54_000, 2],
  ] as const) {
    now.mockReturnValue(time);
    Object.assign((await inAppPageById('offers')) ?? {}, { title: 'changed in place' });
    expect(await inAppPageById('offers')).toMatchObject({ title: 'remote' });
    expect(fetchMock).toHaveBeenCalledTimes(requests);
  }
  forgetReads();
  await inAppPageById('offers');
  expect(fetchMock).toHaveBeenCalledTimes(3);
});

test('a page that was served is remembered for the next screen, in its own language', async () => {
  answer({ blocks: [{ name: 'a' }] });
  const page = await inAppPageById('season');
  answer({ message: 'down' }, 500);
  await inAppPageById('season');
  expect(lastPage('season')).toEqual(page);
  fetchMock.mockReset();
  expect(knownPage('season')).toEqual(page);
  expect(fetchMock).not.toHaveBeenCalled();
  appStorageApi().setState({ language: 'ar' });
  expect(lastPage('season')).toBeUndefined();
});

test('nobody waits without end for a page that does not come', async () => {
  jest.useFakeTimers();
  fetchMock.mockImplementation(
    (_url, { signal }: { signal: AbortSignal }) =>
      new Promise((_answer, giveUp) => signal.addEventListener('abort', giveUp)),
  );
  const waiting = expect(inAppPageById('offers')).rejects.toThrow('No answer');
  await jest.advanceTimersByTimeAsync(60_000);
  jest.useRealTimers();
  await waiting;
});
