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
  for (const hash of ['#/products/linen-shirt', '#/cart', '#/products/linen-shirt']) follow(hash)();
  expect(opened.map((url) => new URL(url).pathname)).toEqual([
    '/products/linen-shirt',
    '/products/linen-shirt',
    '/cart',
    '/products/linen-shirt',
  ]);
});
