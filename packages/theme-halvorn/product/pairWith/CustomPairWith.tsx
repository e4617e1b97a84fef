import type { BlockViewProps } from '@plovista/app/types';
import { useFilter } from '@plovista/core/hooks/drawing';
import type { UnknownRecord } from '@plovista/core/types';
import { useProducts } from '@plovista/shopify/hooks/lists/useProducts';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { RowTitle } from '../../rows/RowTitle';
import { stripAt } from '../../rows/strip';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { type Metafield, parseIds, readMetafield } from '../metafields';

interface PairWithAttributes {
  /** What the catalogue suggests to wear with the product of the page. */
  productIds?: Metafield;
}

/** The page shows its own product first. */
const settleTime = 2000;

/** Products to wear with the one of the page. */
export function CustomPairWith(props: BlockViewProps<PairWithAttributes>) {
  const ids = readMetafield(props.attributes.productIds, parseIds, []);
  const [isReady, setReady] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setReady(true), settleTime);
    return () => clearTimeout(timer);
  }, []);
  return ids.length > 0 ? <PairScroller {...props} ids={ids} isReady={isReady} /> : null;
}

const { spacing } = HvnStyleTokens;

const scrollerOf = (ids: string[]): UnknownRecord => ({
  horizontal: true,
  loadingLayout: 'product-scroller',
  __plovistaFlatListProps: { contentContainerStyle: stripAt(spacing.md) },
  surface: 'pair-with-product-scroller',
  referrer: { name: 'hvn-pair-with-product-scroller', type: 'product-scroller', title: 'Pair With' },
  dataSource: {
    source: 'shopify',
    attributes: {
      mapping: { items: 'data.data.products.edges' },
      methodName: 'products',
      params: { ids, productsLimit: 10 },
    },
    repeatable: 'Yes',
    repeatItem: 'DataSource',
  },
  plovistaAction: { action: 'OPEN_PRODUCT_DETAIL', params: { pageData: '{{ blockItem }}' } },
});

interface PairScrollerProps extends BlockViewProps {
  ids: string[];
  isReady: boolean;
}

function PairScroller({
  ids,
  isReady,
  innerBlocks,
  BlockItem,
  BlocksView,
  currentAction,
  onAction,
}: PairScrollerProps) {
  const { productList } = useProducts({ query: { productIds: ids }, limit: 10 });
  const attributes = useFilter('shopify-product-scroller-attributes', scrollerOf(ids));
  const isForSale = ({ node }: NonNullable<typeof productList>[number]) =>
    node.variants?.edges[0]?.node.availableForSale === true;
  if (!isReady || (productList && !productList.some(isForSale))) return null;
  return (
    <View style={styles.block}>
      <RowTitle face="medium" size="lg" style={styles.title}>
        Pair With
      </RowTitle>
      <BlockItem
        block={{
          name: 'plovista/product-grid-item',
          clientId: 'product-list',
          isValid: true,
          innerBlocks,
          attributes,
        }}
        BlocksView={BlocksView}
        currentAction={currentAction}
        onAction={onAction}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: spacing.base, paddingVertical: spacing.lg },
  title: { paddingHorizontal: spacing.md },
});
