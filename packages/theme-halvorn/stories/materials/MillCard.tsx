/*
 * Draws one mill as a picture, a title, a description, an optional note about stores and an
 * underlined text button. The button alone takes presses, not the whole card, and sends the mill's
 * action to `onAction`. The scroll value is passed on to the picture.
 */
import { StyleSheet, View } from 'react-native';
import type { Media } from '../../settings';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { GuardedTouchable } from '../../ui/GuardedTouchable';
import { HvnText } from '../../ui/HvnText';
import type { EntrySectionProps } from '../entriesPage';
import { actionOf, type EntryAction } from '../entryAction';
import { StoryPicture } from '../StoryPicture';
import { Headline, Paragraph } from '../texts';
import { rule } from './MaterialsHeader';

const { color, dimensions, getFontSize, spacing } = HvnStyleTokens;

interface Mill {
  image?: Media;
  title?: string;
  description?: string;
  btn_text?: string;
  action?: EntryAction;
  /** Its fabrics are sold in the stores alone. */
  show_exclusive?: boolean;
  /**
   * Goes to the picture as `isCovered` unchanged, whereas `CompositionImageCard` also turns the
   * cover off in a strip.
   */
  enable_slider_animation?: boolean;
}

type MillCardProps = Pick<EntrySectionProps<Mill>, 'item' | 'onAction' | 'scrollY'>;

/** A mill, with the way to its fabrics. */
export function MillCard({ item, onAction, scrollY }: MillCardProps) {
  const { image, title, description, btn_text, show_exclusive, enable_slider_animation } = item;
  // The button is drawn with or without an action; without one its press does nothing.
  const action = actionOf(item);
  // The button is only as high as its line of text, so `hitSlop` extends the touch area by 12 on
  // each side without moving the layout.
  return (
    <View style={styles.card}>
      <StoryPicture
        scrollY={scrollY}
        delay={100}
        image={image}
        isCovered={enable_slider_animation}
        style={styles.picture}
      />
      <Headline style={styles.title}>{title}</Headline>
      <Paragraph style={styles.text}>{description}</Paragraph>
      {show_exclusive && <HvnText style={styles.exclusive}>Exclusively Available In Stores</HvnText>}
      <GuardedTouchable
        onPress={() => void (action && onAction?.(action))}
        hitSlop={12}
        style={styles.button}
      >
        <HvnText color="primary">{btn_text}</HvnText>
      </GuardedTouchable>
    </View>
  );
}

/**
 * `rule` is shared with the header of the page, so changing it there changes the line below each
 * card too. `flex-start` keeps the button, and with it the underline, from stretching over the
 * card's width.
 */
const styles = StyleSheet.create({
  card: { ...rule, marginHorizontal: spacing.md, paddingVertical: spacing.xl },
  picture: { height: dimensions.fullWidth / 1.66 },
  title: { marginTop: spacing.semiLg, lineHeight: getFontSize(26) },
  text: { marginTop: 14 },
  exclusive: { marginTop: spacing.md },
  button: {
    alignSelf: 'flex-start',
    marginTop: spacing.md,
    borderBottomWidth: 1,
    borderColor: color.primary,
  },
});
