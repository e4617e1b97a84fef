import { type ReactNode, useEffect, useState } from 'react';
import { View } from 'react-native';

/** Milliseconds between the taps of somebody who taps twice. */
const settlingTime = 300;

/** Takes no presses in its first moment: the second tap of two is meant for the control that has opened the screen. */
export function SettlingScreen({ children }: { children: ReactNode }) {
  const [isSettled, setSettled] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setSettled(true), settlingTime);
    return () => clearTimeout(timer);
  }, []);
  return <View style={{ flex: 1, pointerEvents: isSettled ? 'auto' : 'none' }}>{children}</View>;
}
