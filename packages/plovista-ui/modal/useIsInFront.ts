import { NavigationContext } from '@react-navigation/native';
import { useContext, useSyncExternalStore } from 'react';

/** Whether no other screen lies over the one that this is drawn on. What belongs to no screen always is in front. */
export function useIsInFront(): boolean {
  const navigation = useContext(NavigationContext);
  const subscribe = (hear: () => void) => {
    const stops = [navigation?.addListener('focus', hear), navigation?.addListener('blur', hear)];
    return () => {
      for (const stop of stops) stop?.();
    };
  };
  return useSyncExternalStore(subscribe, () => navigation?.isFocused() ?? true);
}
