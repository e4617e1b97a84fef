import { useSyncExternalStore } from 'react';

const listeners = new Set<() => void>();

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => void listeners.delete(listener);
};

/** A browser turns the layout at once. */
export const textDirection = {
  isRightToLeft: (): boolean => document.documentElement.dir === 'rtl',

  set(rightToLeft: boolean): void {
    if (textDirection.isRightToLeft() === rightToLeft) return;
    document.documentElement.dir = rightToLeft ? 'rtl' : 'ltr';
    for (const listener of listeners) listener();
  },
};

export const useIsRightToLeft = (): boolean => useSyncExternalStore(subscribe, textDirection.isRightToLeft);
