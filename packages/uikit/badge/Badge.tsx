import { Icon } from '@plovista/app/ui/Icon';
import { PlovistaText } from '@plovista/ui/base/text/PlovistaText';
import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
import { paletteColor } from '@plovista/ui/base/theme/paletteColor';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';

export interface BadgeProps {
  text?: string | number | boolean;
  /** An entry of the palette, which colours the badge. */
  status?: string;
  iconName?: string;
  style?: StyleProp<ViewStyle>;
  /** The text spans the width. */
  full?: boolean;
  /** `textStyle` takes the place of the text's own look. */
  customStyles?: { containerStyle?: StyleProp<ViewStyle>; textStyle?: StyleProp<TextStyle> };
}

/** A small coloured label; without a text there is none. */
export function Badge({ text, status, iconName, style, full = false, customStyles = {} }: BadgeProps) {
  const { color, font } = usePvThemeState();
  if (!text) return null;
  const backgroundColor = paletteColor(color, status) ?? color.primary;
  return (
    <View
      style={[styles.badge, { backgroundColor }, full && styles.centered, style, customStyles.containerStyle]}
    >
      <Icon name={iconName} size={font.size.mini} color={color.white} />
      <PlovistaText
        category="highlighter2"
        status="white"
        style={customStyles.textStyle ?? [styles.text, full && styles.full]}
      >
        {String(text).replaceAll('\\n', '\n')}
      </PlovistaText>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 3,
    borderRadius: 3,
    paddingHorizontal: 4,
    paddingVertical: 1,
  },
  centered: { alignSelf: 'stretch', justifyContent: 'center' },
  text: { flexShrink: 1 },
  full: { flexGrow: 1, textAlign: 'center' },
});
