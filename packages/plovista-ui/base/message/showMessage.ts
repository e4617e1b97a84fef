import { actions } from '@plovista/core/registries/actions';
import type { ActionHandler } from '@plovista/core/types';
import { type MessageParams, MessageView } from './MessageView';

declare module '@plovista/core/hooks/points' {
  interface Actions {
    /** Without a title, nothing shows. */
    SHOW_MESSAGE: { params: Omit<MessageParams, 'title'> & { title: string | undefined } };
  }
}

const showMessage: ActionHandler = ({ params }, deps) => {
  if (typeof params?.title === 'string') MessageView.success(params as unknown as MessageParams, deps);
};

export function registerMessageAction(): void {
  actions.registerDefaultActions({ SHOW_MESSAGE: showMessage });
}
