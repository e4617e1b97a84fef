import { useFresh } from '@plovista/core/hooks/drawing';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { StyleSheet } from 'react-native';
import { priceSpan } from '../../../hooks/filters/priceSpan';
import type { FilterGroup } from '../../../hooks/filters/types';
import type { FilterKindProps } from './filterKind';
import { ValueBox } from './ValueBox';

const labelsOf = ({ id, values }: FilterGroup) =>
  values.map(({ label }) => (label && id.includes('price') ? priceSpan(label) : label));

/** Values to tick. Those that would leave no product can't be ticked. */
export function ListFilter({ item, extensionStyles, ...choice }: FilterKindProps) {
  const labels = useFresh(() => labelsOf(item));
  return item.values.map((value, index) => (
    <ValueBox
      key={value.id}
      {...choice}
      value={value}
      isBlocked={value.empty}
      activeColor={extensionStyles.filterModalCheckboxColor}
      testId={`filter-option-${index}`}
      label={
        <ThemeText
          fontFamily="medium"
          color={value.empty ? '#A1A1AA' : '#000000'}
          style={[
            styles.label,
            item.upper_case === true && styles.capitals,
            extensionStyles.filterModalCheckboxText,
          ]}
        >
          {labels[index]}
          {value.count !== undefined && (
            <ThemeText size="sm" color="#64748B" style={extensionStyles.filterModalCheckboxCountText}>
              {`(${value.count})`}
            </ThemeText>
          )}
        </ThemeText>
      }
    />
  ));
}

const styles = StyleSheet.create({ label: { lineHeight: 22 }, capitals: { textTransform: 'capitalize' } });
