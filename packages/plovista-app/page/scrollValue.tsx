import { createContext, type ReactNode, useContext, useState } from 'react';
import { Animated } from 'react-native';

const ScrollValueContext = createContext<Animated.Value | null>(null);

/** Gives a screen one vertical scroll offset, which its lists move and its blocks can follow. */
export function AnimatedValueProvider({ children }: { children?: ReactNode }) {
  const [scrollY] = useState(() => new Animated.Value(0));
  return <ScrollValueContext.Provider value={scrollY}>{children}</ScrollValueContext.Provider>;
}

export function useScrollValueY(): Animated.Value {
  const scrollY = useContext(ScrollValueContext);
  if (!scrollY) throw new Error('useScrollValueY must be used within an AnimatedValueProvider');
  return scrollY;
}
