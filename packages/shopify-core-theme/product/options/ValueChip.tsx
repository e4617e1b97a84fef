/*
 * Draws one value of an option as a chip, either as text or as a disc with a picture or a colour.
 * The parent supplies three flags: `isSelected` fills the chip dark, while the other two decide
 * whether it is crossed out and whether it can be pressed. `ValueChip` picks the form by the
 * option's `type` and hands a swatch's fields on to `SwatchDisc`.
 */
import { PlainPicture } from '@plovista/app/images/PlainPicture';
import { PlovistaImage } from '@plovista/app/images/PlovistaImage';
import { useTranslate } from '@plovista/app/theme/translations';
import type { VariationOption } from '@plovista/shopify/hooks/options/variationConvertor';
import { choiceState } from '@plovista/ui/selection/choiceState';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { AppTouchable } from '@plovista/ui/touchable/AppTouchable';
import { StyleSheet, View } from 'react-native';
import { Images } from '../../images';

/** What plug-ins may add: a picture or a colour to show in the text's place. */
interface Swatch {
  key?: string;
  type?: string;
  imageUrl?: string;
  colorCode?: string;
}

export type OptionValue = VariationOption['options'][number] &
  Swatch & {
    isSelected: boolean;
    /** Some variant has it, together with the rest of the choice. */
    isAvailable: boolean;
    /** Such a variant can be bought. */
    isLeft: boolean;
  };

interface ValueChipProps {
  option: OptionValue;
  onPress: () => void;
  testID: string;
}

/** A value of an option. What is sold out is crossed out, and can be looked at all the same. */
export function ValueChip({ option, onPress, testID }: ValueChipProps) {
  const { value, isSelected, isAvailable, isLeft } = option;
  const translate = useTranslate();
  const isSwatch = option.type === 'color-swatch';
  // There are two grades. A value that is not available is crossed out and disabled; one that is
  // available but not left is crossed out and still takes a press. In both cases the label says
  // so, as in "XL, Out of Stock", because the line itself is only a picture.
  const isCrossed = !isAvailable || !isLeft;
  // Counts only while the chip isn't selected; a selected one has white text on its dark fill,
  // crossed out or not.
  const textColor = isCrossed ? '#A9AEB7' : '#4F4F4F';
  return (
    <AppTouchable
      {...choiceState(isSelected)}
      testID={testID}
      accessibilityLabel={isCrossed ? `${value}, ${translate('Out of Stock')}` : value}
      disabled={!isAvailable}
      onPress={onPress}
      style={({ pressed }) => [
        styles.chip,
        isSwatch && styles.round,
        isSelected && styles.selected,
        pressed && styles.pressed,
      ]}
    >
      {isSwatch ? (
        <SwatchDisc {...option} />
      ) : (
        <ThemeText color={isSelected ? '#FFFFFF' : textColor}>{value}</ThemeText>
      )}
      {isCrossed && <PlainPicture source={Images.cross_line} resizeMode="stretch" style={styles.cross} />}
    </AppTouchable>
  );
}

function SwatchDisc({ imageUrl, colorCode = '' }: Swatch) {
  // A picture wins over a colour when both are given.
  if (imageUrl) return <PlovistaImage source={{ uri: imageUrl }} style={styles.disc} />;
  // Colour names are lowered, so 'Red' becomes 'red', since React Native knows them in lower case
  // only. Hex codes pass through unchanged.
  const backgroundColor = colorCode.includes('#') ? colorCode : colorCode.toLowerCase();
  return <View style={[styles.disc, { backgroundColor }]} />;
}

/**
 * The disc of 36 in a round chip of 44 leaves (44 - 36) / 2 = 4 points on each side, border
 * included, and that ring is where a selected swatch shows its dark fill. `overflow` clips the
 * cross line to the chip's rounded corners.
 */
const styles = StyleSheet.create({
  chip: {
    minWidth: 44,
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 14,
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: '#A9AEB7',
    borderRadius: 6,
    backgroundColor: '#FFFFFF',
  },
  round: { width: 44, height: 44, paddingHorizontal: 0, borderRadius: 22 },
  selected: { borderColor: '#1b1b1b', backgroundColor: '#1b1b1b' },
  pressed: { opacity: 0.7 },
  disc: { width: 36, height: 36, borderRadius: 18 },
  cross: { position: 'absolute', top: 0, start: 0, width: '100%', height: '100%' },
});
