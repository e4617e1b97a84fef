import { AppTouchable } from '@plovista/ui/touchable/AppTouchable';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

interface DiscButtonProps {
  label: string;
  onPress: () => void;
  testID?: string;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** An icon on a white disc, to be seen on any picture. */
export const DiscButton = ({ label, onPress, testID, style, children }: DiscButtonProps) => (
  <AppTouchable
    testID={testID}
    accessibilityLabel={label}
    onPress={onPress}
    style={({ pressed }) => [styles.disc, style, pressed && styles.pressed]}
  >
    {children}
  </AppTouchable>
);

const styles = StyleSheet.create({
  disc: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    backgroundColor: '#FFFFFF',
    boxShadow: '0 1px 4px rgba(0, 0, 0, 0.12)',
  },
  pressed: { opacity: 0.7 },
});
