import { StyleSheet, View } from 'react-native';
import { GuardedTouchable } from '../../ui/GuardedTouchable';
import { HvnText } from '../../ui/HvnText';

interface HeaderRowProps {
  title: string;
  link: string;
  onPress(): void;
  isDisabled?: boolean;
}

/** The title of a section with what else can be done there. */
export const HeaderRow = ({ title, link, onPress, isDisabled = false }: HeaderRowProps) => (
  <View style={styles.row}>
    <HvnText role="heading" face="semiBold" size="md" style={styles.title}>
      {title}
    </HvnText>
    <GuardedTouchable onPress={onPress} childDisable={isDisabled} style={styles.link}>
      <HvnText
        size="small"
        face="medium"
        color={isDisabled ? 'textExLight' : 'primaryBlack'}
        style={styles.text}
      >
        {link}
      </HvnText>
    </GuardedTouchable>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { flexShrink: 1 },
  link: { minHeight: 44, justifyContent: 'center' },
  text: { textDecorationLine: 'underline' },
});
