import { addFilter } from '@plovista/core/hooks/bus';
import { dataSourceConfig, dataStore } from '@plovista/core/registries/dataSources';
import { pages } from '@plovista/core/registries/pages';
import { AppStateProvider, createAppStateStore, getAppState } from '@plovista/core/state/appState';
import { pageStateApi } from '@plovista/core/state/pageState';
import { markFromOutside } from '@plovista/core/template/outside';
import type { ActionRecord, InAppPageRecord } from '@plovista/core/types';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { TopBarHandler } from '../blocks/handlers';
import { SHOW_CUSTOM_TOP_BAR } from '../header/useTopBar';
import { DrawnPage } from '../page/drawnPages';
import { dispatched } from '../testing/actions';
import { registerViews } from '../testing/page';
import type { BlockViewProps } from '../types';
import { BlockScreen } from './BlockScreen';

let answer: (name: string) => void = () => {};
let fail: () => void = () => {};
const moveHouse = jest.fn();
class Shop {
  ownMethods = new Set(['moveHouse']);
  moveHouse = moveHouse;
  product = () =>
    new Promise((resolve, reject) => {
      answer = (name) => resolve({ name });
      fail = () => reject(new Error('no'));
    });
}
dataStore.registerDataSourceClass('Shop', Shop);
dataSourceConfig.registerDataSource('shop', { source: 'Shop' });

registerViews({
  'test/text': ({ attributes }: BlockViewProps<{ text?: string }>) => <Text>{attributes.text}</Text>,
  'test/top-bar': TopBarHandler,
  'test/page-within': (props: BlockViewProps) => (
    <DrawnPage page="within">
      <TopBarHandler {...props} />
    </DrawnPage>
  ),
});

const product: InAppPageRecord = {
  title: 'Product',
  blocks: [{ name: 'test/text', attributes: { text: 'Name: {{blockData.name}}' } }],
  dataSource: { source: 'shop', attributes: { methodName: 'product' } },
};

let setOptions = jest.fn();
const listeners = new Set<() => void>();
const focus = () => {
  for (const listener of listeners) listener();
};
const navigation = {
  addListener(_: 'focus', listener: () => void) {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
  setOptions: (options: object) => setOptions(options),
  canGoBack: () => true,
};

function open(page: InAppPageRecord, action: Partial<ActionRecord> = {}, name = 'BlockScreen'): void {
  setOptions = jest.fn();
  pages.registerPage('product', page);
  const route = {
    name,
    params: { pageId: 'product', action: { action: 'OPEN_INAPP_PAGE', ...action } },
  };
  render(
    <AppStateProvider createStore={createAppStateStore()}>
      <BlockScreen route={route} navigation={navigation} />
    </AppStateProvider>,
  );
}

/** Until the page has asked its data source. */
const asked = () => act(() => new Promise<void>((resolve) => setTimeout(resolve, 20)));

test('data that the action hands over shows at once, until the data source has answered', async () => {
  open(product, { pageData: { name: 'Linen shirt' } });
  expect(await screen.findByText('Name: Linen shirt')).toBeTruthy();
  answer('Linen shirt, in stock');
  expect(await screen.findByText('Name: Linen shirt, in stock')).toBeTruthy();
});

test('a page that waits for its data shows its loading view until then', async () => {
  open({ ...product, attributes: { showLoadingTillData: true } });
  await asked();
  expect(screen.queryByText(/Name/)).toBeNull();
  answer('Twill');
  expect(await screen.findByText('Name: Twill')).toBeTruthy();
});

test('a page can tell data that failed to load from data that is not there', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const text = 'Failed: {{ Boolean(pageState.blockDataError) }}';
  open({ ...product, blocks: [{ name: 'test/text', attributes: { text } }] });
  expect(await screen.findByText('Failed: false')).toBeTruthy();
  fail();
  expect(await screen.findByText('Failed: true')).toBeTruthy();
});

test('a page without a data source does not wait for one, nor one whose source is not asked for', async () => {
  const attributes = { showLoadingTillData: true };
  const blocks = [{ name: 'test/text', attributes: { text: 'Here' } }];
  open({ blocks, attributes });
  expect(await screen.findByText('Here')).toBeTruthy();
  screen.unmount();
  open({ blocks, attributes, dataSource: { ...product.dataSource, runByDefault: false } });
  expect(await screen.findByText('Here')).toBeTruthy();
});

