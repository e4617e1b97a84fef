/*
 * Draws a decorative mark: two stacked rings grow and fade behind a disc that pops in with a tick.
 * The motion is declared in style objects that Reanimated plays on mount, so no state or call
 * starts it, and screen readers skip the whole mark.
 */
import { Icon } from '@plovista/app/ui/Icon';
import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';

const { color } = HvnStyleTokens;

const size = 160;

/** A tick from which two rings spread. */
export const ReviewSentMark = () => (
  <View aria-hidden style={styles.mark}>
    <Animated.View style={[styles.ring, spreading]} />
    <Animated.View style={[styles.ring, spreading, { animationDelay: 700 }]} />
    <Animated.View style={[styles.disc, appearing]}>
      <Icon name="check" size={40} color={color.white} />
    </Animated.View>
  </View>
);

/**
 * Each ring runs three cycles of 1400 ms, the second half a cycle behind through its 700 ms delay.
 * Filling both ways holds it small at opacity 0.5 until then, and leaves both rings invisible at
 * the end.
 */
const spreading = {
  animationName: {
    from: { opacity: 0.5, transform: [{ scale: 0.4 }] },
    to: { opacity: 0, transform: [{ scale: 1 }] },
  },
  animationDuration: 1400,
  animationIterationCount: 3,
  animationTimingFunction: 'ease-out',
  animationFillMode: 'both',
} as const;

const appearing = {
  animationName: { from: { transform: [{ scale: 0 }] }, to: { transform: [{ scale: 1 }] } },
  animationDuration: 300,
  animationTimingFunction: 'ease-out',
} as const;

const styles = StyleSheet.create({
  mark: { width: size, height: size, alignItems: 'center', justifyContent: 'center' },
  ring: {
    position: 'absolute',
    width: size,
    height: size,
    borderRadius: size / 2,
    backgroundColor: color.green,
  },
  disc: {
    width: 72,
    height: 72,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 36,
    backgroundColor: color.green,
  },
});
