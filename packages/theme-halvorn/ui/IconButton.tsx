import { useTranslate } from '@plovista/app/theme/translations';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { GuardedTouchable } from './GuardedTouchable';

interface IconButtonProps {
  /** What it does, for those who don't see the picture. */
  label: string;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A picture to press, of the size that a finger needs. */
export function IconButton({ label, onPress, style, children }: IconButtonProps) {
  const translate = useTranslate();
  return (
    <GuardedTouchable onPress={onPress} accessibilityLabel={translate(label)} style={[styles.button, style]}>
      {children}
    </GuardedTouchable>
  );
}

const styles = StyleSheet.create({
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
