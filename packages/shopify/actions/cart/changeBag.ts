import type { OnAction } from '@plovista/app/types';
import { withdrawMessage } from '@plovista/app/ui/shortMessage';
import { logError } from '@plovista/core/log/developerLog';
import type { ActionCall, ActionResult } from '@plovista/core/types';
import { somethingWentWrong } from '../../data/format/failureText';
import { messageAction } from '../showMessage';

const openBag: ActionCall<'OPEN_CART'> = { action: 'OPEN_CART' };

/** A message with the way to the bag. */
export const bagMessage = (title: string): ActionCall<'SHOW_MESSAGE'> => ({
  action: 'SHOW_MESSAGE',
  params: { title, buttonTitle: 'View Cart', buttonAction: openBag },
});

interface Answer {
  status?: 'success' | 'fail' | 'error';
  message?: string;
}

/** For the answer of an action that a page, a theme or a plug-in has named. Any other has a type of its own. */
export const readResult = (result: unknown): Answer => (result as Answer | null | undefined) ?? {};

export function isRefused(result: unknown): boolean {
  const { status } = readResult(result);
  return status === 'fail' || status === 'error';
}

/** An error brings its words itself, or in the answer that it stands for. */
function errorText(error: unknown): string {
  const { message: text, data } = (error ?? {}) as { message?: string; data?: { message?: string } };
  return text || data?.message || somethingWentWrong;
}

interface BagChange {
  onAction: OnAction | undefined;
  /** For callers that keep the flag themselves. */
  setBusy?(isBusy: boolean): void;
  /** Shown once the change is made. */
  confirmation?: string | false;
  /** Says that the action may answer nothing when all went well. */
  mayBeSilent?: boolean;
  /** Shown in place of an error's own words; with false nothing is. */
  failure?: string | false;
  /** Leads to the bag afterwards, whatever became of the change. */
  opensBag?: boolean;
}

/** Runs an action that changes the bag, tells the shopper what came of it, and gives the action's result. */
export async function changeBag<Name extends string>(
  action: ActionCall<Name> | undefined,
  change: BagChange,
): Promise<ActionResult<Name>> {
  const { onAction, setBusy, confirmation, mayBeSilent, failure, opensBag } = change;
  setBusy?.(true);
  withdrawMessage();
  try {
    if (!action) throw new Error('There is no such line in the bag');
    const result = await onAction?.(action);
    const { status, message: text } = readResult(result);
    if (isRefused(result)) {
      if (text) await onAction?.(messageAction(text));
    } else if (confirmation && (mayBeSilent || status === 'success')) {
      await onAction?.(bagMessage(confirmation));
    }
    if (opensBag) await onAction?.(openBag);
    return result;
  } catch (error) {
    logError('The bag could not be changed', error);
    if (failure !== false) await onAction?.(messageAction(failure ?? errorText(error)));
    return undefined;
  } finally {
    setBusy?.(false);
  }
}
