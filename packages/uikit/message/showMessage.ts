import { addFilter } from '@plovista/core/hooks/bus';
import type { ActionHandler } from '@plovista/core/types';
import { type MessageParams, MessageView } from './MessageView';

const showMessage: ActionHandler = ({ params }, deps) => {
  if (typeof params?.title === 'string') MessageView.success(params as unknown as MessageParams, deps);
};

/** Brings the action SHOW_MESSAGE. A handler that is already registered under this name keeps it. */
export function registerMessageAction(): void {
  addFilter('plovista-actions', 'local-config', (actions: Record<string, ActionHandler>) => ({
    SHOW_MESSAGE: showMessage,
    ...actions,
  }));
}
