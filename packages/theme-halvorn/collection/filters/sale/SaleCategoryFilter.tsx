import type { BlockViewProps } from '@plovista/app/types';
import { usePageState } from '@plovista/core/state/pageState';
import { ShopifyFilterProviderWrapper } from '@plovista/shopify/blocks/filters/ShopifyFilterProviderWrapper';
import { ScrollView, StyleSheet, View } from 'react-native';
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
      {/* The chips are wider than a small phone. */}
      <ScrollView
        horizontal
        bounces={false}
        showsHorizontalScrollIndicator={false}
        style={styles.strip}
        contentContainerStyle={styles.row}
      >
        <SaleFilterChip isSize={false} />
        <View style={styles.divider} />
        <SaleFilterChip isSize />
        <View style={styles.divider} />
        <CustomMadeChip productTypeFilters={productTypeFilters} />
        <ReadyToWearChip productTypeFilters={productTypeFilters} />
      </ScrollView>
    </ShopifyFilterProviderWrapper>
  );
}

const styles = StyleSheet.create({
  strip: { flexGrow: 0, backgroundColor: color.lightOrange },
  row: { flexGrow: 1, alignItems: 'center', justifyContent: 'space-between' },
  divider: { width: 1, height: 20, backgroundColor: color.borderGray },
});
