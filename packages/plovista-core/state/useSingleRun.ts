import { useRef } from 'react';
import { useBusy } from './useBusy';

type RunAlone = <Result>(work: () => Promise<Result>) => Promise<Result | undefined>;

/** As `useBusy`, for what a press starts: while it is under way, further presses do nothing. */
export function useSingleRun(): [isBusy: boolean, runAlone: RunAlone] {
  const [isBusy, whileBusy] = useBusy();
  // Two quick presses both come before the control is drawn as busy.
  const isRunning = useRef(false);
  const runAlone: RunAlone = async (work) => {
    if (isRunning.current) return undefined;
    isRunning.current = true;
    try {
      return await whileBusy(work);
    } finally {
      isRunning.current = false;
    }
  };
  return [isBusy, runAlone];
}
