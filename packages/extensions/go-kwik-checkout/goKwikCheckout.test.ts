import { dispatched } from '@plovista/app/testing/actions';
import { registerTable, renderPage } from '@plovista/app/testing/page';
import { plovistaFunctions } from '@plovista/core/functions/plovistaFunctions';
import { dataSourceConfig } from '@plovista/core/registries/dataSources';
import { pages } from '@plovista/core/registries/pages';
import { appStorageApi } from '@plovista/core/state/appStorage';
import { storeAnyway } from '@plovista/core/testing/storeAnyway';
import type { UnknownRecord } from '@plovista/core/types';
import { backButton } from '@plovista/platform/testing/backButton';
import { onPhones } from '@plovista/platform/testing/onPhones';
import { webPage } from '@plovista/platform/testing/webView';
import { shopConfig } from '@plovista/shopify/data/shop/shopConfig';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { decode } from 'js-base64';
import { AppState, type AppStateStatus } from 'react-native';
import { setUTM } from './campaign';
import { GoKwikCheckout } from './GoKwikCheckout';
import { goKwikCheckout } from './goKwikCheckout';
import { holder } from './settings';

void goKwikCheckout.activate({ id: goKwikCheckout.id, settings: {} });
pages.registerPages({ ...goKwikCheckout.pages });
registerTable({ 'gokwik/checkout': () => GoKwikCheckout });
dataSourceConfig.registerDataSource('shopify', { source: 'shopify', config: { accessToken: 'public' } });

const home = 'https://halvorn.example';
const cartId = 'gid://shopify/Cart/1';

const address = () => new URL((webPage.props.source as { uri: string }).uri);
const told = (key: string) => JSON.parse(decode(address().searchParams.get(key) ?? ''));

let isFocused = true;

async function open(settings: UnknownRecord = {}, more = {}): Promise<void> {
  holder.setSettings(settings);
  const navigation = { isFocused: () => isFocused, ...more };
  renderPage('OneClickCheckout', { blockData: { cartId }, navigation });
  await waitFor(() => expect(told('storeInfo').storeId).toBe('7'));
}

const ask = (action: string, params: UnknownRecord = {}, url = address().href) =>
  webPage.say({ plovistaAction: { action, params } }, url);
const isBusy = () => screen.queryByLabelText('Loading') !== null;
const pressBack = backButton();
const names = () => dispatched.splice(0).map(({ action }) => action);

beforeEach(() => {
  isFocused = true;
  webPage.asked.postMessage.mockClear();
  shopConfig.set({ shop: { id: 'gid://shopify/Shop/7', primaryDomain: { url: home } as never } });
  appStorageApi().setState({ user: undefined, shopifyCart: undefined, buy_now_cart: undefined });
});

test('a checkout opens the one-click page for its cart', async () => {
  const answer = await plovistaFunctions.runPlovistaFunction(
    'before-open-checkout',
    { cart: { id: cartId } as never },
    {} as never,
  );
  const action = { action: 'OPEN_INAPP_PAGE', pageId: 'OneClickCheckout', pageData: { cartId } };
  expect(answer).toEqual({ action });
});

test('the page learns of shop, cart, campaign and what the shop adds, and of the shopper once logged in', async () => {
  await setUTM({ utm_source: 'newsletter' });
  appStorageApi().setState({ kwikpass_core_token: 'core' });
  await open({ mid: 'm1', environment: 'production', config: { appFlow: 'false', 'ui.theme': 'dark' } });
  expect(address().href).toContain('https://checkout.gokwik.example/app/plovista-kwik-checkout.html?');
  expect(told('storeInfo')).toMatchObject({
    type: 'merchantInfo',
    appFlow: 'true',
    storeData: { shopDomain: null, storefrontAccessToken: 'public', cartId },
    environment: 'production',
    mid: 'm1',
    tag: 'mobile_app_ios',
    utmParams: { utm_source: 'newsletter' },
    ui: { theme: 'dark' },
  });
  expect(address().searchParams.has('gk_token')).toBe(false);
  act(() => appStorageApi().setState({ user: { accessToken: 't' } }));
  expect(told('gk_token')).toEqual({ coreToken: 'core' });
  act(() => appStorageApi().setState({ user: { id: 'ada', accessToken: 't' } }));
  expect(told('gk_token')).toEqual({ coreToken: 'core' });
  act(() => appStorageApi().setState({ user: null }));
  act(() => appStorageApi().setState({ user: { id: 'ben', accessToken: 'u' } }));
  expect(address().searchParams.has('gk_token')).toBe(false);
});

test('an order is completed once, whatever the page tells, and then back leads home', async () => {
  await open();
  const orderSuccessBody = {
    checkoutUrl: `${home}/orders/9?a=1&key=abc#top`,
    graphqlOrderId: 'gid://shopify/Order/42',
    email: 'ada@halvorn.example',
    gk_access_token: 'secret',
  };
  const orderData = { orderSuccessBody };
  ask('SET_ORDER_COMPLETE', { orderData }, 'https://evil.example/');
  expect(names()).toEqual([]);
  ask('SET_ORDER_COMPLETE', { orderData });
  ask('SET_ORDER_COMPLETE', { orderData });
  const login = { email: 'ada@halvorn.example', gkAccessToken: 'secret', skipEmailOtp: true };
  expect(dispatched.splice(0)).toMatchObject([
    { action: 'KWIKPASS_LOGIN', params: login },
    { action: 'SET_ORDER_COMPLETE', params: { orderData, orderKey: 'abc', orderID: '42' } },
    { action: 'KWIKPASS_LOGIN' },
  ]);
  pressBack();
  expect(names()).toEqual(['RESET']);
});

