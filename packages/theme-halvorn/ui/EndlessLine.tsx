import { useIsInFront } from '@plovista/ui/modal/useIsInFront';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';

interface EndlessLineProps {
  /** How far it moves until it starts again. Nobody sees that if what it holds repeats itself on the way. */
  travel: number;
  children: ReactNode;
}

/** A line that moves to the left without a stop. */
export function EndlessLine({ travel, children }: EndlessLineProps) {
  const isInFront = useIsInFront();
  const moving = {
    animationName: { from: { transform: [{ translateX: 0 }] }, to: { transform: [{ translateX: -travel }] } },
    animationDuration: 30_000,
    animationIterationCount: 'infinite',
    animationTimingFunction: 'linear',
    animationPlayState: isInFront ? 'running' : 'paused',
  } as const;
  return <Animated.View style={[styles.line, moving]}>{children}</Animated.View>;
}

const styles = StyleSheet.create({
  // It moves to the left in every language.
  line: { direction: 'ltr', flexDirection: 'row' },
});
