import { useEffect, useEffectEvent } from 'react';

/** The part of a navigation object that tells of focus. */
export interface FocusSource {
  addListener(event: 'focus', listener: () => void): () => void;
  isFocused?(): boolean;
}

const listeners = new Set<() => void>();

/** What the screen in front shows may have changed since it came there: it does what it would do if it came now. */
export function focusAgain(): void {
  for (const listener of Array.from(listeners)) listener();
}

/** Hears `focusAgain` while that screen is in front. */
export function onFocusAgain(navigation: FocusSource, callback: () => void): () => void {
  const listener = () => {
    if (navigation.isFocused?.()) callback();
  };
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/** Calls back each time the screen of that navigation object gains focus; never without one. */
export function useOnFocus(callback: () => void, { navigation }: { navigation?: FocusSource }): void {
  const onFocus = useEffectEvent(callback);
  useEffect(() => {
    if (!navigation) return;
    const stops = [
      navigation.addListener('focus', () => onFocus()),
      onFocusAgain(navigation, () => onFocus()),
    ];
    return () => {
      for (const stop of stops) stop?.();
    };
  }, [navigation]);
}
