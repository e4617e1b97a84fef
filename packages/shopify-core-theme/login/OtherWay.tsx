import { ThemeText } from '@plovista/ui/text/ThemeText';
import { AppTouchable } from '@plovista/ui/touchable/AppTouchable';
import { StyleSheet } from 'react-native';

interface OtherWayProps {
  question: string;
  answer: string;
  onPress: () => unknown;
}

/** Leads shoppers who came to the wrong form to the right one. */
export const OtherWay = ({ question, answer, onPress }: OtherWayProps) => (
  <AppTouchable onPress={() => void onPress()} style={styles.line}>
    <ThemeText>{question}</ThemeText>
    <ThemeText fontFamily="medium" color="#427FD1">
      {answer}
    </ThemeText>
  </AppTouchable>
);

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: 5,
    minHeight: 44,
    marginTop: 12,
  },
});
