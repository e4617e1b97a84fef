import { useTranslate } from '@plovista/app/theme/translations';
import { Icon } from '@plovista/app/ui/Icon';
import { Button } from '@plovista/ui/base/button/Button';
import { PlovistaText } from '@plovista/ui/base/text/PlovistaText';
import { hitArea } from '@plovista/ui/touchable/hitArea';
import {
  type ColorValue,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';

export interface CounterStyles {
  buttons?: StyleProp<ViewStyle>;
  counter_text_container?: StyleProp<ViewStyle>;
  counter_text?: StyleProp<TextStyle>;
}

interface CounterProps {
  shown: number | string;
  color: ColorValue;
  isLarge: boolean;
  onLess: () => void;
  onMore: () => void;
  customStyles: CounterStyles;
}

/** One less, the count, one more. */
export function Counter({ shown, color, isLarge, onLess, onMore, customStyles }: CounterProps) {
  const translate = useTranslate();
  const button = (icon: 'minus' | 'plus', label: string, onPress: () => void) => (
    <Button
      status="light"
      small={!isLarge}
      baseSize={isLarge}
      onPress={onPress}
      accessibilityLabel={translate(label)}
      testId={`stepper-${icon}`}
      hitSlop={isLarge ? hitArea(48) : hitArea(33, 26)}
      wholeContainerStyle={[styles.button, isLarge && styles.largeButton, customStyles.buttons]}
    >
      <Icon name={icon} size={14} color={String(color)} />
    </Button>
  );
  return (
    <>
      {button('minus', 'One less', onLess)}
      <View style={[styles.count, customStyles.counter_text_container]} accessibilityLiveRegion="polite">
        <PlovistaText
          category="smallButtonText"
          testId="quantity-count"
          style={[styles.text, customStyles.counter_text]}
        >
          {String(shown)}
        </PlovistaText>
      </View>
      {button('plus', 'One more', onMore)}
    </>
  );
}

const styles = StyleSheet.create({
  button: { width: 26, padding: 0, borderWidth: 0, borderRadius: 5 },
  largeButton: { width: 50 },
  count: { flex: 1, justifyContent: 'center' },
  text: { textAlign: 'center' },
});
