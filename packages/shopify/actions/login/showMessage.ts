import type { ActionDeps } from '@plovista/core/types';
import { somethingWentWrong } from '../../data/format/failureText';

/** Tells the shopper something. Without a text nothing shows. */
export const showMessage = (title: string | undefined, { handleAction }: ActionDeps): Promise<unknown> =>
  handleAction({ action: 'SHOW_MESSAGE', params: { title } });

/** Tells the shopper that a request has failed. That says nothing against what was asked for. */
export const showFailure = (deps: ActionDeps): Promise<unknown> => showMessage(somethingWentWrong, deps);
