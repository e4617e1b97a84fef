/*
 * Draws a round white button of a given size around whatever icon it is handed. The look is a
 * plain function of the size, so other code can draw the same disc without the button.
 */
import { AppTouchable } from '@plovista/ui/touchable/AppTouchable';
import { hitArea } from '@plovista/ui/touchable/hitArea';
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

interface DiscButtonProps {
  label: string;
  onPress: () => void;
  /**
   * Sets the disc and feeds its touch area; at 44, the default, the radius is 22.
   */
  size?: number;
  testID?: string;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A white disc, to be seen on any picture. */
export const discLook = (size: number): ViewStyle => ({
  width: size,
  height: size,
  alignItems: 'center',
  justifyContent: 'center',
  borderRadius: size / 2,
  backgroundColor: '#FFFFFF',
  boxShadow: '0 1px 4px rgba(0, 0, 0, 0.12)',
});

/** An icon on a white disc. */
export const DiscButton = ({ label, onPress, size = 44, testID, style, children }: DiscButtonProps) => (
  <AppTouchable
    testID={testID}
    accessibilityLabel={label}
    onPress={onPress}
    hitSlop={hitArea(size, size)}
    style={({ pressed }) => [discLook(size), style, pressed && { opacity: 0.7 }]}
  >
    {children}
  </AppTouchable>
);
