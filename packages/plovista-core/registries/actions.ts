import { compileCode } from '../code/compileCode';
import { addFilter } from '../hooks/bus';
import type { ActionName } from '../hooks/points';
import type { ActionHandler, ActionTable, SignedCode } from '../types';
import { layOver, layUnder, type Registry, readRegistry } from './registry';

declare module '../hooks/points' {
  interface Filters {
    'plovista-actions': (handlers: Handlers) => Handlers;
  }
}

/** All handlers, those of names that no code has declared, too. */
type Handlers = Registry<ActionHandler> & ActionTable;

const hook = 'plovista-actions';
const namespace = 'actions';

const serverAction =
  (code: SignedCode, earlier?: ActionHandler): ActionHandler =>
  (action, deps) =>
    (compileCode(code, ['action', 'deps']) ?? earlier)?.(action, deps);

export const actions = {
  registerAction<Name extends ActionName>(name: Name, handler: ActionHandler<Name>): void {
    const table: ActionTable = { [name]: handler };
    layOver(hook, namespace, table);
  },

  registerActions(table: ActionTable): void {
    layOver(hook, namespace, table);
  },

  /** Handlers for names that nobody else registers. */
  registerDefaultActions(table: ActionTable): void {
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

  /** `builtIn` are those that everybody may replace. */
  getAllActions: (builtIn: ActionTable = {}) => readRegistry(hook, { ...builtIn } as Handlers),
};
