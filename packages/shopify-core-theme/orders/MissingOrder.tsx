import type { BlockViewProps } from '@plovista/app/types';
import { StatusLayout } from '@plovista/app/ui/StatusLayout';
import { usePageState } from '@plovista/core/state/pageState';
import { openAgain } from '@plovista/shopify/blocks/utility/openAgain';

/** Stands on the page of an order that the shop has not given. */
export function MissingOrder(props: Pick<BlockViewProps, 'currentAction' | 'onAction'>) {
  const error = usePageState((state) => state.blockDataError);
  return (
    <StatusLayout
      error={error}
      onErrorRetry={openAgain(props)}
      blank
      message="This order could not be found"
      iconName="package"
      onAction={props.onAction}
    />
  );
}
