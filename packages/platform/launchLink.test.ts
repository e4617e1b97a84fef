import { getLaunchLink, onLink } from './launchLink.web';

const place = { hash: '' };
const listeners: (() => void)[] = [];
const follow = (hash: string) => {
  place.hash = hash;
  for (const listener of listeners) listener();
};

beforeEach(() => {
  jest.useFakeTimers();
  listeners.length = 0;
  const listen = (_: string, listener: () => void) => listeners.push(listener);
  Object.assign(globalThis, { location: place, window: { addEventListener: listen } });
});

test('a link that is followed while the app starts opens once', async () => {
  const opened: string[] = [];
  // The browser tells of the change only after the app has asked what it was started with.
  place.hash = '#/products/linen-shirt';
  opened.push(String(await getLaunchLink()));
  onLink((url) => opened.push(url));
  for (const hash of [place.hash, '#/cart', '#/products/linen-shirt']) follow(hash);
  expect(opened.map((url) => new URL(url).pathname)).toEqual([
    '/products/linen-shirt',
    '/cart',
    '/products/linen-shirt',
  ]);
});

test('the link that the app was started with opens again when it is followed again', async () => {
  place.hash = '#/cart';
  await getLaunchLink();
  const open = jest.fn();
  onLink(open);
  jest.runAllTimers();
  follow('#/cart');
  expect(open).toHaveBeenCalledTimes(1);
});
