/*
 * Draws a tile that starts the login by Google when pressed. The tile keeps no state of its own:
 * while the page state says that this login is loading, it shows a spinner and takes no further
 * press.
 */
import { useAction } from '@plovista/app/actions/useAction';
import { useTranslate } from '@plovista/app/theme/translations';
import { usePageState } from '@plovista/core/state/pageState';
import { Google } from '@plovista/core-theme/icons';
import { AppTouchable } from '@plovista/ui/touchable/AppTouchable';
import { ActivityIndicator, StyleSheet } from 'react-native';

/** Offers the login by Google beside those of other services, below a login form. */
export function GoogleTile() {
  // The tile shows just an icon, so the translated label is what a screen reader can announce.
  const translate = useTranslate();
  const onAction = useAction();
  // A flag that was never set counts as not loading.
  const isLoading = usePageState((state) => state.googleLoginLoading === true);
  return (
    <AppTouchable
      accessibilityRole="button"
      accessibilityLabel={translate('Continue with Google')}
      aria-busy={isLoading}
      disabled={isLoading}
      onPress={() => void onAction({ action: 'LOGIN_USER_VIA_GOOGLE' })}
      style={styles.tile}
    >
      {isLoading ? <ActivityIndicator size="small" color="#4285F4" /> : <Google width={20} height={20} />}
    </AppTouchable>
  );
}

/**
 * The minimum height keeps the tile from shrinking when the icon gives way to the spinner.
 */
const styles = StyleSheet.create({
  tile: {
    flex: 1,
    minHeight: 56,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 8,
    borderColor: '#E8ECF4',
  },
});
