import type * as phone from './splash';

/** In a browser, the page itself shows that the app loads. */
export const splash: typeof phone.splash = {
  keep: () => undefined,
  hide: () => document.getElementById('splash')?.remove(),
};
