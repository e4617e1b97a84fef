import { usePageState } from '@plovista/core/state/pageState';
import { useEffect, useState } from 'react';
import { Keyboard, Platform, View } from 'react-native';
import { settings } from '../../settings';

declare module '@plovista/core/state/pageState' {
  interface PageState {
    isKeyboardOpen?: boolean;
  }
}

interface KeyboardSpacerProps {
  /** Tells the page of the keyboard, and leaves no room for it. */
  disableHeight?: boolean;
  /** On the page of a product, whose footer covers the lower end. */
  isPDP?: boolean;
}

/** The room that a field needs below it to stand clear of the keyboard. */
export function spaceBelow(keyboard: number, isPDP: boolean, platform: string): number {
  if (platform === 'ios') return Math.max(0, keyboard - 100);
  if (platform !== 'android' || !isPDP) return 0;
  const space = keyboard - 200;
  return space > 50 ? space : Number.parseFloat(String(settings.input_bottom_space)) || 0;
}

export function KeyboardSpacer({ disableHeight = false, isPDP = false }: KeyboardSpacerProps) {
  const setPageStateVar = usePageState((state) => state.setPageStateVar);
  const [keyboard, setKeyboard] = useState(0);
  useEffect(() => {
    const change = (height: number) => {
      setKeyboard(height);
      setPageStateVar('isKeyboardOpen', height > 0);
    };
    const listeners = [
      Keyboard.addListener('keyboardDidShow', ({ endCoordinates }) => change(endCoordinates.height)),
      Keyboard.addListener('keyboardDidHide', () => change(0)),
    ];
    return () => {
      for (const listener of listeners) listener.remove();
      // Nobody would tell the page once the keyboard closes.
      setPageStateVar('isKeyboardOpen', false);
    };
  }, [setPageStateVar]);
  return disableHeight ? null : <View style={{ height: spaceBelow(keyboard, isPDP, Platform.OS) }} />;
}
