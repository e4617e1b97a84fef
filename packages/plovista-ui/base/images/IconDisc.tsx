/*
 * Centres a 20 point icon on a round 40 point disc; the caller's style comes last and so wins over
 * the disc's own.
 */
import { Icon } from '@plovista/app/ui/Icon';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

interface IconDiscProps {
  name: string;
  /**
   * Six-digit hex, because the disc appends `40` as alpha: #2FA478 becomes #2FA47840, a quarter
   * opaque.
   */
  color: string;
  style?: StyleProp<ViewStyle>;
}

/** An icon on a disc of its own colour. */
export const IconDisc = ({ name, color, style }: IconDiscProps) => (
  <View style={[styles.disc, { backgroundColor: `${color}40` }, style]}>
    <Icon name={name} size={20} color={color} />
  </View>
);

const styles = StyleSheet.create({
  disc: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center', borderRadius: 20 },
});
