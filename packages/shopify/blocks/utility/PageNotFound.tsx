import type { BlockViewProps } from '@plovista/app/types';
import { StatusLayout } from '@plovista/app/ui/StatusLayout';
import { analytics } from '@plovista/core/analytics/analytics';
import { usePageState } from '@plovista/core/state/pageState';
import { EmptyBlock, type EmptyBlockAttributes } from '@plovista/ui/empty/EmptyBlock';
import { useEffect, useEffectEvent } from 'react';

type NoticeProps = BlockViewProps<EmptyBlockAttributes>;

/** Stands where there is no such page, product or collection, or where the shop could not be asked for it. */
export function PageNotFound(props: NoticeProps) {
  const error = usePageState((state) => state.blockDataError);
  return error ? <Unreachable {...props} error={error} /> : <Missing {...props} />;
}

function Unreachable({ currentAction, onAction, error }: NoticeProps & { error: unknown }) {
  const openAgain = currentAction && {
    ...currentAction,
    params: { ...currentAction.params, replacePage: true },
  };
  return (
    <StatusLayout
      error={error}
      onErrorRetry={openAgain && (() => void onAction?.(openAgain))}
      onAction={onAction}
    />
  );
}

function Missing({ attributes, onAction, currentAction }: NoticeProps) {
  // One name for whatever is missing.
  const report = useEffectEvent(() =>
    analytics.trackSystemEvents('product_not_found', {
      pageId: currentAction?.pageId,
      action: currentAction,
    }),
  );
  useEffect(() => report(), []);
  return <EmptyBlock attributes={attributes} onAction={onAction} />;
}
