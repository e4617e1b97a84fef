import { useTranslate } from '@plovista/app/theme/translations';
import { Icon } from '@plovista/app/ui/Icon';
import { type Insets, type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { AppTouchable } from '../touchable/AppTouchable';

interface CloseButtonProps {
  onPress: () => void;
  /** Of the cross. */
  size?: number;
  color?: string;
  style?: StyleProp<ViewStyle>;
  iconStyle?: StyleProp<TextStyle>;
  hitSlop?: Insets | number;
  testID?: string;
}

/** The cross that closes a dialog, a sheet or a screen. */
export function CloseButton({ size = 24, color = '#1E232C', style, iconStyle, ...button }: CloseButtonProps) {
  const translate = useTranslate();
  return (
    <AppTouchable
      {...button}
      accessibilityLabel={translate('Close')}
      style={({ pressed }) => [styles.button, style, pressed && styles.pressed]}
    >
      <Icon name="x" size={size} color={color} style={iconStyle} />
    </AppTouchable>
  );
}

const styles = StyleSheet.create({
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.6 },
});