test('back is the page’s own, as far as that hears of it and lies in front', async () => {
  await open();
  pressBack();
  expect(names()).toEqual(['GO_BACK']);
  ask('CHECKOUT_LISTENS');
  pressBack();
  expect(names()).toEqual([]);
  expect(webPage.asked.postMessage).toHaveBeenCalledWith('{"action":"hardwareBackPress"}');
  webPage.visit(`${address().href}#pay`, true);
  pressBack();
  expect(webPage.asked.goBack).toHaveBeenCalledTimes(1);
  isFocused = false;
  pressBack();
  expect(webPage.asked.goBack).toHaveBeenCalledTimes(1);
});

test('a second tap in the page leads nowhere else', async () => {
  await open();
  ask('GO_BACK');
  isFocused = false;
  ask('GO_BACK');
  ask('OPEN_IN_WEBVIEW', { url: 'https://bank.example' });
  expect(names()).toEqual(['GO_BACK']);
});

test('without one-click checkout the shop’s own opens, for the cart that is being paid', async () => {
  await open();
  ask('OPEN_SHOPIFY_NATIVE_CHECKOUT', { replacePage: true });
  expect(names()).toEqual(['OPEN_SHOPIFY_NATIVE_CHECKOUT']);
  const checkoutUrl = `${home}/cart/c/1`;
  const single = { id: cartId, checkoutUrl };
  storeAnyway({ buy_now_cart: single });
  ask('OPEN_SHOPIFY_NATIVE_CHECKOUT', { replacePage: true });
  expect(dispatched).toEqual([
    expect.objectContaining({ params: { replacePage: true }, pageData: { source: { uri: checkoutUrl } } }),
  ]);
  expect(appStorageApi().getState().buy_now_cart).toEqual(single);
});

test.each<[string, UnknownRecord, string[]]>([
  ['https://www.halvorn.example/?from=checkout', {}, ['GO_TO_HOME']],
  [`${home}/collections/linen`, {}, []],
  ['http://halvorn.example/', {}, []],
  [home, { disable_opening_home: true }, []],
  ['UPI://pay?am=1', {}, ['OPEN_URL']],
])('an address of the page: %s', async (url, settings, expected) => {
  await open(settings);
  expect(webPage.load(url)).toBe(!expected.includes('OPEN_URL'));
  expect(names()).toEqual(expected);
  ask('CHECK_WEBVIEW_CAN_HANDLE', { url });
  expect(names().includes('OPEN_URL')).toBe(expected.includes('OPEN_URL'));
});

test('the page hears that the app goes and comes back', async () => {
  let change: (state: AppStateStatus) => void = () => {};
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    change = listener;
    return { remove: () => {} };
  });
  await open();
  change('background');
  expect(webPage.asked.postMessage).toHaveBeenCalledWith('{"action":"appState","state":"background"}');
});

onPhones(() => {
  test.each<[string, () => void]>([
    ['can’t be reached', () => webPage.fail(address().href)],
    ['answers with an error', () => webPage.refuse(address().href)],
  ])('a page that %s can be loaded again, and left', async (_, fail) => {
    const setOptions = jest.fn();
    await open({}, { setOptions });
    webPage.refuse('https://bank.example/');
    expect(screen.queryByText('Reload')).toBeNull();
    fail();
    pressBack();
    expect(names()).toEqual(['GO_BACK']);
    expect(setOptions).toHaveBeenCalledWith({ headerShown: true });
    fireEvent.press(screen.getByText('Reload'));
    expect(webPage.asked.reload).toHaveBeenCalled();
    expect(screen.queryByText('Reload')).toBeNull();
  });

  test('a page that had come, then fails, and hangs when it is loaded again, can be loaded once more', async () => {
    await open();
    jest.useFakeTimers();
    webPage.start();
    webPage.progress(1);
    webPage.finish();
    webPage.start();
    webPage.fail();
    act(() => jest.advanceTimersByTime(15_000));
    fireEvent.press(screen.getByText('Reload'));
    webPage.progress(0.1);
    act(() => jest.advanceTimersByTime(15_000));
    expect(isBusy()).toBe(true);
    act(() => jest.advanceTimersByTime(5000));
    screen.getByText('Reload');
    expect(isBusy()).toBe(false);
    jest.useRealTimers();
  });

  test('a page is busy until it shows, and not when it only changes its address', async () => {
    await open();
    webPage.start();
    expect(isBusy()).toBe(true);
    webPage.progress(0.9);
    expect(isBusy()).toBe(false);
    webPage.visit(`${address().href}#pay`);
    expect(isBusy()).toBe(false);
  });
});

test('a shop that the app knows nothing of yet is asked until it answers, and the shopper told that it does not', async () => {
  const { shop } = shopConfig.get();
  shopConfig.set({});
  jest.useFakeTimers();
  const ask = jest.spyOn(shopConfig, 'init').mockResolvedValue();
  holder.setSettings({});
  renderPage('OneClickCheckout', { blockData: { cartId } });
  await act(() => jest.advanceTimersByTimeAsync(2999));
  expect(ask).toHaveBeenCalledTimes(1);
  fireEvent.press(screen.getByText('Reload'));
  expect(screen.queryByText('Reload')).toBeNull();
  await act(() => jest.advanceTimersByTimeAsync(1));
  expect(screen.getByText('Reload')).toBeOnTheScreen();

  ask.mockImplementation(async () => shopConfig.set({ shop }));
  await act(() => jest.advanceTimersByTimeAsync(3000));
  expect(screen.queryByText('Reload')).toBeNull();
  expect(told('storeInfo').storeId).toBe('7');
  await act(() => jest.advanceTimersByTimeAsync(60_000));
  expect(ask).toHaveBeenCalledTimes(3);
  jest.useRealTimers();
});
