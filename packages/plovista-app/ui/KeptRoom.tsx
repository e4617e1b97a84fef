import { type ReactNode, useState } from 'react';
import { View } from 'react-native';

/**
 * Keeps the room that its content has once taken. Without it, a tap that takes something away would draw a page that is
 * scrolled to its end down, and what was tapped with it.
 */
export function KeptRoom({ children }: { children: ReactNode }) {
  const [height, setHeight] = useState(0);
  return (
    <View
      style={{ minHeight: height }}
      onLayout={({ nativeEvent }) => setHeight(Math.max(height, nativeEvent.layout.height))}
    >
      {children}
    </View>
  );
}
