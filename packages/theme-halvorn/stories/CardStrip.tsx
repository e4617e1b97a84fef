import type { ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';

const { spacing } = HvnStyleTokens;

interface CardStripProps {
  /** The room between them. */
  gap?: number;
  children: ReactNode;
}

/** A few cards side by side, from one edge of the page to the other. */
export const CardStrip = ({ gap = spacing.md, children }: CardStripProps) => (
  <ScrollView
    horizontal
    bounces={false}
    overScrollMode="never"
    showsHorizontalScrollIndicator={false}
    style={styles.strip}
    contentContainerStyle={[styles.cards, { gap }]}
  >
    {children}
  </ScrollView>
);

const styles = StyleSheet.create({
  strip: { alignSelf: 'stretch' },
  cards: { paddingHorizontal: spacing.md },
});
