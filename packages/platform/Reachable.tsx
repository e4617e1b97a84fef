import type { ReactNode } from 'react';
import { View } from 'react-native';

export interface ReachableProps {
  isReachable: boolean;
  children: ReactNode;
}

/** Fills its place with what screen readers and the keyboard come upon only while it can be seen. */
export const Reachable = ({ isReachable, children }: ReachableProps) => (
  <View aria-hidden={!isReachable} style={{ flex: 1 }}>
    {children}
  </View>
);
