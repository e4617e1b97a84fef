/*
 * Draws a picture, a centred text below it and a row of up to two underlined links. After layout
 * the slide tells its parent its whole height through `onHeight`, which includes the text and the
 * links. A press goes to `followButton`, which opens the chat or passes the action on to
 * `onAction`.
 */
import type { OnAction } from '@plovista/app/types';
import { UrlImage } from '@plovista/ui/layout/UrlImage';
import { hitArea } from '@plovista/ui/touchable/hitArea';
import { StyleSheet, View } from 'react-native';
import type { Media } from '../settings';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { GuardedTouchable } from '../ui/GuardedTouchable';
import { HvnText } from '../ui/HvnText';
import { type ButtonAction, followButton } from './followButton';

const { dimensions, getFontSize, spacing } = HvnStyleTokens;

export interface SlideWithTextAttributes {
  image?: Media;
  des?: string;
  button_text_1?: string;
  action_1?: ButtonAction;
  button_text_2?: string;
  action_2?: ButtonAction;
}

interface SlideWithTextProps extends SlideWithTextAttributes {
  onAction?: OnAction;
  onHeight: (height: number) => void;
}

/**
 * For a full width of 390 this gives 260. A slide without a picture url keeps an empty view of
 * this height, so its text stands where it would under a picture.
 */
export const pictureHeight = dimensions.fullWidth / 1.5;

/**
 * Shared by the link's style and by `hitArea`, so that the touch area is worked out from the
 * height the text really has.
 */
const lineHeight = getFontSize(20);

/** A picture, what it says, and up to two ways on. */
export function SlideWithText({ image, des, onAction, onHeight, ...buttons }: SlideWithTextProps) {
  // What counts is the text: a button without one is dropped even if it has an action. If both go,
  // the row goes too, and with it the gap above it.
  const links = [
    { text: buttons.button_text_1, action: buttons.action_1 },
    { text: buttons.button_text_2, action: buttons.action_2 },
  ].filter(({ text }) => text);
  return (
    <View style={styles.slide} onLayout={({ nativeEvent }) => onHeight(nativeEvent.layout.height)}>
      {image?.url ? (
        <UrlImage uri={image.url} resizeMode="contain" style={styles.picture} />
      ) : (
        <View style={styles.picture} />
      )}
      {des ? (
        <HvnText color="lightText" style={styles.text}>
          {des}
        </HvnText>
      ) : null}
      {links.length > 0 && (
        <View style={styles.links}>
          {links.map(({ text, action }) => (
            <GuardedTouchable
              key={text}
              onPress={() => followButton(action, onAction)}
              activeOpacity={0.6}
              hitSlop={hitArea(lineHeight)}
            >
              <HvnText face="medium" style={styles.link}>
                {text}
              </HvnText>
            </GuardedTouchable>
          ))}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  slide: { alignItems: 'center', gap: spacing.md, paddingBottom: spacing.md },
  picture: { width: '100%', height: pictureHeight },
  text: { maxWidth: '82%', textAlign: 'center', lineHeight: getFontSize(21) },
  links: { alignSelf: 'stretch', flexDirection: 'row', justifyContent: 'space-evenly' },
  link: { lineHeight, textDecorationLine: 'underline' },
});
