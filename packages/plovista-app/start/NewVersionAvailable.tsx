import { Pressable, StyleSheet } from 'react-native';
import { PlovistaRemoteImage } from '../images/PlovistaRemoteImage';
import { dimensions } from '../ui/pageEngineStyles';
import { openAppStore } from './openAppStore';

/** The whole page leads to the app store; there is no way past it. */
export function NewVersionAvailable() {
  return (
    <Pressable
      style={styles.page}
      onPress={openAppStore}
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
