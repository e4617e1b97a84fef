import { forgetReads } from '@plovista/core/services/sharedReads';
import throttle from 'lodash/throttle';
import { useState } from 'react';

type Reload = () => unknown;

const pause = 500;

/** For a list that is pulled down: reads it anew, together with what the rest of the screen shares with it. */
export function useRefresh(): (reload: Reload) => void {
  const [refresh] = useState(() => {
    const readAnew = (reload: Reload) => {
      forgetReads();
      void reload();
    };
    return throttle(readAnew, pause);
  });
  return refresh;
}
