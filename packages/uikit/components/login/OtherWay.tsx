import { Button } from '@plovista/ui/base/button/Button';
import { PlovistaText } from '@plovista/ui/base/text/PlovistaText';
import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
import { StyleSheet, View } from 'react-native';

interface OtherWayProps {
  question: string;
  /** What the button says. */
  answer: string;
  onPress?: () => void;
}

/** A bar that leads shoppers who are on the wrong page to the right one. */
export function OtherWay({ question, answer, onPress }: OtherWayProps) {
  const { color, spacing } = usePvThemeState();
  return (
    <View
      style={[
        styles.bar,
        { padding: spacing.small, borderRadius: spacing.nano, backgroundColor: color.light },
      ]}
    >
      <PlovistaText status="demiDark">{question}</PlovistaText>
      <Button small status="light" onPress={onPress}>
        {answer}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'center' },
});
