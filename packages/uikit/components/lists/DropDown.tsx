import type { BlockViewProps } from '@plovista/app/types';
import { entriesOf } from '@plovista/core/template/toList';
import { usePvThemeState } from '@plovista/ui/base/theme/PvThemeProvider';
import { DropDown as OptionList } from '@plovista/ui/inputs/DropDown';
import { useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

interface DropDownAttributes {
  data?: { option: string }[];
  containerStyle?: StyleProp<ViewStyle>;
  /** Gets the position of the chosen entry. */
  onSelect?: (position: number) => void;
}

/** One of several, which it keeps itself. */
export function DropDown({
  attributes: { data, containerStyle, onSelect },
}: Pick<BlockViewProps<DropDownAttributes>, 'attributes'>) {
  const { color, font, spacing } = usePvThemeState();
  const [chosen, setChosen] = useState<string>();
  return (
    <OptionList
      options={entriesOf(data).map(({ option }, position) => ({ label: option, value: String(position) }))}
      value={chosen}
      onChange={({ value }) => {
        setChosen(value);
        onSelect?.(Number(value));
      }}
      iconColors={[color.demiDark, color.dark]}
      height={44}
      style={[{ paddingHorizontal: spacing.base }, containerStyle]}
      textStyle={{ fontFamily: font.family.bold }}
      listProps={{ search: false }}
    />
  );
}
