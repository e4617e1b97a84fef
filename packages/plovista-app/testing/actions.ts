import { addFilter } from '@plovista/core/hooks/bus';
import type { ActionHandler, ActionRecord } from '@plovista/core/types';
import { navigationRef } from '../navigation/navigationRef';

/** Every action since the test began, in order, whoever dispatched it. */
export const dispatched: ActionRecord[] = [];

/** What an action asks for, in a word. Going back only from the page that asked for it is not the same as going back. */
export const wordFor = ({ action, params }: ActionRecord): unknown =>
  params?.ifInFront ? 'leavePage' : (params?.title ?? action);

let handlers: Record<string, ActionHandler> = {};

/** Lets these actions do something, for all tests of the file. The others are only noted. */
export function runActions(actions: Record<string, ActionHandler>): void {
  handlers = { ...handlers, ...actions };
}

const run: ActionHandler = (action, deps) => {
  dispatched.push(action);
  // It only closes the page that it came from when it is told which one that is.
  if (action.params?.ifInFront && !deps.appStorageState) throw new Error('leavePage went without its page');
  return handlers[action.action ?? action.type ?? '']?.(action, deps);
};

// Takes the place of all of the app's handlers, those that are registered later included.
const all = new Proxy(
  {},
  {
    get: () => run,
    // Some views ask whether the app can do something at all.
    has: (_, name) => name in handlers,
    getOwnPropertyDescriptor: () => ({ value: run, configurable: true }),
  },
);
addFilter('plovista-actions', 'testing', () => all, Number.MAX_SAFE_INTEGER);

// Without a navigator, actions are held back.
navigationRef.current = {
  getRootState: () => undefined,
  getCurrentRoute: () => undefined,
} as unknown as typeof navigationRef.current;

beforeEach(() => {
  dispatched.length = 0;
});
