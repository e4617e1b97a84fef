import type { ReactNode } from 'react';
import { KeyboardAvoidingView, Platform, StyleSheet } from 'react-native';

export interface KeyboardWrapperProps {
  insideKeyboardAvoidingView?: boolean;
  keyboardVerticalOffset?: number;
  children?: ReactNode;
}

/** Keeps the content clear of the keyboard. A browser does that by itself. */
export function KeyboardWrapper({
  insideKeyboardAvoidingView = false,
  keyboardVerticalOffset = 0,
  children,
}: KeyboardWrapperProps) {
  if (!insideKeyboardAvoidingView) return children;
  return (
    <KeyboardAvoidingView
      enabled
      behavior={Platform.OS === 'ios' ? 'padding' : 'height'}
      keyboardVerticalOffset={keyboardVerticalOffset}
      style={styles.fill}
    >
      {children}
    </KeyboardAvoidingView>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
