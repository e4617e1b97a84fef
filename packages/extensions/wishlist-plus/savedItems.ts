import { type AppStorage, appStorageApi, useAppStorage } from '@plovista/core/state/appStorage';
import { createValue } from '@plovista/core/state/createValue';

type Edit = (ids: number[]) => number[];

/** The list as the service has it, as far as the app knows. */
let confirmed: number[] = [];
/** What the shopper has changed since, oldest first, for as long as the service has not answered. */
let waiting: Edit[] = [];
/** The number of the newest request for the list. Only its answer shows. */
let newest = 0;
/** Whether the session is still that of a shopper who has left. */
let isOver = false;

/** Whether the list was last asked for in vain. An empty one then means nothing. */
export const isListUnread = createValue(false);

declare module '@plovista/core/state/appStorage' {
  interface AppStorage {
    /** The numbers of the products on the list. */
    saved_items?: number[];
  }
}

const none: number[] = [];

const read = ({ saved_items: ids }: AppStorage): number[] => (Array.isArray(ids) ? ids : none);

/** The numbers of the products on the list, as every heart of the app reads them. */
export const savedItems = (): number[] => read(appStorageApi().getState());

/** The same for views, which follow it. */
export const useSavedItems = (): number[] => useAppStorage(read);

function show(): void {
  const ids = waiting.reduce((list, edit) => edit(list), confirmed);
  appStorageApi().setState({ saved_items: ids, saved_items_count: ids.length });
}

/**
 * Changes the list before the service has. Whoever asks the service says by what this gives whether it was done, and
 * learns whether the shopper is still there. `undo` is what a failure leaves of the list.
 */
export function editList(edit: Edit, undo: Edit = (ids) => ids): (isDone: boolean) => boolean {
  if (waiting.length === 0) confirmed = savedItems();
  waiting.push(edit);
  show();
  return (isDone) => {
    // A shopper who has left has taken it along.
    if (!waiting.includes(edit)) return false;
    waiting = waiting.filter((other) => other !== edit);
    confirmed = (isDone ? edit : undo)(confirmed);
    show();
    return true;
  };
}

export type Settle = ReturnType<typeof editList>;

/** For each request for the list: gives what takes in its answer, or nothing after a failure. */
export function expectList(): (ids?: number[]) => void {
  newest += 1;
  const own = newest;
  return (ids) => {
    if (own !== newest || isOver) return;
    isListUnread.set(!ids);
    if (!ids) return;
    confirmed = ids;
    show();
  };
}

/** Empties the list of a shopper who leaves. Until the next session begins, all answers are still for them. */
export function leaveList(): void {
  isOver = true;
  newest += 1;
  waiting = [];
  confirmed = [];
  isListUnread.set(false);
  show();
}

export function beginList(): void {
  isOver = false;
}
