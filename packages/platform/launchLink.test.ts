/*
 * Checks that a link reaches the app once, whether it opened the app or came while it ran. The
 * browser's half runs on a made-up address, history and window, the phone's on a spied `Linking`.
 * The phone's module remembers between calls that the launch link was taken, so its first start
 * must be the first call in here.
 */
import { Linking } from 'react-native';
import * as phone from './launchLink';
import { getLaunchLink, onLink } from './launchLink.web';

/** The browser's address with its entry in the history, and what it has yet to tell the page. */
const place = { hash: '' };
const history = {
  state: null as unknown,
  replaceState(state: unknown) {
    this.state = state;
  },
  pushState(state: unknown) {
    this.state = state;
  },
};
const listeners: (() => void)[] = [];
/**
 * A followed link makes a new entry without state. The browser's event is held back in the
 * function given, so a test decides how late it comes.
 */
const follow = (hash: string) => {
  place.hash = hash;
  history.state = null;
  return () => {
    for (const listener of listeners) listener();
  };
};

beforeEach(() => {
  listeners.length = 0;
  const listen = (_: string, listener: () => void) => listeners.push(listener);
  Object.assign(globalThis, { location: place, history, window: { addEventListener: listen } });
});

test('a link that is followed while the app starts opens once, and again when it is followed again', async () => {
  const opened: string[] = [];
  const tell = follow('#/products/linen-shirt');
  onLink((url) => opened.push(url));
  opened.push(String(await getLaunchLink()));
  // The link's page has one to go back to.
  const { holdBrowserBack } = require('./browserBack.web') as typeof import('./browserBack');
  holdBrowserBack(true);
  // However late the browser tells of it, this is the launch link.
  await new Promise((resolve) => setTimeout(resolve, 20));
  tell();
  // Each of these has a fresh entry without the launch mark, so even the launch link's own address
  // is told again.
  for (const hash of ['#/products/linen-shirt', '#/cart', '#/products/linen-shirt']) follow(hash)();
  expect(opened.map((url) => new URL(url).pathname)).toEqual([
    '/products/linen-shirt',
    '/products/linen-shirt',
    '/cart',
    '/products/linen-shirt',
  ]);
});

test('an iPhone gives each link once, however often the app’s root starts anew, and none by which a login returns', async () => {
  jest.spyOn(Linking, 'getInitialURL').mockResolvedValue('halvorn-com://cart');
  const hear = jest.spyOn(Linking, 'addEventListener');
  const opened: string[] = [];
  const start = async () => {
    const link = await phone.getLaunchLink();
    if (link) opened.push(link);
    return phone.onLink((url) => opened.push(url));
  };
  const stop = await start();
  const [, tell] = hear.mock.lastCall ?? [];
  // The first two match the login patterns, "fb" with digits and the host "firebaseauth", so only
  // the third is heard.
  for (const url of ['fb77://authorize#token', 'app-1-7-ios-a://firebaseauth/link?x=1', 'halvorn-com://a'])
    tell?.({ url });
  stop();
  // Nobody listens now, so this link has to be kept until the next start, and given to that one
  // alone.
  tell?.({ url: 'halvorn-com://between' });
  await start();
  await start();
  expect(opened).toEqual(['halvorn-com://cart', 'halvorn-com://a', 'halvorn-com://between']);
});
