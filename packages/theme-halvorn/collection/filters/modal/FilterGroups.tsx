import type { FilterGroup } from '@plovista/shopify/hooks/filters/types';
import { useFilterOptions } from '@plovista/shopify/hooks/filters/useFilterOptions';
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../../../tokens/HvnStyleTokens';
import { filterKindRenderers } from '../kinds/filterKindRenderers';
import { FilterTab } from './FilterTab';

const { color } = HvnStyleTokens;

/** A first group with a single value is hardly what the shopper came for. */
const firstGroup = ([first, second]: FilterGroup[]): FilterGroup | undefined =>
  (first?.values.length ?? 0) > 1 ? first : second;

/** The groups at the start, and the values of one of them beside it. */
export function FilterGroups({ groups }: { groups: FilterGroup[] }) {
  const [currentId, setCurrentId] = useState(() => firstGroup(groups)?.id);
  const { selectFilter, removeFilter } = useFilterOptions();
  // The shopper's choice may have left nothing of the group in which he made it.
  const current = groups.find(({ id }) => id === currentId) ?? firstGroup(groups);
  const Kind = current && current.values.length > 0 ? filterKindRenderers[current.type ?? ''] : undefined;
  return (
    <View style={styles.body}>
      <ScrollView accessibilityRole="tablist" style={styles.tabs}>
        {groups.map((group) => (
          <FilterTab
            key={group.id}
            group={group}
            isCurrent={group.id === current?.id}
            onPress={() => setCurrentId(group.id)}
          />
        ))}
      </ScrollView>
      {/* Each group begins at its top. */}
      <ScrollView key={current?.id} bounces={false} style={styles.values}>
        {current && Kind && (
          <Kind
            item={current}
            filterKey={current.id}
            selectFilter={selectFilter}
            removeFilter={removeFilter}
          />
        )}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  body: { flex: 1, flexDirection: 'row' },
  // A scrolling view grows by itself, whatever its `flex` says.
  tabs: { flexGrow: 0, flexBasis: '40%', backgroundColor: color.exLight },
  values: { flexGrow: 0, flexBasis: '60%', backgroundColor: color.white },
});
