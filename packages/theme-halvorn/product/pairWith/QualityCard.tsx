/*
 * Draws a card with a picture, a title and a text, sized by the window, which can be pressed only
 * where its attributes switch that on. One flag decides the press, the role told to screen readers
 * and the label at the foot, so that the three can't disagree.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { isOn } from '@plovista/core/switches';
import type { ActionRecord } from '@plovista/core/types';
import { UrlImage } from '@plovista/ui/layout/UrlImage';
import { StyleSheet, useWindowDimensions } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { GuardedTouchable } from '../../ui/GuardedTouchable';
import { RegularText } from '../../ui/RegularText';

interface QualityCardAttributes {
  image?: { url?: string };
  title?: string;
  subTitle?: string;
  plovistaAction?: ActionRecord;
  /** The card leads somewhere, and says so. */
  hasAction?: boolean | string;
  actionLabel?: string;
}

/** One thing that makes a product good. */
export function QualityCard({ attributes, onAction }: BlockViewProps<QualityCardAttributes>) {
  // The default stands in for a missing label only; an empty one stays empty.
  const { image, title, subTitle, plovistaAction, actionLabel = 'Learn more' } = attributes;
  // Sizes follow the window and change with it: at a width of 390 the card is 156 wide and its
  // picture 195 high.
  const { width } = useWindowDimensions();
  const leads = isOn(attributes.hasAction);
  return (
    <GuardedTouchable
      childDisable={!leads}
      accessibilityRole={leads ? 'button' : 'none'}
      onPress={() => void (plovistaAction && onAction?.(plovistaAction))}
      style={[styles.card, { width: width / 2.5 }]}
    >
      {image?.url ? (
        <UrlImage uri={image.url} resizeMode="cover" style={[styles.picture, { height: width / 2 }]} />
      ) : null}
      <RegularText size="md">{title}</RegularText>
      <RegularText size="mini" color="lightText" style={styles.text}>
        {subTitle}
      </RegularText>
      {leads && (
        <RegularText size="small" style={styles.link}>
          {actionLabel}
        </RegularText>
      )}
    </GuardedTouchable>
  );
}

const { color, spacing } = HvnStyleTokens;

/**
 * The text grows into spare height, which keeps the label at the foot of a card that is stretched.
 */
const styles = StyleSheet.create({
  card: { gap: spacing.mini },
  picture: { width: '100%', borderRadius: spacing.small, backgroundColor: color.bgExLight },
  text: { flexGrow: 1 },
  link: { textDecorationLine: 'underline' },
});
