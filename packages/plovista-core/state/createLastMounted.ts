import { useEffect, useState } from 'react';
import { createValue } from './createValue';

/** For what several screens or sheets hold at once: a hook that tells each of them whether it came last. */
export function createLastMounted(): () => boolean {
  const mounted = createValue<object[]>([]);
  return function useIsLast() {
    const [self] = useState(() => ({}));
    useEffect(() => {
      mounted.set((others) => [...others, self]);
      return () => mounted.set((all) => all.filter((other) => other !== self));
    }, [self]);
    return mounted.useValue().at(-1) === self;
  };
}
