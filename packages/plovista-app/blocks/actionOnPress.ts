import type { ActionRecord } from '@plovista/core/types';
import type { OnAction } from '../types';

/** What a press on a block does: its action, where it has one and can run it, else what the caller says. */
export function actionOnPressHelper({
  attributes,
  onPress,
  onAction,
}: {
  attributes?: { plovistaAction?: ActionRecord };
  onPress?: () => void;
  onAction?: OnAction;
}): (() => void) | undefined {
  const action = attributes?.plovistaAction;
  return action && onAction ? () => void onAction(action) : onPress;
}
