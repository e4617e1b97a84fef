import { hitArea } from '@plovista/ui/touchable/hitArea';
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { svgIcon } from '../icons/svgIcon';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { GuardedTouchable } from '../ui/GuardedTouchable';
import { HvnText } from '../ui/HvnText';

const { color, spacing } = HvnStyleTokens;

const UpArrow = svgIcon(10, 10, [
  [color.white, 'M5 0 9.2 4.2 8.35 5.05 5.6 2.3V10H4.4V2.3L1.65 5.05.8 4.2Z'],
]);

interface BackToTopProps {
  isShown: boolean;
  onPress: () => void;
  /** In which it comes and goes, in milliseconds. */
  duration: number;
  /** It comes from above in place of fading in. */
  slides?: boolean;
  /** From the upper edge of the list. */
  top?: number;
}

/** The short way back to the start of a long list, in front of it. */
export function BackToTop({ isShown, onPress, duration, slides, top = spacing.md }: BackToTopProps) {
  const way = slides ? sliding : fading;
  return (
    <Animated.View
      style={[
        styles.place,
        { top, transitionDuration: duration, transitionTimingFunction: 'ease-out' },
        isShown ? way.shown : way.hidden,
      ]}
      pointerEvents={isShown ? 'auto' : 'none'}
      aria-hidden={!isShown}
      importantForAccessibility={isShown ? 'auto' : 'no-hide-descendants'}
    >
      <GuardedTouchable
        // Disabled, it would take the taps itself: its place alone lets them through.
        tabIndex={isShown ? 0 : -1}
        onPress={onPress}
        hitSlop={hitArea(height)}
        style={styles.button}
      >
        <UpArrow />
        <HvnText size="mini" color="white">
          Back to Top
        </HvnText>
      </GuardedTouchable>
    </Animated.View>
  );
}

const height = 28;

const fading = {
  shown: { transitionProperty: 'opacity', opacity: 1 },
  hidden: { transitionProperty: 'opacity', opacity: 0 },
} as const;
// Where something stands above the list, the button would come to lie over that.
const sliding = {
  shown: { transitionProperty: ['transform', 'opacity'], opacity: 1, transform: [{ translateY: 0 }] },
  hidden: { transitionProperty: ['transform', 'opacity'], opacity: 0, transform: [{ translateY: -200 }] },
} as const;

const styles = StyleSheet.create({
  place: { position: 'absolute', start: '40%', zIndex: 1 },
  button: {
    height,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.nano,
    paddingHorizontal: spacing.small,
    borderRadius: height / 2,
    backgroundColor: '#151515B3',
  },
});
