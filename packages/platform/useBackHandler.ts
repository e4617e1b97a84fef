import { useEffect, useEffectEvent } from 'react';
import { BackHandler } from 'react-native';

/** Calls back when the phone's back button is pressed. With true, nothing else hears of the press. */
export function useBackHandler(onBack: () => boolean): void {
  const press = useEffectEvent(onBack);
  useEffect(() => {
    const listener = BackHandler.addEventListener('hardwareBackPress', () => press());
    return () => listener.remove();
  }, []);
}
