import type { BlockViewProps } from '@plovista/app/types';
import { usePageState } from '@plovista/core/state/pageState';
import { ShopifyFilterProviderWrapper } from '@plovista/shopify/blocks/filters/ShopifyFilterProviderWrapper';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../../../tokens/HvnStyleTokens';
import { collectionTemplate } from '../../collectionTemplate';
import { CustomMadeChip, ReadyToWearChip } from './ProductTypeChips';
import { SaleFilterChip } from './SaleFilterChip';
import { productTypeIn } from './saleGroups';

const { color } = HvnStyleTokens;

/** The quick ways to filter a sale, above its products. */
export function SaleCategoryFilter({ blockData }: BlockViewProps) {
  const isSale = usePageState((state) => collectionTemplate(state.blockData) === 'sale');
  if (!isSale) return null;
  const productTypeFilters = Array.isArray(blockData) ? productTypeIn(blockData) : undefined;
  return (
    <ShopifyFilterProviderWrapper blockData={blockData}>
      <View style={styles.row}>
        <SaleFilterChip isSize={false} />
        <View style={styles.divider} />
        <SaleFilterChip isSize />
        <View style={styles.divider} />
        <CustomMadeChip productTypeFilters={productTypeFilters} />
        <ReadyToWearChip productTypeFilters={productTypeFilters} />
      </View>
    </ShopifyFilterProviderWrapper>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    backgroundColor: color.lightOrange,
  },
  divider: { width: 1, height: 20, backgroundColor: color.borderGray },
});
