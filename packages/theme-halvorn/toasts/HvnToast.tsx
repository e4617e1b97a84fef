import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';
import { HvnText } from '../ui/HvnText';

const { color, spacing } = HvnStyleTokens;

const sizePrompts = ['Please Select Size First', 'Select Your Garment Size'];
const shortened: Record<string, string> = { 'Copied to clipboard': 'Copied' };

/** How every toast of the app looks: one that asks for a size stands out from the others. */
export function HvnToast({ toastOptions: { message } }: { toastOptions: { message: string } }) {
  const isSizePrompt = sizePrompts.includes(message);
  return (
    <View style={[styles.toast, isSizePrompt && styles.sizePrompt]}>
      <HvnText size="mini" color={isSizePrompt ? 'darkOrange' : 'white'} style={styles.text}>
        {shortened[message] ?? message}
      </HvnText>
    </View>
  );
}

const styles = StyleSheet.create({
  toast: {
    marginBottom: 60,
    marginHorizontal: spacing.md,
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.base,
    borderRadius: spacing.nano,
    backgroundColor: color.black,
  },
  sizePrompt: { marginBottom: 80, borderRadius: 10, backgroundColor: '#FBE1E3' },
  text: { letterSpacing: 0.5, textAlign: 'center' },
});
