/*
 * Draws the remote image named APP_TITLE_IMAGE centred above a thin border, fitted whole into 150
 * by 50. It takes no props and isn't exposed to screen readers as an element.
 */
import { PlovistaRemoteImage } from '@plovista/app/images/PlovistaRemoteImage';
import { StyleSheet, View } from 'react-native';

/** The shop's name above the page of thanks. */
export const OrderSuccessHeader = () => (
  <View style={styles.header}>
    <PlovistaRemoteImage name="APP_TITLE_IMAGE" resizeMode="contain" accessible={false} style={styles.name} />
  </View>
);

const styles = StyleSheet.create({
  header: { alignItems: 'center', padding: 12, borderBottomWidth: 1, borderBottomColor: '#E5E7EB' },
  name: { width: 150, height: 50 },
});
