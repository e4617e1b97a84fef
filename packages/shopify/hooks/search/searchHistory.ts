import { onEvent } from '@plovista/core/hooks/events';
import { logError } from '@plovista/core/log/developerLog';
import { storage } from '@plovista/platform/storage';

/** The shopper's last searches, newest first. The plug-in "search-history" keeps the same list. */
const key = 'search.history';
const maxSearches = 10;

/** One that differs only in the case of letters counts as the same, and keeps its first spelling. */
export function withSearch(history: string[], text: string): string[] {
  const known = history.find((entry) => entry.toLowerCase() === text.toLowerCase());
  const others = history.filter((entry) => entry !== known);
  return [known ?? text, ...others].slice(0, maxSearches);
}

/** Nothing when what is stored is no list, and then not ours to change. */
async function readHistory(): Promise<string[] | undefined> {
  const stored: unknown = JSON.parse((await storage.get(key)) ?? '[]');
  return Array.isArray(stored) ? stored.filter((entry) => typeof entry === 'string') : undefined;
}

let lastChange: Promise<unknown> = Promise.resolve();

/** Changes wait for each other, or two quick ones would start from the same list. Gives false when one has failed. */
function change(make: () => Promise<void>): Promise<boolean> {
  const done = lastChange.then(make).then(
    () => true,
    (error) => {
      logError('The search history could not be changed', error);
      return false;
    },
  );
  lastChange = done;
  return done;
}

const update = (edit: (history: string[]) => string[]) =>
  change(async () => {
    const history = await readHistory();
    if (history) await storage.set(key, JSON.stringify(edit(history)));
  });

export const searchHistory = {
  read: async (): Promise<string[]> => (await readHistory().catch(() => undefined)) ?? [],
  add: (text: string) => update((history) => withSearch(history, text)),
  remove: (text: string) => update((history) => history.filter((entry) => entry !== text)),
  clear: () => change(() => storage.remove(key)),
};

let isRecording = false;

/** From the first call on, every search that the app reports is remembered. An empty search bar is none. */
export function recordSearches(): void {
  if (isRecording) return;
  isRecording = true;
  onEvent('product.search', (text: unknown) => {
    if (typeof text === 'string' && text.trim()) void searchHistory.add(text);
  });
}
