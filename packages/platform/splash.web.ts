import { typefaces } from './fonts.web';
import type * as phone from './splash';

/** Nobody waits longer than this for the typefaces, in milliseconds. */
const patience = 1500;

/** In a browser, the page itself shows that the app loads, until the first texts can stand in their own typeface. */
export const splash: typeof phone.splash = {
  keep: () => undefined,
  hide() {
    const late = new Promise((resolve) => setTimeout(resolve, patience));
    void Promise.race([typefaces(), late]).then(() => document.getElementById('splash')?.remove());
  },
};
