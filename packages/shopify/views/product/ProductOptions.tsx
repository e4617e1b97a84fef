import { choiceState } from '@plovista/ui/selection/choiceState';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { AppTouchable } from '@plovista/ui/touchable/AppTouchable';
import { ScrollView, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import Svg, { Line } from 'react-native-svg';

export interface OptionValue {
  key: string;
  /** What is shown and compared. */
  value: string;
}

/** What takes the place of its own styles. */
export interface OptionsLook {
  name?: TextStyle;
  value?: ViewStyle;
  valueText?: TextStyle;
  selected?: ViewStyle;
  selectedText?: TextStyle;
  unavailable?: ViewStyle;
  unavailableText?: TextStyle;
}

export interface ProductOptionsProps<Option extends OptionValue> {
  /** The option's title, such as "Size". */
  name: string;
  options: readonly Option[];
  selectedOption?: string;
  isOptionAvailable: (value: string) => boolean;
  setOption: (option: Option) => void;
  look?: OptionsLook;
}

/** The values of one option of a product, of which one is chosen. */
export const ProductOptions = <Option extends OptionValue>({
  name,
  options,
  selectedOption,
  isOptionAvailable,
  setOption,
  look = {},
}: ProductOptionsProps<Option>) => (
  <View style={styles.section}>
    <ThemeText size="lg" fontFamily="medium" style={[styles.name, look.name]}>
      {name}
    </ThemeText>
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.values}>
      {options.map((option) => (
        <ValueBox
          key={option.key}
          value={option.value}
          isSelected={option.value === selectedOption}
          isAvailable={isOptionAvailable(option.value)}
          onPress={() => setOption(option)}
          look={look}
        />
      ))}
    </ScrollView>
  </View>
);

export default ProductOptions;

interface ValueBoxProps {
  value: string;
  isSelected: boolean;
  isAvailable: boolean;
  onPress: () => void;
  look: OptionsLook;
}

function ValueBox({ value, isSelected, isAvailable, onPress, look }: ValueBoxProps) {
  const color = isAvailable ? '#4F4F4F' : '#A9AEB7';
  return (
    <AppTouchable
      {...choiceState(isSelected)}
      accessibilityLabel={value}
      disabled={!isAvailable}
      onPress={onPress}
      style={({ pressed }) => [
        styles.value,
        look.value,
        isSelected && [styles.selected, look.selected],
        !isAvailable && look.unavailable,
        pressed && styles.pressed,
      ]}
    >
      <ThemeText
        color={isSelected ? '#FFFFFF' : color}
        style={[look.valueText, isSelected && look.selectedText, !isAvailable && look.unavailableText]}
      >
        {value}
      </ThemeText>
      {!isAvailable && <Strike />}
    </AppTouchable>
  );
}

/** From corner to corner, however long the text below it is. */
const Strike = () => (
  <Svg width="100%" height="100%" style={StyleSheet.absoluteFill} pointerEvents="none">
    <Line x1="0%" y1="100%" x2="100%" y2="0%" stroke="#A9AEB7" strokeWidth={1} />
  </Svg>
);

const styles = StyleSheet.create({
  section: { gap: 10, paddingVertical: 12, backgroundColor: '#FFFFFF' },
  name: { alignSelf: 'flex-start', paddingHorizontal: 16 },
  values: { gap: 8, paddingHorizontal: 16 },
  value: {
    minWidth: 44,
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 14,
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: '#A9AEB7',
    borderRadius: 6,
  },
  selected: { borderColor: '#1b1b1b', backgroundColor: '#1b1b1b' },
  pressed: { opacity: 0.7 },
});
