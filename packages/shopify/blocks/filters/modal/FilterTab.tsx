import { ThemeText } from '@plovista/ui/text/ThemeText';
import { AppTouchable } from '@plovista/ui/touchable/AppTouchable';
import { StyleSheet } from 'react-native';
import type { FilterGroup } from '../../../hooks/filters/types';
import { useSelectedFiltersCount } from '../../../hooks/filters/useFilterOptions';
import type { FilterModalStyles } from './filterModalStyles';

interface FilterTabProps {
  group: FilterGroup;
  testID?: string;
  isCurrent: boolean;
  onPress: () => void;
  looks: FilterModalStyles;
}

/** A group of filters, with how many of its values are ticked. */
export function FilterTab({ group, testID, isCurrent, onPress, looks }: FilterTabProps) {
  const count = useSelectedFiltersCount(group.id);
  return (
    <AppTouchable
      testID={testID}
      accessibilityRole="tab"
      aria-selected={isCurrent}
      onPress={onPress}
      style={[
        styles.tab,
        looks.filterModalListSideTabContainer,
        isCurrent && [styles.current, looks.filterModalListSideActiveTabContainer],
      ]}
    >
      <ThemeText
        fontFamily={isCurrent ? 'medium' : 'regular'}
        color={group.empty ? '#A1A1AA' : '#000000'}
        style={[styles.label, group.upper_case === true && styles.capitals, looks.filterModalListSideTabText]}
      >
        {group.label}
      </ThemeText>
      {count > 0 && (
        <ThemeText size="sm" color="#64748B" style={looks.filterModalListSideTabCountText}>
          {String(count)}
        </ThemeText>
      )}
    </AppTouchable>
  );
}

const styles = StyleSheet.create({
  tab: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
    paddingHorizontal: 16,
    paddingVertical: 12,
  },
  current: { backgroundColor: '#FFFFFF' },
  label: { flexShrink: 1 },
  capitals: { textTransform: 'uppercase' },
});
