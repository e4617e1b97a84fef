import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** Keeps a form clear of the screen's edges. */
export const FormFrame = ({ children }: { children: ReactNode }) => (
  <View style={styles.form}>{children}</View>
);

const styles = StyleSheet.create({ form: { padding: 16 } });
