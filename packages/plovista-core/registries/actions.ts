import { compileCode } from '../code/compileCode';
import type { ActionHandler, SignedCode } from '../types';
import { layOver, readRegistry, writeEntry } from './registry';

const hook = 'plovista-actions';
const namespace = 'actions';

export const actions = {
  registerAction(name: string, handler: ActionHandler): void {
    writeEntry(hook, namespace, name, handler);
  },

  registerActions(table: Record<string, ActionHandler>): void {
    layOver(hook, namespace, table);
  },

  /** Handlers sent by the backend. One whose signature or syntax is wrong is left out; the others register. */
  registerServerActions(serverActions: Record<string, SignedCode | null>): void {
    for (const [name, action] of Object.entries(serverActions)) {
      const handler = action && compileCode(action, ['action', 'deps']);
      if (handler) writeEntry(hook, namespace, name, handler);
    }
  },

  getAllActions: () => readRegistry<ActionHandler>(hook),
};
