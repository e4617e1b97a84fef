import { isEmpty } from '@plovista/core/dataSources/values';
import { type PageState, usePageState } from '@plovista/core/state/pageState';
import { useEffect } from 'react';
import { handleAction } from '../actions/handleAction';

const notice = {
  isGiven: false,
  give() {
    if (notice.isGiven) return;
    notice.isGiven = true;
    void handleAction({ action: 'SHOW_MESSAGE', params: { title: 'This could not be brought up to date' } });
  },
  forget() {
    notice.isGiven = false;
  },
};

const isOutdated = ({ isBlockDataOld, blockDataError, blockData }: PageState) =>
  isBlockDataOld === true && Boolean(blockDataError) && !isEmpty(blockData);

/**
 * Says that the page shows data whose answer has failed. While a shop is down every page does, so it is said once, until
 * the shop has answered one of them.
 */
export function useOutdatedNotice(): void {
  const isOld = usePageState(isOutdated);
  const isAnswered = usePageState(({ isBlockDataOld }) => isBlockDataOld === false);
  useEffect(() => {
    if (isOld) notice.give();
    if (isAnswered) notice.forget();
  }, [isOld, isAnswered]);
}
