import type { BlockViewProps } from '@plovista/app/types';
import { StatusLayout } from '@plovista/app/ui/StatusLayout';
import { usePageState } from '@plovista/core/state/pageState';

/** Stands on the page of an order that the shop has not given. */
export function MissingOrder({
  currentAction,
  onAction,
}: Pick<BlockViewProps, 'currentAction' | 'onAction'>) {
  const error = usePageState((state) => state.blockDataError);
  const openAgain = currentAction && {
    ...currentAction,
    params: { ...currentAction.params, replacePage: true },
  };
  return (
    <StatusLayout
      error={error}
      onErrorRetry={openAgain && (() => void onAction?.(openAgain))}
      blank
      message="This order could not be found"
      iconName="package"
      onAction={onAction}
    />
  );
}
