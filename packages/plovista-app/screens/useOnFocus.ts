import { useEffect, useEffectEvent } from 'react';

/** The part of a navigation object that tells of focus. */
export interface FocusSource {
  addListener(event: 'focus', listener: () => void): () => void;
}

/** Calls back each time the screen of that navigation object gains focus; never without one. */
export function useOnFocus(callback: () => void, { navigation }: { navigation?: FocusSource }): void {
  const onFocus = useEffectEvent(callback);
  useEffect(() => navigation?.addListener('focus', () => onFocus()), [navigation]);
}
