/*
 * Draws one pressable chip for each value of each option of a product, in a row that wraps. The
 * chips keep no state: what is chosen comes in through selectedOptions, and a press hands the new
 * choice to setOptions, so the highlight moves once the owner passes the changed selection back.
 */
import type { useProductVariations } from '@plovista/shopify/hooks/options/useProductVariations';
import { choiceState } from '@plovista/ui/selection/choiceState';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { AppTouchable } from '@plovista/ui/touchable/AppTouchable';
import { hitArea } from '@plovista/ui/touchable/hitArea';
import { StyleSheet, View } from 'react-native';
import type { ProductCardAttributes } from './cardProps';

interface VariantChipsProps
  extends Pick<ReturnType<typeof useProductVariations>, 'options' | 'selectedOptions' | 'setOptions'> {
  /**
   * Must be an object, even an empty one, because its fields are read directly.
   */
  customStyles: NonNullable<ProductCardAttributes['__plovistaCustomStyles']>;
}

/** The sizes and other options of a product, to choose from on its card. */
export const VariantChips = ({ options, selectedOptions, setOptions, customStyles }: VariantChipsProps) => (
  <View style={styles.chips}>
    {options.flatMap(({ id: option, values }) =>
      values.map(({ id: value }) => {
        // Both sides are ids: with selectedOptions at { Size: 'M' }, the chip M under Size is
        // chosen and S is not. A press passes the one changed option, so setOptions has to keep
        // the others.
        const isSelected = selectedOptions[option] === value;
        return (
          <AppTouchable
            key={`${option} ${value}`}
            accessibilityLabel={`${option} ${value}`}
            {...choiceState(isSelected)}
            hitSlop={hitArea(28)}
            onPress={() => setOptions({ [option]: value })}
            style={[
              styles.chip,
              isSelected ? styles.selected : styles.plain,
              isSelected ? customStyles.variantItemSelected : customStyles.variantItem,
            ]}
          >
            <ThemeText size="sm" numberOfLines={1} style={customStyles.variantText}>
              {value}
            </ThemeText>
          </AppTouchable>
        );
      }),
    )}
  </View>
);

/**
 * The chip's height of 28 is also the number given to hitArea, so the two should change together.
 */
const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 6, paddingTop: 4 },
  chip: {
    minWidth: 32,
    maxWidth: '100%',
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 8,
    borderColor: '#1B1B1B',
  },
  selected: { borderWidth: 1.5 },
  plain: { borderWidth: 1, opacity: 0.6 },
});
