import type { ActionCall, ActionDeps } from '@plovista/core/types';
import { somethingWentWrong } from '../data/format/failureText';

/** The action that tells the shopper something. Without a text nothing shows. */
export const messageAction = (title: string | undefined): ActionCall<'SHOW_MESSAGE'> => ({
  action: 'SHOW_MESSAGE',
  params: { title },
});

export const showMessage = (title: string | undefined, { handleAction }: ActionDeps): Promise<unknown> =>
  handleAction(messageAction(title));

/** Tells the shopper that a request has failed. That says nothing against what was asked for. */
export const showFailure = (deps: ActionDeps): Promise<unknown> => showMessage(somethingWentWrong, deps);
