import type { ActionDeps } from '@plovista/core/types';
import uniq from 'lodash/uniq';
import { somethingWentWrong } from '../../data/format/failureText';
import { showMessage } from '../showMessage';
import type { UpdateResult } from './sendChange';

/** Why a change of the bag was not made, in the shop's words; nothing when it was. */
export function refusalText(result: UpdateResult | undefined): string | undefined {
  const { errors = [] } = result || {};
  if (errors.length === 0) return undefined;
  // The shop says the same of each line that holds what has sold out.
  const messages = uniq(errors.flatMap(({ message }) => message || []));
  return messages.join('\n') || somethingWentWrong;
}

/** What a change of the bag answers, unless the shopper has been told already. */
export interface BagAnswer {
  status: 'success' | 'fail';
  message?: string;
}

/** Tells whoever asked for a change what became of it, or in their place the shopper. */
export async function tellOutcome(
  result: UpdateResult,
  done: string,
  isShown: unknown,
  deps: ActionDeps,
): Promise<BagAnswer | undefined> {
  const refusal = refusalText(result);
  const message = refusal ?? done;
  if (!isShown) return { status: refusal ? 'fail' : 'success', message };
  await showMessage(message, deps);
  return undefined;
}