test('a repeated load that fails leaves what the page has made of its data', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const attributes = { ...product.dataSource?.attributes, reloadOnFocus: true };
  open({ ...product, dataSource: { ...product.dataSource, attributes } });
  await asked();
  answer('Twill');
  await screen.findByText('Name: Twill');
  act(() => pageStateApi('product')?.getState().updateBlockData('name', 'Twill, in your size'));
  act(focus);
  await asked();
  await act(async () => fail());
  expect(screen.getByText('Name: Twill, in your size')).toBeTruthy();
  expect(pageStateApi('product')?.getState().blockDataSourceLoading).toBe(false);
});

test('what is known stays when the shop is down, which is said once until it answers', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const shopAnswers = () => answer('Linen');
  const shopIsDown = () => fail();
  const notices: number[] = [];
  for (const end of [shopAnswers, shopIsDown, shopIsDown, shopAnswers, shopIsDown]) {
    open({ ...product, dataSource: { ...product.dataSource, known: () => ({ name: 'Twill' }) } });
    await screen.findByText('Name: Twill');
    await asked();
    await act(async () => end());
    expect(screen.getByText(end === shopAnswers ? 'Name: Linen' : 'Name: Twill')).toBeTruthy();
    notices.push(dispatched.length);
    screen.unmount();
  }
  expect(notices).toEqual([0, 1, 1, 1, 2]);
  expect(dispatched[0]).toMatchObject({ params: { title: 'This could not be brought up to date' } });
});

test('a page leaves alone whether its screen has a header, and a sheet has none to set', async () => {
  open({ title: 'Fitting', blocks: [] });
  await waitFor(() => expect(setOptions).toHaveBeenCalledWith(expect.objectContaining({ title: 'Fitting' })));
  expect(setOptions.mock.lastCall?.[0]).not.toHaveProperty('headerShown');
  screen.unmount();
  open(
    { title: 'Fitting', blocks: [{ name: 'test/text', attributes: { text: 'Here' } }] },
    {},
    'BlockScreenModal',
  );
  await screen.findByText('Here');
  expect(setOptions).not.toHaveBeenCalled();
});

test('a page that reloads on focus is looked up once as it opens, and again on each return', async () => {
  const lookedUp = jest.fn((page: InAppPageRecord) => page);
  addFilter('inapp-page-data-response', 'test', lookedUp);
  addFilter('page-ids-needs-to-reload-on-focus', 'test', (ids: string[]) => [...ids, 'product']);
  // Until it is found, the page of the test before shows.
  open({ blocks: [{ name: 'test/text', attributes: { text: 'Found' } }] });
  act(focus);
  await screen.findByText('Found');
  expect(lookedUp).toHaveBeenCalledTimes(1);
  act(focus);
  await waitFor(() => expect(lookedUp).toHaveBeenCalledTimes(2));
});

const here = [{ name: 'test/text', attributes: { text: 'Here' } }];

test('a page that can’t be loaded offers to try again, until it is there', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const answers = [
    { status: 503, body: {} },
    { status: 503, body: {} },
    { status: 200, body: { blocks: here } },
  ];
  jest.spyOn(global, 'fetch').mockImplementation(async () => {
    const { status, body } = answers.shift() ?? {};
    return new Response(JSON.stringify(body), { status });
  });
  render(
    <AppStateProvider createStore={createAppStateStore()}>
      <BlockScreen _pageId="remote" />
    </AppStateProvider>,
  );
  fireEvent.press(await screen.findByText('Reload'));
  expect(await screen.findByText('Here')).toBeTruthy();
});

test('a page that fails while it is drawn can be loaded again', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  open({ title: 'Fitting', blocks: here });
  setOptions.mockImplementationOnce(() => {
    throw new Error('no');
  });
  fireEvent.press(await screen.findByText('Reload'));
  expect(await screen.findByText('Here')).toBeTruthy();
});

test.each([
  ['a page within that', 'test/page-within', 'BlockScreen', undefined],
  ['a sheet above it', 'test/top-bar', 'BlockScreenModal', undefined],
  ['its own page', 'test/top-bar', 'BlockScreen', true],
])('the bar above a screen is set by its own page alone: %s', async (_, name, screenName, isShown) => {
  open({ blocks: [{ name, attributes: { isVisible: true } }] }, {}, screenName);
  await asked();
  expect(getAppState(SHOW_CUSTOM_TOP_BAR)).toBe(isShown);
});

test('only a page of the shop’s own changes the shopper’s address by being opened', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const moving = { ...product, dataSource: { source: 'shop', attributes: { methodName: 'moveHouse' } } };
  open(markFromOutside(moving));
  await waitFor(() => expect(console.error).toHaveBeenCalledWith(expect.anything(), expect.any(Object)));
  expect(moveHouse).not.toHaveBeenCalled();
  open(moving);
  await waitFor(() => expect(moveHouse).toHaveBeenCalledTimes(1));
});
