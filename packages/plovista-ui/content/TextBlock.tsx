import type { BlockViewProps } from '@plovista/app/types';
import { StyleSheet, View } from 'react-native';
import { ThemeText } from '../text/ThemeText';

/** A section of a page: a title and HTML. */
export function TextBlock({ attributes }: BlockViewProps<{ blockTitle?: string; content?: string }>) {
  const { blockTitle, content } = attributes;
  if (!content) return null;
  return (
    <View style={styles.section}>
      {blockTitle ? (
        <ThemeText size="md" fontFamily="medium" accessibilityRole="header">
          {blockTitle}
        </ThemeText>
      ) : null}
      <ThemeText html>{String(content).trim() || content}</ThemeText>
    </View>
  );
}

const styles = StyleSheet.create({ section: { padding: 12, gap: 8, backgroundColor: '#FFFFFF' } });
