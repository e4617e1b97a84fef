import { addFilterByName } from '@plovista/core/hooks/bus';
import { pages } from '@plovista/core/registries/pages';
import { appStorageApi } from '@plovista/core/state/appStorage';
import type { BlockRecord, InAppPageRecord, UnknownRecord } from '@plovista/core/types';
import { HttpError, http } from '@plovista/platform/http';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { translations } from '../theme/translations';
import { useTabBlocks } from './useTabBlocks';

async function showTabs(page: InAppPageRecord) {
  pages.registerPage('tabHome', page);
  const { result } = renderHook(useTabBlocks);
  await waitFor(() => expect(result.current.tabBlocks).toBeDefined());
  return () => result.current.tabBlocks?.map(({ attributes }) => [attributes.tabName, attributes.pageId]);
}

const tab = (clientId: string, attributes: UnknownRecord): BlockRecord => ({
  name: 'plovista/nav-tab-item',
  clientId,
  attributes,
});

const login = (user: UnknownRecord) => act(() => appStorageApi().setState({ user }));

test('without a tab page there are four tabs, of which the last follows the login', async () => {
  const tabs = await showTabs({});
  expect(tabs()).toEqual([
    ['nav-tab-item-1', 'home'],
    ['nav-tab-item-2', 'WishList'],
    ['nav-tab-item-3', 'cartPageCheckout'],
    ['nav-tab-item-5-LoginOptions', 'LoginOptions'],
  ]);
  login({ id: 1 });
  expect(tabs()?.[3]).toEqual(['nav-tab-item-5-MyAccount', 'MyAccount']);
  login({});
});

test('the tabs of the app speak the language that the shopper changes to', async () => {
  translations.addResourceBundle('ar', 'translation', { Cart: 'السلة' });
  pages.registerPage('tabHome', {});
  const { result } = renderHook(useTabBlocks);
  const titles = () => result.current.tabBlocks?.map(({ attributes }) => attributes.title);
  await waitFor(() => expect(titles()).toContain('Cart'));
  await act(async () => void (await translations.changeLanguage('ar')));
  expect(titles()).toContain('السلة');
  await act(async () => void (await translations.changeLanguage('en')));
  expect(titles()).toContain('Cart');
});

test.each([
  ['twice', 2, ['nav-tab-item-1', 'nav-tab-item-2', 'nav-tab-item-3', 'nav-tab-item-5-LoginOptions']],
  ['once', 1, ['shop']],
])('a tab page that fails %s', async (_, failures, names) => {
  const { tabHome, ...others } = pages.getAllPages();
  const held = jest.spyOn(pages, 'getAllPages').mockReturnValue(others);
  const innerBlocks = [{ name: 'plovista/nav-tab-item', clientId: 'shop', attributes: { pageId: 'shop' } }];
  const ask = jest.fn(async () => Response.json({ blocks: [{ name: 'plovista/nav-tab', innerBlocks }] }));
  for (let failure = 0; failure < failures; failure++) ask.mockRejectedValueOnce(new Error('offline'));
  globalThis.fetch = ask;
  const drawn: unknown[] = [];
  renderHook(() => {
    const { tabBlocks } = useTabBlocks();
    if (tabBlocks) drawn.push(tabBlocks.map(({ attributes }) => attributes.tabName));
  });
  await waitFor(() => expect(drawn).not.toEqual([]));
  expect(drawn[0]).toEqual(names);
  held.mockRestore();
});

test('a tab page that gets no answer is asked for until it comes', async () => {
  const { tabHome, ...others } = pages.getAllPages();
  const held = jest.spyOn(pages, 'getAllPages').mockReturnValue(others);
  const innerBlocks = [{ name: 'plovista/nav-tab-item', clientId: 'shop', attributes: { pageId: 'shop' } }];
  globalThis.fetch = jest.fn(async () =>
    Response.json({ blocks: [{ name: 'plovista/nav-tab', innerBlocks }] }),
  );
  jest.spyOn(http, 'getWithRetry').mockRejectedValueOnce(new HttpError('No answer', undefined, true));
  addFilterByName('home-tab-page-id', 'test', () => 'laterTabs');
  const { result } = renderHook(useTabBlocks);
  await waitFor(() => expect(result.current.tabBlocks).toHaveLength(4));
  await waitFor(() => expect(result.current.tabBlocks).toHaveLength(1), { timeout: 15_000 });
  addFilterByName('home-tab-page-id', 'test', () => 'tabHome');
  held.mockRestore();
}, 20_000);

test("a tab page's own names stay, and tell which tab opens first", async () => {
  pages.registerPage('tabHome', {
    blocks: [
      {
        name: 'plovista/nav-tab',
        attributes: { tabBackgroundColor: '#123456' },
        innerBlocks: [
          tab('a', { pageId: 'home' }),
          tab('b', { pageId: 'myAccount', routeName: 'acc' }),
          tab('c', { pageId: 'myAccount' }),
          tab('d', { pageId: 'shop', routeName: 'shop', isHomePage: true }),
        ],
      },
    ],
  });
  const { result } = renderHook(useTabBlocks);
  await waitFor(() => expect(result.current.homePageName).toBe('shop'));
  expect(result.current.tabBackgroundColor).toBe('#123456');
  expect(result.current.tabBlocks?.map(({ attributes }) => attributes.tabName)).toEqual([
    'a',
    'acc-Login',
    'c',
    'shop',
  ]);
});

test('tabs of one name, or of none that can be read, do not keep the app from opening', async () => {
  const innerBlocks = [
    tab('a', { routeName: 'shop', pageId: 'home' }),
    tab('a', { routeName: 'shop', pageId: 'new' }),
    tab('a', { routeName: { text: 'shop' }, pageId: { id: 'sale' }, title: { text: 'Sale' } }),
    tab('b', { routeName: 7 }),
    tab('c', { routeName: 'TabItemBlockScreen' }),
  ];
  const tabs = await showTabs({ blocks: [{ name: 'plovista/nav-tab', innerBlocks }] });
  const names = [
    ['shop', 'home'],
    ['shop-2', 'new'],
    ['a', undefined],
    ['7', undefined],
    ['TabItemBlockScreen-2', undefined],
  ];
  await waitFor(() => expect(tabs()).toEqual(names));
});

test('a plug-in that gives no tabs does not stop the app', async () => {
  addFilterByName('default-bottom-tab-blocks', 'test', () => undefined);
  const { result } = renderHook(useTabBlocks);
  await waitFor(() => expect(result.current.loading).toBe(false));
  expect(result.current.tabBlocks).toBeUndefined();
});
