import { getLaunchLink, onLink } from './launchLink.web';

const place = { hash: '' };
const listeners: (() => void)[] = [];
const follow = (hash: string) => {
  place.hash = hash;
  for (const listener of listeners) listener();
};

beforeEach(() => {
  listeners.length = 0;
  const listen = (_: string, listener: () => void) => listeners.push(listener);
  Object.assign(globalThis, { location: place, window: { addEventListener: listen } });
});

test('a link that is followed while the app starts opens once, and again when it is followed again', async () => {
  const opened: string[] = [];
  place.hash = '#/products/linen-shirt';
  const launched = getLaunchLink();
  onLink((url) => opened.push(url));
  // The browser tells of the change only after the app has asked what it was started with.
  follow(place.hash);
  opened.push(String(await launched));
  for (const hash of [place.hash, '#/cart', '#/products/linen-shirt']) follow(hash);
  expect(opened.map((url) => new URL(url).pathname)).toEqual([
    '/products/linen-shirt',
    '/products/linen-shirt',
    '/cart',
    '/products/linen-shirt',
  ]);
});
