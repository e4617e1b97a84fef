import { StyleSheet, View } from 'react-native';
import { ThemeText } from '../text/ThemeText';
import type { KitViewProps } from '../types';

interface NoticeAttributes {
  message?: string;
  color?: string;
  textColor?: string;
}

/** A coloured strip across the page that says something. */
export function TextNotice({ attributes }: KitViewProps<NoticeAttributes>) {
  const { message, color = '#0F172A', textColor = '#FFFFFF' } = attributes;
  if (!message) return null;
  return (
    <View style={[styles.strip, { backgroundColor: color }]}>
      <ThemeText
        size={message.length > 30 ? 'base' : 'md'}
        color={textColor}
        numberOfLines={2}
        style={styles.message}
      >
        {message}
      </ThemeText>
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { width: '100%', paddingVertical: 10, paddingHorizontal: 16 },
  message: { textAlign: 'center' },
});
