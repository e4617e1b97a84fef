import type { ReactNode } from 'react';
import { KeyboardAvoidingView, Platform, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

export interface KeyboardWrapperProps {
  insideKeyboardAvoidingView?: boolean;
  keyboardVerticalOffset?: number;
  /** By default it fills its place. */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Keeps the content clear of the keyboard. A browser does that by itself. */
export function KeyboardWrapper({
  insideKeyboardAvoidingView = false,
  keyboardVerticalOffset = 0,
  style = styles.fill,
  children,
}: KeyboardWrapperProps) {
  if (!insideKeyboardAvoidingView) return children;
  return (
    <KeyboardAvoidingView
      enabled
      behavior={Platform.OS === 'ios' ? 'padding' : 'height'}
      keyboardVerticalOffset={keyboardVerticalOffset}
      style={style}
    >
      {children}
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
