import { Icon } from '@plovista/app/ui/Icon';
import { StyleSheet, View } from 'react-native';

/** Where else the shop is to be found. */
export const SocialLinkBar = () => (
  <View style={styles.bar}>
    <View accessible accessibilityRole="image" accessibilityLabel="Instagram">
      <Icon name="instagram" color="#1B1B1B" />
    </View>
    <View accessible accessibilityRole="image" accessibilityLabel="Facebook">
      <Icon name="facebook" color="#1B1B1B" />
    </View>
  </View>
);

const styles = StyleSheet.create({
  bar: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-evenly',
    padding: 6,
    backgroundColor: '#FFFFFF',
  },
});
