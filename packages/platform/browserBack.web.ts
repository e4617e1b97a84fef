import type * as phone from './browserBack';

/** While the app can go back, its entry in the browser's history stands on another one, which the button leads to. */
type Entry = { entry: 'below' | 'top' } | null;

const currentEntry = () => (history.state as Entry)?.entry;

const listeners: (() => void)[] = [];
const takers: (() => void)[] = [];
let canGoBack = false;

function hold(): void {
  if (!(canGoBack || takers.length > 0) || currentEntry() === 'top') return;
  // Both stand for the same link, and keep what is known of it.
  const { state } = history;
  history.replaceState({ ...state, entry: 'below' } satisfies Entry, '');
  history.pushState({ ...state, entry: 'top' } satisfies Entry, '');
}

// Links that are followed within the page come here, too, but bring an entry of their own.
window.addEventListener('popstate', () => {
  if (currentEntry() !== 'below') return;
  const taker = takers.at(-1);
  if (taker) {
    taker();
    // Who has closed by then holds nothing any more.
    setTimeout(hold, 50);
  } else for (const listener of listeners) listener();
});

const addTo =
  (list: (() => void)[]): typeof phone.onBrowserBack =>
  (listener) => {
    list.push(listener);
    hold();
    return () => void list.splice(list.indexOf(listener), 1);
  };

export const holdBrowserBack: typeof phone.holdBrowserBack = (can) => {
  canGoBack = can;
  hold();
};

export const onBrowserBack = addTo(listeners);

export const takeBrowserBack = addTo(takers);
