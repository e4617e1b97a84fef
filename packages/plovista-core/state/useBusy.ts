import { useState } from 'react';

type WhileBusy = <Result>(work: () => Promise<Result>) => Promise<Result>;

/** Tells whether work is under way. The function runs it, and gives its result or its failure. */
export function useBusy(): [isBusy: boolean, whileBusy: WhileBusy] {
  const [isBusy, setBusy] = useState(false);
  const whileBusy: WhileBusy = async (work) => {
    setBusy(true);
    try {
      return await work();
    } finally {
      setBusy(false);
    }
  };
  return [isBusy, whileBusy];
}
