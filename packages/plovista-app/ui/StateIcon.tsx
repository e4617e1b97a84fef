import { StyleSheet, View } from 'react-native';
import { Icon } from './Icon';
import { color, font } from './pageEngineStyles';

/** What has become of a page or a list, as an icon on a light ground of its colour. */
export const StateIcon = ({ name, tint }: { name: string; tint: string }) => (
  <View style={[styles.circle, { backgroundColor: `${tint}20` }]}>
    <Icon name={name} size={font.size.xxl} color={tint} />
  </View>
);

export const FailureIcon = ({ name }: { name?: string }) => (
  <StateIcon name={name || 'cloud-off'} tint={color.danger} />
);

const styles = StyleSheet.create({
  circle: {
    padding: 24,
    width: 76,
    height: 76,
    borderRadius: 38,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
