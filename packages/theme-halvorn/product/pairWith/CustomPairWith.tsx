/*
 * Draws a strip of products under a heading, from ids that a metafield holds as JSON. The ids are
 * read on each draw, a timer holds the strip back until the page has had its time, and the
 * scroller then decides by what it has loaded whether there is anything worth showing.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { ProductCardStrip } from '@plovista/shopify/blocks/products/ProductCardStrip';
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
  // A missing, empty or unreadable metafield gives an empty list, which ends in no block instead
  // of an error.
  const ids = readMetafield(props.attributes.productIds, parseIds, []);
  const [isReady, setReady] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setReady(true), settleTime);
    return () => clearTimeout(timer);
  }, []);
  // The scroller is mounted before the time is up, so its product query already runs while nothing
  // is drawn.
  return ids.length > 0 ? <PairScroller {...props} ids={ids} isReady={isReady} /> : null;
}

const { spacing } = HvnStyleTokens;

const cards = {
  loadingLayout: 'product-scroller',
  __plovistaFlatListProps: { contentContainerStyle: stripAt(spacing.md) },
  surface: 'pair-with-product-scroller',
  referrer: { name: 'hvn-pair-with-product-scroller', type: 'product-scroller', title: 'Pair With' },
};

interface PairScrollerProps extends BlockViewProps {
  ids: string[];
  isReady: boolean;
}

function PairScroller({ ids, isReady, ...block }: PairScrollerProps) {
  const { productList } = useProducts({ query: { productIds: ids }, limit: 10 });
  // Only the first variant counts here: a product whose first variant is sold out does not keep
  // the strip alive, even if another size is left.
  const isForSale = ({ node }: NonNullable<typeof productList>[number]) =>
    node.variants?.edges[0]?.node.availableForSale === true;
  // An unloaded list does not hide the strip, but a loaded one that is empty does, as some() is
  // false for it.
  if (!isReady || (productList && !productList.some(isForSale))) return null;
  return (
    <View style={styles.block}>
      <RowTitle face="medium" size="lg" style={styles.title}>
        Pair With
      </RowTitle>
      <ProductCardStrip {...block} ids={ids} attributes={cards} />
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: spacing.base, paddingVertical: spacing.lg },
  title: { paddingHorizontal: spacing.md },
});
