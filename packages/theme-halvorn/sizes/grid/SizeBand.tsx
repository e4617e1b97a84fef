import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { HvnText } from '../../ui/HvnText';

const { color, spacing } = HvnStyleTokens;

interface SizeBandProps {
  /** An empty one keeps the room: what is around it is being tapped. */
  text?: string;
  children?: ReactNode;
}

/** Says which size the garment will have. */
export const SizeBand = ({ text, children }: SizeBandProps) => (
  <View style={[styles.band, Boolean(text) && styles.filled]}>
    <HvnText size="small" color="textGray" style={styles.text}>
      {text || ' '}
    </HvnText>
    {children}
  </View>
);

const styles = StyleSheet.create({
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.small,
    padding: spacing.base,
    borderRadius: spacing.nano,
  },
  filled: { backgroundColor: color.backgroundYellow },
  text: { flex: 1, lineHeight: 19 },
});
