import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';

/** Whether a phone's keyboard covers the lower part of the screen. */
export function useHasKeyboard(): boolean {
  const [hasKeyboard, setHasKeyboard] = useState(false);
  useEffect(() => {
    const listeners = [
      Keyboard.addListener('keyboardDidShow', () => setHasKeyboard(true)),
      Keyboard.addListener('keyboardDidHide', () => setHasKeyboard(false)),
    ];
    return () => {
      for (const listener of listeners) listener.remove();
    };
  }, []);
  return hasKeyboard;
}
