import { useTranslate } from '@plovista/app/theme/translations';
import { Icon } from '@plovista/app/ui/Icon';
import { usePageState } from '@plovista/core/state/pageState';
import type { FilterGroup, FilterValue } from '@plovista/shopify/hooks/filters/types';
import { useCollectionFilter } from '@plovista/shopify/hooks/filters/useCollectionFilter';
import { useFilterOptions, useSelectedFilterItem } from '@plovista/shopify/hooks/filters/useFilterOptions';
import { AppModal } from '@plovista/ui/modal/AppModal';
import { AppTouchable } from '@plovista/ui/touchable/AppTouchable';
import { type GestureResponderEvent, ScrollView, StyleSheet, View } from 'react-native';
import { CloseSvg } from '../../../icons';
import { HvnStyleTokens } from '../../../tokens/HvnStyleTokens';
import { GuardedTouchable } from '../../../ui/GuardedTouchable';
import { HvnText } from '../../../ui/HvnText';
import { categoryIn, sizeIn } from './saleGroups';
import { useChipAt, usePressChip } from './sheetChips';

const { color, dimensions, spacing } = HvnStyleTokens;

/** The sizes or the kinds of garment that a sale still has. They count once they are applied. */
export function SaleFilterSheet() {
  const isSize = usePageState((state) => state.showSaleSizeModal === true);
  const isCategory = usePageState((state) => state.showSaleCategoryModal === true);
  const setPageState = usePageState((state) => state.setPageState);
  const { avilableFilters, applyFilters } = useCollectionFilter();
  const translate = useTranslate();

  const group = isSize ? sizeIn(avilableFilters) : categoryIn(avilableFilters);
  const values = group?.values ?? [];
  const title = isCategory ? 'Category' : isSize ? 'Size' : '';
  const close = () => setPageState({ showSaleCategoryModal: false, showSaleSizeModal: false });
  const chipAt = useChipAt();
  const pressChip = usePressChip();
  const leave = (pressBeside?: GestureResponderEvent) => {
    const chip = pressBeside && chipAt(pressBeside);
    if (chip) pressChip(chip);
    else close();
  };
  const apply = () => {
    applyFilters();
    close();
  };
  return (
    <AppModal
      placement="bottom"
      label={title}
      cornerRadius={10}
      dim={0.7}
      backgroundColor={color.lightOrange}
      isVisible={isSize || isCategory}
      onClose={leave}
    >
      <View style={styles.sheet}>
        <View style={styles.head}>
          <HvnText size="md" face="semiBold" accessibilityRole="header">
            {title}
          </HvnText>
          <AppTouchable accessibilityLabel={translate('Close')} onPress={close} style={styles.close}>
            <CloseSvg width={14} height={14} />
          </AppTouchable>
        </View>
        {group && values.length > 0 ? (
          <ScrollView style={styles.values}>
            {values.map((value) => (
              <SaleValue key={value.id} group={group} value={value} />
            ))}
          </ScrollView>
        ) : (
          <View style={styles.nothing}>
            <HvnText color="lightText">No Filters Found</HvnText>
          </View>
        )}
        <GuardedTouchable
          childDisable={values.length === 0}
          onPress={apply}
          style={[styles.apply, values.length === 0 && styles.disabled]}
        >
          <HvnText size="semi" color="white">
            APPLY
          </HvnText>
        </GuardedTouchable>
      </View>
    </AppModal>
  );
}

function SaleValue({ group, value }: { group: FilterGroup; value: FilterValue }) {
  const { selectFilter, removeFilter } = useFilterOptions();
  const translate = useTranslate();
  const chosen = useSelectedFilterItem({ filterKey: group.id, filterValueId: value.id });
  const isChosen = Boolean(chosen && chosen.label === value.label);
  return (
    <AppTouchable
      accessibilityRole="checkbox"
      aria-checked={isChosen}
      onPress={() => (isChosen ? removeFilter(group.id, value.id) : selectFilter(group.id, value.id, value))}
      style={styles.value}
    >
      <View style={[styles.box, isChosen && styles.ticked]}>
        {isChosen && <Icon name="check" size={12} color={color.white} />}
      </View>
      <HvnText size="small" style={styles.label}>
        {translate(value.label ?? '').toUpperCase()}
      </HvnText>
      <HvnText size="small" color="lightText">
        {String(value.count ?? '')}
      </HvnText>
    </AppTouchable>
  );
}

const styles = StyleSheet.create({
  sheet: {
    minHeight: 300,
    maxHeight: dimensions.fullHeight / 1.5,
    paddingHorizontal: spacing.md,
    paddingBottom: spacing.md,
  },
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  close: { width: 44, height: 52, alignItems: 'flex-end', justifyContent: 'center' },
  values: { flexGrow: 1, flexShrink: 1 },
  nothing: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  value: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: spacing.base },
  box: {
    width: 16,
    height: 16,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: color.primaryBlack,
  },
  ticked: { backgroundColor: color.primaryBlack },
  label: { flex: 1 },
  apply: {
    height: spacing.xxl,
    alignItems: 'center',
    justifyContent: 'center',
    marginTop: spacing.base,
    borderRadius: spacing.md,
    backgroundColor: color.primaryBlack,
  },
  disabled: { backgroundColor: color.lightText },
});
