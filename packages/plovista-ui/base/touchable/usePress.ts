import type { OnAction } from '@plovista/app/types';
import { logError } from '@plovista/core/log/developerLog';
import { useSingleRun } from '@plovista/core/state/useSingleRun';
import type { ActionRecord } from '@plovista/core/types';

interface Pressable {
  attributes: { plovistaAction?: ActionRecord };
  onAction?: OnAction;
  onPress?: () => void;
}

/** As `actionOnPressHelper`, for a button that shows that its action is under way and takes no second press. */
export function usePress({ attributes: { plovistaAction }, onAction, onPress }: Pressable) {
  const [isRunning, runAlone] = useSingleRun();
  const press =
    plovistaAction && onAction
      ? () =>
          void runAlone(() => onAction(plovistaAction)).catch((error) =>
            logError('The action of a button has failed', error),
          )
      : onPress;
  return { isRunning, press };
}
