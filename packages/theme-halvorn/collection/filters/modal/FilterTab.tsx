import { useShopifyFilterStore } from '@plovista/shopify/hooks/filters/filterStore';
import type { FilterGroup } from '@plovista/shopify/hooks/filters/types';
import { AppTouchable } from '@plovista/ui/touchable/AppTouchable';
import { StyleSheet } from 'react-native';
import { HvnStyleTokens } from '../../../tokens/HvnStyleTokens';
import { HvnText } from '../../../ui/HvnText';
import { groupLabel } from '../filterLabels';

const { color, spacing } = HvnStyleTokens;

const quiet = '#5B5B5BCC';

interface FilterTabProps {
  group: FilterGroup;
  isCurrent: boolean;
  onPress: () => void;
}

/** A group of filters, with how many of its values are chosen. */
export function FilterTab({ group, isCurrent, onPress }: FilterTabProps) {
  const count = useChosenCount(group);
  const isStrong = isCurrent && group.empty !== true;
  return (
    <AppTouchable
      accessibilityRole="tab"
      aria-selected={isCurrent}
      onPress={onPress}
      style={[styles.tab, isCurrent && styles.current]}
    >
      <HvnText
        size="small"
        face={isStrong ? 'semiBold' : 'regular'}
        color={isStrong ? 'primaryBlack' : quiet}
        style={styles.label}
      >
        {groupLabel(group)}
      </HvnText>
      {count > 0 && (
        <HvnText size="mini" color="textLight">
          {String(count)}
        </HvnText>
      )}
    </AppTouchable>
  );
}

/** Other choices may have taken values from the group that the shopper chose before. Those don't count. */
const useChosenCount = ({ id, values }: FilterGroup): number =>
  useShopifyFilterStore(
    ({ selectedFillters }) =>
      Object.values(selectedFillters[id] ?? {}).filter((chosen) => values.some(({ id }) => id === chosen.id))
        .length,
  );

const styles = StyleSheet.create({
  tab: {
    minHeight: 48,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing.small,
    paddingHorizontal: spacing.md,
    paddingVertical: spacing.base,
  },
  current: { backgroundColor: color.white },
  label: { flexShrink: 1 },
});
