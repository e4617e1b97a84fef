import { Radio } from '@plovista/ui/selection/Radio';
import type { StyleProp, TextStyle } from 'react-native';

/** A search service may give orders of its own, as records with an id. */
export type SortValue = string | { id?: string };

export interface SortOption {
  id?: string;
  label: string;
  value: SortValue;
}

interface SortOptionListProps {
  options: SortOption[];
  selectedSort?: unknown;
  color?: string;
  textStyles?: StyleProp<TextStyle>;
  onPress: (value: SortValue, label: string) => void;
}

export const SortOptionList = ({ options, selectedSort, ...radio }: SortOptionListProps) =>
  options.length > 0 && (
    <Radio
      {...radio}
      options={options.map((option, index) => ({ ...option, testId: `sort-option-${index}` }))}
      initialSelectedValue={(selectedSort || undefined) as SortValue | undefined}
    />
  );
