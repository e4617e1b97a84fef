/*
 * Lays a small button over the grid and fades it in and out, leaving the scrolling itself to the
 * caller. The button stays mounted while it isn't offered, so that the opacity can change
 * gradually both ways. For that reason touches, screen readers and the press guard are each
 * switched off along with it.
 */
import { useFresh } from '@plovista/core/hooks/drawing';
import { hitArea } from '@plovista/ui/touchable/hitArea';
import { StyleSheet } from 'react-native';
import Animated from 'react-native-reanimated';
import { svgIcon } from '../../icons/svgIcon';
import { settings } from '../../settings';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { GuardedTouchable } from '../../ui/GuardedTouchable';
import { HvnText } from '../../ui/HvnText';

const { color, spacing } = HvnStyleTokens;

const UpArrow = svgIcon(10, 10, [
  [color.white, 'M5 0 9.2 4.2 8.35 5.05 5.6 2.3V10H4.4V2.3L1.65 5.05.8 4.2Z'],
]);

interface BackToTopProps {
  /**
   * False hides the button but doesn't unmount it.
   */
  isOffered: boolean;
  /** From the upper edge of the grid. */
  top: number;
  onPress: () => void;
}

/** The short way back to the first products of a long list. */
export function BackToTop({ isOffered, top, onPress }: BackToTopProps) {
  // A missing or non-numeric setting becomes NaN and then 0, which makes the change immediate;
  // '300' gives 300.
  const duration = useFresh(() => Number(settings.collection_categories_back_to_top_duration) || 0);
  return (
    <Animated.View
      style={[
        styles.place,
        { top, opacity: isOffered ? 1 : 0 },
        { transitionProperty: 'opacity', transitionDuration: duration, transitionTimingFunction: 'ease-out' },
      ]}
      pointerEvents={isOffered ? 'auto' : 'none'}
      aria-hidden={!isOffered}
      importantForAccessibility={isOffered ? 'auto' : 'no-hide-descendants'}
    >
      <GuardedTouchable
        childDisable={!isOffered}
        onPress={onPress}
        hitSlop={hitArea(height)}
        style={styles.button}
      >
        <UpArrow />
        <HvnText size="nano" color="white">
          Back to Top
        </HvnText>
      </GuardedTouchable>
    </Animated.View>
  );
}

/**
 * The button's height, its touch area and its corners all follow from this: half of 28 is a radius
 * of 14, which rounds the ends fully. It has to stand above the styles, which read it as the
 * module loads.
 */
const height = 28;

/**
 * Being absolute, the button takes no room from the products, and `start` follows the reading
 * direction.
 */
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
