import { loadInititalConfig } from '@plovista/core/config/appConfig';
import type { RemoteAppConfig } from '@plovista/core/types';
import { Pressable } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { createStyleSheet, useStyles } from '../theme/styleSheet';
import { BaseText } from '../ui/BaseText';

/** Shown when the app could not load what it needs to start. */
export function ErrorPage({ config }: { config: RemoteAppConfig }) {
  const { styles, theme } = useStyles(styleSheet);
  return (
    <SafeAreaView style={styles.page} testID={config.errorType}>
      <BaseText size="xl" fontFamily="bold" accessibilityRole="header">
        Something went wrong !
      </BaseText>
      <Pressable
        style={styles.button}
        onPress={() => void loadInititalConfig()}
        accessibilityRole="button"
        accessibilityLabel="Reload"
      >
        <BaseText size="md" fontFamily="medium" color={theme.colors.primaryButtonText}>
          Reload
        </BaseText>
      </Pressable>
    </SafeAreaView>
  );
}

const styleSheet = createStyleSheet(({ colors, borderRadii }) => ({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 24,
    padding: 24,
    backgroundColor: colors.background,
  },
  button: {
    minHeight: 48,
    minWidth: 160,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: borderRadii.md,
    backgroundColor: colors.primaryButtonBackground,
  },
}));
