import { Icon } from '@plovista/app/ui/Icon';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { styles as scale } from '../styles';
import { ThemeText } from '../text/ThemeText';

export interface CaptionProps {
  caption?: string;
  captionIcon?: string;
  color?: string;
  fontSize?: number;
  style?: StyleProp<TextStyle>;
}

/** The small line below a field. */
export function Caption({ caption, captionIcon, color, fontSize = scale.size.sm, style }: CaptionProps) {
  if (!caption) return null;
  return (
    <View style={styles.line}>
      <Icon name={captionIcon} size={fontSize} color={color} />
      <ThemeText color={color} style={[styles.text, { fontSize, lineHeight: 1.4 * fontSize }, style]}>
        {caption}
      </ThemeText>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 4, marginTop: 4 },
  text: { flexShrink: 1 },
});
