/*
 * Connects the `SHOW_MESSAGE` action to the snackbar and alert. The handler checks the type of
 * each param, then hands them on with the deps that a button's action will need.
 */
import { readRecord, readText } from '@plovista/core/hooks/sent';
import { actions } from '@plovista/core/registries/actions';
import type { ActionHandler } from '@plovista/core/types';
import { type MessageParams, MessageView } from './MessageView';

declare module '@plovista/core/hooks/points' {
  interface Actions {
    /** Without a title, nothing shows. */
    SHOW_MESSAGE: { params: Omit<MessageParams, 'title'> & { title: string | undefined } };
  }
}

const showMessage: ActionHandler<'SHOW_MESSAGE'> = ({ params }, deps) => {
  // An action may come without params; the title is then undefined and the next line stops.
  const { title, buttonTitle, buttonAction, message } = params ?? {};
  if (typeof title !== 'string') return;
  MessageView.success(
    {
      title,
      buttonTitle: readText(buttonTitle),
      buttonAction: readRecord(buttonAction),
      message: readText(message),
    },
    deps,
  );
};

/**
 * Importing registers nothing; until this is called, the action has no default handler from here.
 */
export function registerMessageAction(): void {
  actions.registerDefaultActions({ SHOW_MESSAGE: showMessage });
}
