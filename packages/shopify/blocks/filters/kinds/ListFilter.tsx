import { ThemeText } from '@plovista/ui/text/ThemeText';
import { StyleSheet } from 'react-native';
import type { FilterKindProps } from './filterKind';
import { ValueBox } from './ValueBox';

/** Values to tick. Those that would leave no product can't be ticked. */
export function ListFilter({ item, extensionStyles, ...choice }: FilterKindProps) {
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
          {value.label}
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
