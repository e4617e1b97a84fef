import { useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import type * as phone from './Reachable';

export const Reachable: typeof phone.Reachable = ({ isReachable, children }) => {
  const view = useRef<View>(null);
  useLayoutEffect(() => {
    // In a browser, a view is its element.
    const element: unknown = view.current;
    if (element instanceof HTMLElement) element.inert = !isReachable;
  }, [isReachable]);
  return (
    <View ref={view} aria-hidden={!isReachable} style={{ flex: 1 }}>
      {children}
    </View>
  );
};
