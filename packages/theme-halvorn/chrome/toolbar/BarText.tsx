import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { GuardedTouchable } from '../../ui/GuardedTouchable';
import { RegularText } from '../../ui/RegularText';

interface BarTextProps {
  children?: string;
  color?: 'pagination2' | 'white';
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

/** A button of a bar that is nothing but a word. */
export const BarText = ({ children, color = 'pagination2', onPress, style }: BarTextProps) => (
  <GuardedTouchable onPress={onPress} activeOpacity={0.3} style={[styles.button, style]}>
    <RegularText size="mini" color={color}>
      {children}
    </RegularText>
  </GuardedTouchable>
);

const styles = StyleSheet.create({
  button: { minHeight: 44, justifyContent: 'center', paddingHorizontal: HvnStyleTokens.spacing.nano },
});
