import type { BlockViewProps } from '@plovista/app/types';

/** Tries a page that could not be loaded once more, in its place; nothing where nobody knows what has opened it. */
export function openAgain({ currentAction, onAction }: Pick<BlockViewProps, 'currentAction' | 'onAction'>) {
  if (!currentAction) return undefined;
  const params = { ...currentAction.params, replacePage: true };
  return () => void onAction?.({ ...currentAction, params });
}
