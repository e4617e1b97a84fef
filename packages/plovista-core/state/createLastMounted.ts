import { useEffect, useState } from 'react';
import { createStore } from 'zustand/vanilla';
import { useSelected } from './useSelected';

/** For what several screens or sheets hold at once: a hook that tells each of them whether it came last. */
export function createLastMounted(): () => boolean {
  const store = createStore<{ mounted: object[] }>(() => ({ mounted: [] }));
  return function useIsLast() {
    const [self] = useState(() => ({}));
    useEffect(() => {
      store.setState(({ mounted }) => ({ mounted: [...mounted, self] }));
      return () => store.setState(({ mounted }) => ({ mounted: mounted.filter((other) => other !== self) }));
    }, [self]);
    // Who is not there yet is about to be the last.
    return useSelected(store, ({ mounted }) => mounted.at(-1) === self || !mounted.includes(self));
  };
}
