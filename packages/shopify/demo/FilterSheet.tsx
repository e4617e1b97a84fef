/*
 * Builds the sheet in which a shopper narrows a product list by values and price. Each group
 * becomes a section of chips, and a tap adds to or removes from the selection that
 * useFilterOptions gives to the sections and the footer alike. The footer button then calls
 * applyFilters and closes the sheet, while the sheet's own close skips the applying.
 */
import { BaseText } from '@plovista/app/ui/BaseText';
import { BaseTouchable } from '@plovista/app/ui/BaseTouchable';
import { StyleSheet, View } from 'react-native';
import type { PriceBounds } from '../hooks/filters/filterStore';
import type { FilterGroup } from '../hooks/filters/types';
import { useCollectionFilter } from '../hooks/filters/useCollectionFilter';
import { useFilterModal } from '../hooks/filters/useFilterModal';
import { useFilterOptions, useIsAnyFilterSelected } from '../hooks/filters/useFilterOptions';
import { Chip } from './Chip';
import { colors, touchSize } from './look';
import { Sheet } from './Sheet';

/** All filters of a list. The products follow when the shopper is done. */
export function FilterSheet() {
  const { avilableFilters, applyFilters, isNextFiltersLoading } = useCollectionFilter();
  const { isFilterModalShown, closeFilterModal } = useFilterModal();
  const { clearSelectedFilters } = useFilterOptions();
  const isAnySelected = useIsAnyFilterSelected();

  const apply = () => {
    applyFilters();
    closeFilterModal();
  };
  // The button can be pressed while the next filters are still loading; just its visible text
  // changes, and the accessible name stays the same.
  const footer = (
    <View style={styles.footer}>
      {isAnySelected && <Chip label="Clear all" onPress={clearSelectedFilters} />}
      <BaseTouchable accessibilityLabel="Show the products" onPress={apply} style={styles.apply}>
        <BaseText fontFamily="medium" color={colors.paper}>
          {isNextFiltersLoading ? 'Counting …' : 'Show the products'}
        </BaseText>
      </BaseTouchable>
    </View>
  );
  // The comparison with true makes an unset flag count as closed.
  return (
    <Sheet title="Filter" isOpen={isFilterModalShown === true} close={closeFilterModal} footer={footer}>
      {avilableFilters.map((group) =>
        group.type === 'PRICE_RANGE' ? (
          <Prices key={group.id} group={group} />
        ) : (
          <Values key={group.id} group={group} />
        ),
      )}
    </Sheet>
  );
}

function Values({ group }: { group: FilterGroup }) {
  const { selectedFilters, selectFilter, removeFilter } = useFilterOptions();
  return (
    <Section title={group.label}>
      {group.values.map((value) => {
        // A value marked empty is disabled, but a chosen one stays open to taps, or the shopper
        // couldn't take it back.
        const isChosen = Boolean(selectedFilters[group.id]?.[value.id]);
        return (
          <Chip
            key={value.id}
            label={`${value.label} (${value.count})`}
            isChosen={isChosen}
            isDisabled={value.empty && !isChosen}
            onPress={() =>
              isChosen ? removeFilter(group.id, value.id) : selectFilter(group.id, value.id, value)
            }
          />
        );
      })}
    </Section>
  );
}

/** Three steps of the same width, in whole hundreds. */
function priceSteps({ min, max }: PriceBounds): [min: number, max: number][] {
  // Rounds to the nearest hundred. From 0 to 1000 the inner bounds 333.3 and 666.7 become 300 and
  // 700, which gives 0–300, 300–700 and 700–1000. The outer bounds stay unrounded, so the first
  // step starts at the real minimum and the last ends at the real maximum.
  const round = (price: number) => Math.round(price / 100) * 100;
  const [first, second] = [round(min + (max - min) / 3), round(min + ((max - min) * 2) / 3)];
  return [
    [min, first],
    [first, second],
    [second, max],
  ];
}

function Prices({ group }: { group: FilterGroup }) {
  const { selectedFilters, priceRange, selectFilter, removeFilter } = useFilterOptions();
  if (!priceRange) return null;
  // The steps are made up here and have no ids from the filter data, so the group's id serves as
  // the value id too. That leaves a single place for the range, and at most one step is shown as
  // chosen.
  const chosen = selectedFilters[group.id]?.[group.id];
  return (
    <Section title={group.label}>
      {priceSteps(priceRange).map(([min, max]) => {
        // Both bounds have to match exactly. They do after a tap, because the stored range has the
        // same computed numbers, as long as priceRange itself stays the same.
        const isChosen = chosen?.min === min && chosen.max === max;
        const range = { type: 'PRICE_RANGE', min, max };
        return (
          <Chip
            key={min}
            label={`${min} – ${max}`}
            isChosen={isChosen}
            onPress={() =>
              isChosen ? removeFilter(group.id, group.id) : selectFilter(group.id, group.id, range)
            }
          />
        );
      })}
    </Section>
  );
}

function Section({ title, children }: { title?: string; children: React.ReactNode }) {
  return (
    <View style={styles.section}>
      <BaseText fontFamily="medium" color={colors.ink}>
        {title}
      </BaseText>
      <View style={styles.values}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 12, paddingTop: 20 },
  values: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  footer: { flexDirection: 'row', gap: 8, paddingTop: 16, paddingHorizontal: 24 },
  apply: {
    flex: 1,
    minHeight: touchSize,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 2,
    backgroundColor: colors.ink,
  },
});
