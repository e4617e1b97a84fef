import { useTranslate } from '@plovista/app/theme/translations';
import { Button } from '@plovista/ui/base/button/Button';
import { PlovistaText } from '@plovista/ui/base/text/PlovistaText';
import { ActivityIndicator, type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';

export interface AddButtonStyles {
  container?: StyleProp<ViewStyle>;
  text?: StyleProp<TextStyle>;
}

interface AddButtonProps {
  text: string;
  isBusy: boolean;
  onPress?: () => void;
  customStyles?: AddButtonStyles;
}

const Spinner = () => <ActivityIndicator size="small" color="#1B1B1B" style={styles.spinner} />;

/** What stands in the counter's place while there is nothing to count. */
export function AddButton({ text, isBusy, onPress, customStyles = {} }: AddButtonProps) {
  const translate = useTranslate();
  return (
    <Button
      small
      status="white"
      onPress={onPress}
      accessoryLeft={isBusy ? Spinner : undefined}
      accessibilityLabel={translate(text)}
      wholeContainerStyle={[styles.button, customStyles.container]}
      style={styles.label}
    >
      <PlovistaText
        category="smallButtonText"
        numberOfLines={1}
        testId="stepper-add"
        style={customStyles.text}
      >
        {text}
      </PlovistaText>
    </Button>
  );
}

const styles = StyleSheet.create({
  button: { flex: 1, padding: 2, borderWidth: 0 },
  label: { flexShrink: 1 },
  spinner: { marginEnd: 2, transform: [{ scale: 0.7 }] },
});
