import type * as phone from './browserBack';

/** While the app can go back, its entry in the browser's history stands on another one, which the button leads to. */
type Entry = { entry: 'below' | 'top' } | null;

const currentEntry = () => (history.state as Entry)?.entry;

export const holdBrowserBack: typeof phone.holdBrowserBack = (canGoBack) => {
  if (!canGoBack || currentEntry() === 'top') return;
  history.replaceState({ entry: 'below' } satisfies Entry, '');
  history.pushState({ entry: 'top' } satisfies Entry, '');
};

export const onBrowserBack: typeof phone.onBrowserBack = (listener) => {
  // Links that are followed within the page come here, too, but bring an entry of their own.
  const hear = () => {
    if (currentEntry() === 'below') listener();
  };
  window.addEventListener('popstate', hear);
  return () => window.removeEventListener('popstate', hear);
};
