import type { BlockViewProps } from '@plovista/app/types';
import { StatusLayout } from '@plovista/app/ui/StatusLayout';
import { analytics } from '@plovista/core/analytics/analytics';
import { usePageState } from '@plovista/core/state/pageState';
import { EmptyBlock, type EmptyBlockAttributes } from '@plovista/ui/empty/EmptyBlock';
import { useEffect, useEffectEvent } from 'react';
import { openAgain } from './openAgain';

type NoticeProps = BlockViewProps<EmptyBlockAttributes>;

/** Stands where there is no such page, product or collection, or where the shop could not be asked for it. */
export function PageNotFound(props: NoticeProps) {
  const error = usePageState((state) => state.blockDataError);
  if (!error) return <Missing {...props} />;
  return <StatusLayout error={error} onErrorRetry={openAgain(props)} onAction={props.onAction} />;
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
