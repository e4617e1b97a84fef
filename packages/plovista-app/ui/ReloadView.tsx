/*
 * Stands in for a whole screen with a failure icon, a heading and one button, centred on the page
 * background. It keeps no state of its own: a press goes straight to `onReload`, and the caller
 * decides when this view gives way to the screen again. StateButton translates the button's label.
 */
import { SafeAreaView } from 'react-native-safe-area-context';
import { createStyleSheet, useStyles } from '../theme/styleSheet';
import { BaseText } from './BaseText';
import { StateButton } from './StateButton';
import { FailureIcon } from './StateIcon';

/** Fills a screen that could not be shown, and offers to load it again. */
export function ReloadView({ onReload, testID }: { onReload: () => void; testID?: string }) {
  const { styles } = useStyles(styleSheet);
  return (
    <SafeAreaView style={styles.page} testID={testID}>
      <FailureIcon />
      <BaseText size="lg" accessibilityRole="header" style={styles.text}>
        Something went wrong !
      </BaseText>
      <StateButton onPress={onReload}>Reload</StateButton>
    </SafeAreaView>
  );
}

const styleSheet = createStyleSheet(({ colors }) => ({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    padding: 24,
    backgroundColor: colors.background,
  },
  text: { marginTop: 12, marginBottom: 24, textAlign: 'center' },
}));
