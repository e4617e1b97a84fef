import { Icon } from '@plovista/app/ui/Icon';
import { useFollowing } from '@plovista/core/state/useFollowing';
import { entriesOf, type ListAttribute } from '@plovista/core/template/toList';
import { PlovistaText } from '@plovista/ui/base/text/PlovistaText';
import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
import { AppTouchable } from '@plovista/ui/base/touchable/AppTouchable';
import { BottomSheet } from '@plovista/ui/modal/BottomSheet';
import { choiceState } from '@plovista/ui/selection/choiceState';
import { useState } from 'react';
import { View } from 'react-native';
import { allStyles } from './allStyles';
import type { VariationValue } from './variationValue';

interface SelectBlockProps {
  attributes: {
    variation?: ListAttribute<VariationValue>;
    /** The id of the chosen value. */
    selectedItem?: string;
  };
  onChange?: (chosen: { variation: string; key: string; selectedItem?: string }) => void;
}

/** The values of an option whose names are long, in a sheet. */
export function SelectBlock({ attributes, onChange }: SelectBlockProps) {
  const { variation, selectedItem } = attributes;
  const values = entriesOf(variation);
  const theme = usePvThemeState();
  const looks = allStyles(theme);
  const [isOpen, setOpen] = useState(false);
  const [chosen, setChosen] = useFollowing(selectedItem);
  const choose = ({ id, variationName }: VariationValue) => {
    if (id === chosen) return;
    setChosen(id);
    setOpen(false);
    onChange?.({ variation: variationName, key: id, selectedItem });
  };
  return (
    <>
      <AppTouchable onPress={() => setOpen(!isOpen)} style={looks.selectLine}>
        <PlovistaText style={shrinking}>
          {values.find(({ id }) => id === chosen)?.variationName ?? 'Select a varient'}
        </PlovistaText>
        <Icon name="chevron-down" size={theme.font.size.lg} color={theme.color.dark} />
      </AppTouchable>
      <BottomSheet title="Select a varient" visible={isOpen} setVisible={setOpen}>
        <View style={{ padding: theme.spacing.base, borderTopWidth: 1, borderTopColor: theme.color.light }}>
          {values.map((value) => (
            <AppTouchable
              key={value.id}
              {...choiceState(value.id === chosen)}
              onPress={() => choose(value)}
              style={looks.listItem}
            >
              <PlovistaText status={value.id === chosen ? 'primary' : 'dark'}>
                {value.variationName}
              </PlovistaText>
            </AppTouchable>
          ))}
        </View>
      </BottomSheet>
    </>
  );
}

const shrinking = { flexShrink: 1 };
