/*
 * Draws a row with an icon at its start and a text that takes the rest of the width. The
 * attributes give the content and the icon's colour, while `looks.text` comes after the row's own
 * text style and wins where both set the same property.
 */
import { Icon } from '@plovista/app/ui/Icon';
import { StyleSheet, View } from 'react-native';
import { ThemeText } from '../text/ThemeText';
import type { KitViewProps, TextLooks } from '../types';

export interface TextListAttributes {
  text?: string;
  iconName?: string;
  iconColor?: string;
}

interface TextListProps extends KitViewProps<TextListAttributes> {
  looks?: TextLooks<'text'>;
}

/** One line of a list. */
export const TextList = ({
  attributes: { text, iconName, iconColor = '#4F4F4F' },
  looks = {},
}: TextListProps) => (
  <View style={styles.line}>
    <Icon name={iconName} size={16} color={iconColor} style={styles.icon} />
    <ThemeText style={[styles.text, looks.text]}>{text}</ThemeText>
  </View>
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', backgroundColor: '#FFFFFF', paddingVertical: 2, paddingHorizontal: 12 },
  icon: { marginEnd: 8 },
  text: { flex: 1 },
});
