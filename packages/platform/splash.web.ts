import { typefaces } from './fonts.web';
import type * as phone from './splash';
import { within } from './within';

/** Nobody waits longer than this for the typefaces, in milliseconds. */
const patience = 1500;

/** In a browser, the page itself shows that the app loads, until the first texts can stand in their own typeface. */
export const splash: typeof phone.splash = {
  keep: () => undefined,
  hide() {
    void within(patience, typefaces()).then(() => document.getElementById('splash')?.remove());
  },
};
