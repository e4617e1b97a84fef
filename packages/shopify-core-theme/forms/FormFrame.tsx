import { KeyboardWrapper } from '@plovista/app/page/KeyboardWrapper';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** Keeps a form clear of the screen's edges, and of the keyboard. */
export const FormFrame = ({ children }: { children: ReactNode }) => (
  <KeyboardWrapper insideKeyboardAvoidingView keyboardVerticalOffset={80} style={styles.frame}>
    <View style={styles.form}>{children}</View>
  </KeyboardWrapper>
);

const styles = StyleSheet.create({
  // As high as the form, so that pages can centre it.
  frame: { flexShrink: 1 },
  form: { padding: 16 },
});
