/*
 * Sets a title and its value side by side in two halves of equal width, where a long text wraps
 * within its own half, and lets the value be selected for copying.
 */
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { HvnText, type HvnTextProps } from '../../ui/HvnText';

interface AppointmentDetailsProps {
  title: string;
  /**
   * When left out, the title stays and its value is blank; a caller that wants a placeholder
   * passes one.
   */
  description?: string;
  textColor?: HvnTextProps['color'];
}

/** What there is to know of a visit, and what it is. */
export const AppointmentDetails = ({
  title,
  description,
  textColor = 'lightText',
}: AppointmentDetailsProps) => (
  <View style={styles.line}>
    <HvnText style={styles.half}>{title}</HvnText>
    <HvnText face="medium" color={textColor} selectable style={styles.half}>
      {description}
    </HvnText>
  </View>
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'flex-start', gap: HvnStyleTokens.spacing.small },
  half: { flex: 1, lineHeight: HvnStyleTokens.getFontSize(20) },
});
