import { animateNextLayout } from '@plovista/platform/layoutAnimation';
import { type ReactNode, useEffect, useState } from 'react';
import { Keyboard, Platform, View } from 'react-native';

/** Leaves room for the keyboard below its content, which iOS draws over the page. */
export function KeyboardSpacer({ children }: { children?: ReactNode }) {
  const [height, setHeight] = useState(0);

  useEffect(() => {
    if (Platform.OS !== 'ios') return undefined;
    const change = (next: number) => {
      animateNextLayout();
      setHeight(next);
    };
    const listeners = [
      Keyboard.addListener('keyboardWillShow', ({ endCoordinates }) => change(endCoordinates.height)),
      Keyboard.addListener('keyboardWillHide', () => change(0)),
    ];
    return () => {
      for (const listener of listeners) listener.remove();
    };
  }, []);

  return (
    <>
      {children}
      {Platform.OS === 'ios' && <View testID="keyboard-space" style={{ height }} />}
    </>
  );
}
