/*
 * Draws one fabric as a picture with a title and a description, sized by the divisors in its
 * settings. The content is built once and then placed either in a touchable or in a plain view,
 * depending on whether the item has an action. Standing in a strip changes the picture's cover and
 * the width of the text.
 */
import type { OnAction } from '@plovista/app/types';
import { type Animated, StyleSheet, View } from 'react-native';
import { CrossArrowSvg } from '../../icons/CrossArrowSvg';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { GuardedTouchable } from '../../ui/GuardedTouchable';
import { actionOf } from '../entryAction';
import { StoryPicture } from '../StoryPicture';
import { Headline, Paragraph } from '../texts';
import { type CompositionImage, share } from './composition';

const { dimensions, spacing } = HvnStyleTokens;
const { fullWidth } = dimensions;

interface CompositionImageCardProps {
  item: CompositionImage;
  /** Whether it stands beside others, where no cover lies over it. */
  isFlatlist: boolean;
  onAction?: OnAction;
  scrollY: Animated.Value;
}

/** A fabric, with the way to what is made of it. */
export function CompositionImageCard({ item, isFlatlist, onAction, scrollY }: CompositionImageCardProps) {
  const { image, title, description, enable_slider_animation } = item;
  const action = actionOf(item);
  // The match is exact, so 'silk' gets the usual layout. For 'Silk' the title and the description
  // stand side by side.
  const isSilk = title === 'Silk';
  // With a full width of 390, a width of '2' gives 195, and a missing, zero or unreadable one
  // gives 390. The picture's height is also divided from the full width: '1.3' gives 300.
  const width = share(fullWidth, item.width);
  // Later styles win in the text's array, so in a strip `wide` lifts the 70% limit of `narrow` to
  // 100%, while its `flexShrink` stays.
  const content = (
    <>
      <StoryPicture
        scrollY={scrollY}
        image={image}
        isCovered={enable_slider_animation && !isFlatlist}
        style={{ height: share(fullWidth, item.height) }}
      />
      <View style={[styles.words, isSilk && styles.sideBySide]}>
        <View style={styles.title}>
          <Headline>{title}</Headline>
          {action && <CrossArrowSvg width={14} height={14} />}
        </View>
        <Paragraph style={[styles.text, isSilk && styles.narrow, isFlatlist && styles.wide]}>
          {description}
        </Paragraph>
      </View>
    </>
  );
  // Without an action the card keeps its width but takes no press, and has no arrow either.
  if (!action) return <View style={{ width }}>{content}</View>;
  return (
    <GuardedTouchable activeOpacity={0.9} onPress={() => void onAction?.(action)} style={{ width }}>
      {content}
    </GuardedTouchable>
  );
}

const styles = StyleSheet.create({
  words: { gap: spacing.mini, marginTop: spacing.md },
  sideBySide: { flexDirection: 'row', gap: spacing.semiLg },
  title: { flexDirection: 'row', alignItems: 'center', gap: spacing.semiLg },
  text: { maxWidth: '90%' },
  narrow: { flexShrink: 1, maxWidth: '70%' },
  wide: { maxWidth: '100%' },
});
