import { usePageState } from '@plovista/core/state/pageState';
import { useCollectionFilter } from '@plovista/shopify/hooks/filters/useCollectionFilter';
import { appliedSelection } from '@plovista/shopify/hooks/filters/usePageFilterActions';
import isEmpty from 'lodash/isEmpty';
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { ChevronSvg } from '../../../icons/ChevronSvg';
import { HvnStyleTokens } from '../../../tokens/HvnStyleTokens';
import { SaleChip } from './SaleChip';
import { categoryIn, sizeIn } from './saleGroups';
import { useChipPlace, usePressChip } from './sheetChips';

const { color } = HvnStyleTokens;

/** Opens the sheet with the sizes or the kinds of garment, and closes it again. */
export function SaleFilterChip({ isSize }: { isSize: boolean }) {
  const { avilableFilters } = useCollectionFilter();
  const group = isSize ? sizeIn(avilableFilters) : categoryIn(avilableFilters);
  const isMarked = usePageState((state) => !isEmpty(appliedSelection(state)?.[group?.id ?? '']));
  const ownFlag = isSize ? 'showSaleSizeModal' : 'showSaleCategoryModal';
  const isOpen = usePageState((state) => state[ownFlag] === true);
  const pressChip = usePressChip();
  const chip = useRef<View>(null);
  useChipPlace(ownFlag, chip);
  return (
    <SaleChip
      ref={chip}
      title={isSize ? 'SIZE' : 'CATEGORY'}
      titleColor="darkOrange"
      isMarked={isMarked}
      aria-expanded={isOpen}
      onPress={() => pressChip(ownFlag)}
    >
      <View style={[styles.arrow, isOpen && styles.turned]}>
        <ChevronSvg width={6} height={10} viewBox="0 0 7 12" color={color.darkOrange} />
      </View>
    </SaleChip>
  );
}

const styles = StyleSheet.create({
  arrow: { marginStart: 6, transform: [{ rotate: '90deg' }] },
  turned: { transform: [{ rotate: '270deg' }] },
});
