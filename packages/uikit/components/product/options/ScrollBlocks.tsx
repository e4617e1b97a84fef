import { PlainPicture } from '@plovista/app/images/PlainPicture';
import { useTranslate } from '@plovista/app/theme/translations';
import { Icon } from '@plovista/app/ui/Icon';
import { useFilter } from '@plovista/core/hooks/drawing';
import { Images } from '@plovista/core-theme/images';
import { AppImage } from '@plovista/ui/base/images/AppImage';
import { PlovistaText } from '@plovista/ui/base/text/PlovistaText';
import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
import { AppTouchable } from '@plovista/ui/base/touchable/AppTouchable';
import { choiceState } from '@plovista/ui/selection/choiceState';
import { allStyles } from './allStyles';
import type { VariationStyles } from './variationValue';

declare module '@plovista/core/hooks/points' {
  interface Filters {
    /** What stands on a value of an option, such as a size. */
    'product-detail-page-variation-title': (title: string) => string;
  }
}

interface ChipAttributes {
  /** The value's id. */
  key: string;
  /** Its name. */
  variation: string;
  /** "color", "image" or anything else for a text. */
  variationType?: string;
  imageUrl?: string;
  /** The id of the chosen value. */
  selectedItem?: string;
  /** Shown crossed out; it can be chosen all the same. */
  disabled?: boolean;
  __plovistaCustomStyles?: VariationStyles;
}

interface ScrollBlocksProps {
  attributes: ChipAttributes;
  clientId?: string;
  testId?: string;
  onChange?: (chosen: ChipAttributes) => void;
}

/** One value of an option, to be chosen. */
export function ScrollBlocks({ attributes, clientId = '', testId, onChange }: ScrollBlocksProps) {
  const { key, variation, variationType, imageUrl, disabled } = attributes;
  const { variation_block: custom = {} } = attributes.__plovistaCustomStyles ?? {};
  const theme = usePvThemeState();
  const translate = useTranslate();
  const looks = allStyles(theme);
  const title = useFilter('product-detail-page-variation-title', variation);
  const isSelected = attributes.selectedItem === key;
  const colour = variation.toLowerCase();
  const isColour = variationType === 'color';
  const isPicture = variationType === 'image' && Boolean(imageUrl);
  const isCrossed = Boolean(disabled) && !isColour && !isPicture;

  const look = isColour
    ? [looks.colour, { backgroundColor: colour }]
    : [
        isPicture ? looks.pictureChip : looks.chip,
        isCrossed && looks.muted,
        isSelected && [looks.selected, custom.variation_item_selected_container],
      ];
  const textColor = isSelected
    ? (custom.variation_item_text_selected?.color ?? theme.color.primary)
    : '#1B1B1B';
  return (
    <AppTouchable
      {...choiceState(isSelected)}
      clientId={`${clientId}-${key}`}
      testId={testId}
      accessibilityLabel={isCrossed ? `${title}, ${translate('Out of Stock')}` : title}
      onPress={() => {
        if (!isSelected) onChange?.(attributes);
      }}
      style={look}
    >
      {isColour && isSelected && (
        <Icon name="check" size={20} color={colour === 'white' ? theme.color.dark : theme.color.white} />
      )}
      {isPicture && <AppImage uri={imageUrl} resizeMode="cover" style={looks.picture} />}
      {!isColour && !isPicture && <PlovistaText style={{ color: textColor }}>{title}</PlovistaText>}
      {isCrossed && <PlainPicture source={Images.cross_line} resizeMode="stretch" style={looks.cross} />}
    </AppTouchable>
  );
}
