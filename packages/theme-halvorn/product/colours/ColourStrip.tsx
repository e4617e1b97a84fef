import type { PropsWithChildren } from 'react';
import { ScrollView, StyleSheet, View, type ViewProps } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { HvnText } from '../../ui/HvnText';

const { spacing } = HvnStyleTokens;

/** Swatches in a line, below what they are. */
export const ColourStrip = ({ onLayout, children }: PropsWithChildren<Pick<ViewProps, 'onLayout'>>) => (
  <View style={styles.block} onLayout={onLayout}>
    <HvnText role="heading" face="medium" style={styles.title}>
      Color Options:
    </HvnText>
    <ScrollView
      horizontal
      bounces={false}
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.colours}
    >
      {children}
    </ScrollView>
  </View>
);

const styles = StyleSheet.create({
  block: { gap: spacing.base, paddingVertical: spacing.base },
  title: { paddingHorizontal: spacing.md },
  colours: { gap: spacing.base, paddingHorizontal: spacing.md },
});
