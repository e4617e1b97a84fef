/*
 * Draws a section's heading in bold between two thin grey lines and marks it as a header for
 * screen readers.
 */
import { StyleSheet, View } from 'react-native';
import { StartText } from '../../text/StartText';

export const SectionTitle = ({ children }: { children: string }) => (
  <View style={styles.bar}>
    <StartText size="md" fontFamily="bold" accessibilityRole="header">
      {children}
    </StartText>
  </View>
);

const styles = StyleSheet.create({
  bar: { padding: 16, borderTopWidth: 1, borderBottomWidth: 1, borderColor: '#E5E7EB' },
});
