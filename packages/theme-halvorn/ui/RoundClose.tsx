import { CloseButton } from '@plovista/ui/buttons/CloseButton';
import { StyleSheet } from 'react-native';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';

const { color, spacing } = HvnStyleTokens;

/** Closes a sheet from above it, where the page behind is dimmed. */
export const RoundClose = ({ onPress }: { onPress: () => void }) => (
  <CloseButton onPress={onPress} size={18} color={color.white} style={styles.close} iconStyle={styles.ring} />
);

const styles = StyleSheet.create({
  // All that is beside the cross is the page behind, a press on which closes a sheet, too.
  close: { width: '100%', marginBottom: spacing.base },
  ring: {
    width: 32,
    height: 32,
    borderWidth: 1,
    borderRadius: 16,
    borderColor: color.white,
    lineHeight: 30,
    textAlign: 'center',
  },
});
