import type { OnAction } from '@plovista/app/types';
import { withdrawMessage } from '@plovista/app/ui/shortMessage';
import { logError } from '@plovista/core/log/developerLog';
import type { ActionRecord } from '@plovista/core/types';
import { isRecord } from '@plovista/platform/isRecord';

export interface ButtonAction {
  plovistaAction: ActionRecord;
  onAction: OnAction;
  /** Handed to the action along with its own params, by screens that draw the button themselves. */
  extraParams: { pageState?: unknown; data?: unknown };
  t?: unknown;
  showMessage?: unknown;
  successMessage?: unknown;
}

const isGiven = ([, value]: [string, unknown]) => value !== undefined;

/** What a completed action says: that it was refused, in its own words, or that all went well. */
function resultMessage(result: unknown, successMessage: unknown): unknown {
  if (!isRecord(result) || (result.status !== 'fail' && result.status !== 'error')) return successMessage;
  return result.message;
}

function failureMessage(error: unknown): unknown {
  if (!isRecord(error)) return undefined;
  return error.message || (isRecord(error.data) ? error.data.message : undefined);
}

/** Runs a button's action to its end and tells the shopper how it went. It never fails. */
export async function runButtonAction({
  plovistaAction,
  onAction,
  extraParams,
  t,
  showMessage,
  successMessage,
}: ButtonAction): Promise<void> {
  const say = (message: unknown) => {
    const title = typeof message === 'string' ? message : undefined;
    onAction({ action: 'SHOW_MESSAGE', params: { title }, t }).catch((error) =>
      logError('A message could not be shown', error),
    );
  };
  const params = {
    ...plovistaAction.params,
    ...Object.fromEntries(Object.entries(extraParams).filter(isGiven)),
    onAction,
  };
  withdrawMessage();
  try {
    const result = await onAction({ ...plovistaAction, params, t });
    if (showMessage) say(resultMessage(result, successMessage));
  } catch (error) {
    logError(`The action ${plovistaAction.action} of a button failed`, error);
    say(failureMessage(error));
  }
}
