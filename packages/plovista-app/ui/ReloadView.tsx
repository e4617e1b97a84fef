import { Pressable } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { createStyleSheet, useStyles } from '../theme/styleSheet';
import { BaseText } from './BaseText';

/** Fills a screen that could not be shown, and offers to load it again. */
export function ReloadView({ onReload, testID }: { onReload: () => void; testID?: string }) {
  const { styles, theme } = useStyles(styleSheet);
  return (
    <SafeAreaView style={styles.page} testID={testID}>
      <BaseText size="xl" fontFamily="bold" accessibilityRole="header">
        Something went wrong !
      </BaseText>
      <Pressable
        style={styles.button}
        onPress={onReload}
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
