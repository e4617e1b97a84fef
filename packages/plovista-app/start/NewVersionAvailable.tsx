import { logError } from '@plovista/core/log/developerLog';
import { getExtensionSettings } from '@plovista/core/plugins/extensionSettings';
import { openUrl } from '@plovista/platform/links';
import { Platform, Pressable, StyleSheet } from 'react-native';
import { PlovistaRemoteImage } from '../images/PlovistaRemoteImage';
import { dimensions } from '../ui/pageEngineStyles';

async function openStore(): Promise<void> {
  const settings = getExtensionSettings('app-force-update');
  const link = Platform.OS === 'ios' ? settings?.ios_app_link : settings?.android_app_link;
  try {
    if (!link) throw new Error('No store address is configured');
    await openUrl(String(link));
  } catch (error) {
    logError('The app store could not be opened', error);
  }
}

/** The whole page leads to the app store; there is no way past it. */
export function NewVersionAvailable() {
  return (
    <Pressable
      style={styles.page}
      onPress={openStore}
      accessibilityRole="button"
      accessibilityLabel="Update the app"
    >
      <PlovistaRemoteImage name="newversionavailable" resizeMode="contain" style={styles.picture} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#FFFFFF' },
  picture: { width: dimensions.fullWidth, height: dimensions.fullHeight },
});
