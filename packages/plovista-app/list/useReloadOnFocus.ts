import { log } from '@plovista/core/log/developerLog';
import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent } from 'react';
import { onFocusAgain } from '../screens/useOnFocus';

/** Calls `reload` each time the screen gains focus, the first time included. */
export function useReloadOnFocus(enabled: boolean, reload: () => void): void {
  const navigation = useContext(NavigationContext);
  const onFocus = useEffectEvent(reload);

  useEffect(() => {
    if (!enabled) return;
    if (!navigation) return log('A list outside any screen is not reloaded on focus');
    let isFocused = navigation.isFocused();
    if (isFocused) onFocus();
    const stops = [
      // The event also comes for the focus that the list appeared with.
      navigation.addListener('focus', () => {
        if (!isFocused) onFocus();
        isFocused = true;
      }),
      navigation.addListener('blur', () => {
        isFocused = false;
      }),
      onFocusAgain(navigation, () => onFocus()),
    ];
    return () => {
      for (const stop of stops) stop();
    };
  }, [enabled, navigation]);
}
