import { StyleSheet } from 'react-native';
import { HvnText } from '../../ui/HvnText';

export const SectionTitle = ({ isCentred, children }: { isCentred?: boolean; children: string }) => (
  <HvnText accessibilityRole="header" size={48} style={[styles.title, isCentred && styles.centred]}>
    {children}
  </HvnText>
);

const styles = StyleSheet.create({
  title: { marginBottom: 24, lineHeight: 56 },
  centred: { textAlign: 'center' },
});
