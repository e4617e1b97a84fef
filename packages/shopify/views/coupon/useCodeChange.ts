import type { OnAction } from '@plovista/app/types';
import { logError } from '@plovista/core/log/developerLog';
import { useSingleRun } from '@plovista/core/state/useSingleRun';
import { messageAction } from '../../actions/showMessage';

type Change = (work: () => Promise<void>) => Promise<void>;

/** Runs changes of the bag's codes, one at a time. Where one fails, the shopper reads so. */
export function useCodeChange(onAction: OnAction | undefined): [isChanging: boolean, change: Change] {
  const [isChanging, runAlone] = useSingleRun();
  const change: Change = (work) =>
    runAlone(async () => {
      try {
        await work();
      } catch (error) {
        logError('The code of the bag could not be changed', error);
        await onAction?.(messageAction('Something went wrong, please try again'));
      }
    });
  return [isChanging, change];
}
