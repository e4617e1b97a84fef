import { useIsRightToLeft } from '@plovista/platform/textDirection';
import type { ReactNode } from 'react';
import { View } from 'react-native';

/** Around an arrow that is drawn for texts from left to right. Where they run the other way, it turns with them. */
export function AlongText({ children }: { children: ReactNode }) {
  const isTurned = useIsRightToLeft();
  return <View style={isTurned && { transform: [{ scaleX: -1 }] }}>{children}</View>;
}
