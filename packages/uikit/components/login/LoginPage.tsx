import { AppImage } from '@plovista/ui/base/images/AppImage';
import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

interface LoginPageProps {
  /** The address of the shop's logo. */
  logoUrl?: string;
  /** What is filled in. */
  children: ReactNode;
  /** What else there is, down to the end of the page. */
  below?: ReactNode;
}

/** A page on which a shopper says who he is. */
export function LoginPage({ logoUrl, children, below }: LoginPageProps) {
  const { color, spacing } = usePvThemeState();
  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      style={{ backgroundColor: color.white }}
      contentContainerStyle={styles.page}
    >
      <View style={{ padding: spacing.base }}>
        {logoUrl ? (
          <AppImage
            uri={logoUrl}
            accessible={false}
            resizeMode="contain"
            style={[styles.logo, { marginVertical: spacing.md }]}
          />
        ) : null}
        {children}
      </View>
      {below}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1, justifyContent: 'space-between' },
  logo: { width: '50%', height: 80, alignSelf: 'center' },
});
