import type { SocialButton } from '@plovista/shopify/hooks/login/useSocialButtons';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { StyleSheet, View } from 'react-native';

/** The ways in that plug-ins offer. */
export function SocialLogin({ socialButtons = [] }: { socialButtons?: SocialButton[] }) {
  if (socialButtons.length === 0) return null;
  return (
    <View style={styles.section}>
      <View style={styles.divider}>
        <View style={styles.rule} />
        <ThemeText color="#6A707C">Continue with</ThemeText>
        <View style={styles.rule} />
      </View>
      <View style={styles.buttons}>
        {socialButtons.map(({ name, component: SignInButton }) => (
          <SignInButton key={name} />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 16, marginTop: 28 },
  divider: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  rule: { flex: 1, height: 1, backgroundColor: '#E8ECF4' },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 12 },
});
