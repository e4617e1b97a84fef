/*
 * Draws a coloured label with an optional icon before white text. A caller's styles are laid over
 * the built-in ones. The block form passes on just the text and the icon's name, so it keeps the
 * default black.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { Icon } from '@plovista/app/ui/Icon';
import { Platform, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { ThemeText } from '../text/ThemeText';

export interface BadgeProps {
  /**
   * A backslash and an n written out as two characters become a line break; a number is turned
   * into text first.
   */
  text?: string | number;
  color?: string;
  iconName?: string;
  style?: StyleProp<ViewStyle>;
  /** The text spans the width. */
  full?: boolean;
  customStyles?: { containerStyle?: StyleProp<ViewStyle>; textStyle?: StyleProp<TextStyle> };
  testId?: string;
}

/** A small coloured label; without a text there is none. */
export function Badge({
  text,
  color = '#000000',
  iconName,
  style,
  full = false,
  customStyles = {},
  testId,
}: BadgeProps) {
  // An empty text and the number 0 both draw nothing, while the text "0" is drawn.
  if (!text) return null;
  // Later styles win: `customStyles.containerStyle` overrides `style`, which overrides `color`.
  // `full` comes last, so it centres the content whatever they say.
  return (
    <View
      style={[
        styles.badge,
        { backgroundColor: color },
        style,
        customStyles.containerStyle,
        full && styles.centered,
      ]}
    >
      <Icon name={iconName} size={10} color="#FFFFFF" />
      <ThemeText
        size="sm"
        color="#FFFFFF"
        testId={testId}
        style={[styles.text, customStyles.textStyle, full && styles.full]}
      >
        {String(text).replaceAll('\\n', '\n')}
      </ThemeText>
    </View>
  );
}

/** The label as a block. */
export const BadgeBlock = ({ attributes }: BlockViewProps<Pick<BadgeProps, 'text' | 'iconName'>>) => (
  <Badge text={attributes.text} iconName={attributes.iconName} />
);

const styles = StyleSheet.create({
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 3,
    borderRadius: 3,
    paddingHorizontal: 4,
    paddingBottom: 2,
    paddingTop: Platform.OS === 'ios' ? 4 : 1,
  },
  centered: { justifyContent: 'center' },
  text: { textAlign: 'center' },
  full: { width: '100%' },
});
