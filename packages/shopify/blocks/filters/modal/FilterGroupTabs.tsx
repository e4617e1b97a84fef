import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import type { FilterGroup } from '../../../hooks/filters/types';
import { useFilterOptions } from '../../../hooks/filters/useFilterOptions';
import { readFilterKinds } from '../kinds/filterKindTable';
import { HiddenFilterDefault } from '../kinds/HiddenFilterDefault';
import { FilterTab } from './FilterTab';
import type { FilterModalStyles } from './filterModalStyles';
import { firstGroup, isHidden, tabIds } from './filterTabs';

interface FilterGroupTabsProps {
  groups: FilterGroup[];
  /** The label of the group to begin with. */
  initialTabName?: unknown;
  looks: FilterModalStyles;
}

/** The groups of filters at the start, and the values of one of them beside it. */
export function FilterGroupTabs({ groups, initialTabName, looks }: FilterGroupTabsProps) {
  const [kinds] = useState(readFilterKinds);
  const [currentId, setCurrentId] = useState(() => firstGroup(groups, initialTabName)?.id);
  const { priceRange, selectFilter, removeFilter } = useFilterOptions();
  const ids = tabIds(groups);
  // A choice may leave nothing of the group that it was made in.
  const current = groups.find(({ id }) => id === currentId) ?? firstGroup(groups);
  const kindProps = (item: FilterGroup) => ({
    item,
    filterKey: item.id,
    priceRange,
    selectFilter,
    removeFilter,
    extensionStyles: looks,
  });
  const Kind = kinds[current?.type ?? ''];
  return (
    <View style={[styles.body, looks.filterModalListContainer]}>
      <View style={[styles.side, looks.filterModalListSideContainer]}>
        <ScrollView
          accessibilityRole="tablist"
          contentContainerStyle={looks.filterModalListSideContentContainer}
        >
          {groups.map((group, index) =>
            isHidden(group) ? (
              <HiddenFilterDefault key={group.id} {...kindProps(group)} />
            ) : (
              <FilterTab
                key={group.id}
                group={group}
                testID={ids[index]}
                isCurrent={group.id === current?.id}
                onPress={() => setCurrentId(group.id)}
                looks={looks}
              />
            ),
          )}
        </ScrollView>
      </View>
      <View style={styles.content}>
        {/* Each group begins at its top. */}
        <ScrollView
          key={current?.id}
          contentContainerStyle={[styles.values, looks.filterModalListMainContentContainer]}
        >
          {current && Kind && <Kind {...kindProps(current)} />}
        </ScrollView>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  body: { flex: 1, flexDirection: 'row' },
  side: { flex: 2, backgroundColor: '#F8F6F2' },
  content: { flex: 3, backgroundColor: '#FFFFFF' },
  values: { paddingHorizontal: 16, paddingVertical: 8 },
});
