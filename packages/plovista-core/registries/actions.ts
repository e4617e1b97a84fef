import { compileCode } from '../code/compileCode';
import { addFilter } from '../hooks/bus';
import type { ActionHandler, SignedCode } from '../types';
import { layOver, layUnder, type Registration, readRegistry, writeEntry } from './registry';

declare module '../hooks/points' {
  interface Filters {
    'plovista-actions': Registration<ActionHandler>;
  }
}

const hook = 'plovista-actions';
const namespace = 'actions';

const serverAction =
  (code: SignedCode, earlier?: ActionHandler): ActionHandler =>
  (action, deps) =>
    (compileCode(code, ['action', 'deps']) ?? earlier)?.(action, deps);

export const actions = {
  registerAction(name: string, handler: ActionHandler): void {
    writeEntry(hook, namespace, name, handler);
  },

  registerActions(table: Record<string, ActionHandler>): void {
    layOver(hook, namespace, table);
  },

  /** Handlers for names that nobody else registers. */
  registerDefaultActions(table: Record<string, ActionHandler>): void {
    layUnder(hook, 'local-config', table);
  },

  /**
   * Handlers sent by the backend, verified and compiled when they are first used. Where the signature or the syntax
   * turns out to be wrong, the handler that had the name before runs, if there is one.
   */
  registerServerActions(serverActions: Record<string, SignedCode | null>): void {
    for (const [name, code] of Object.entries(serverActions)) {
      if (!code) continue;
      addFilter(hook, namespace, (entries) => {
        entries[name] = serverAction(code, entries[name]);
        return entries;
      });
    }
  },

  getAllActions: () => readRegistry(hook),
};
