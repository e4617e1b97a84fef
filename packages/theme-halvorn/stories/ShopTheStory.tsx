/*
 * Sets a headline and a "view all" link above a grid of a collection's products. The caller
 * supplies the headline as children, and everything else is passed on to the product block.
 */
import type { BlockViewProps } from '@plovista/app/types';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { CollectionProductsBlock } from '../rows/scrollers/CollectionProductsBlock';
import { ViewAll } from '../rows/ViewAll';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';

const { spacing } = HvnStyleTokens;

interface ShopTheStoryProps
  extends Pick<BlockViewProps, 'BlocksView' | 'clientId' | 'currentAction' | 'handleScroll' | 'onAction'> {
  /**
   * Used twice: it picks the products in the grid and is the collection that the link opens, so
   * the two can't drift apart.
   */
  collectionId: string;
  /** What reports call the products. */
  title?: string;
  /** The headline. */
  children: ReactNode;
}

/** The end of a story: the garments that it told of, and the way to the rest of their collection. */
export const ShopTheStory = ({ children, ...products }: ShopTheStoryProps) => {
  // Read from `products` without being taken out of it, because the product block below needs both
  // as well.
  const { collectionId, onAction } = products;
  return (
    <View style={styles.section}>
      <View style={styles.head}>
        <View style={styles.headline}>{children}</View>
        <ViewAll onPress={() => void onAction?.({ action: 'OPEN_COLLECTION', collectionId })} />
      </View>
      <CollectionProductsBlock
        {...products}
        name="hvn-custom-shopify-product-scroller"
        requestSurface="product-scroller"
        isGrid
      />
    </View>
  );
};

/**
 * The headline stops at 80% of the row and may shrink, which keeps room for the link beside a long
 * one.
 */
const styles = StyleSheet.create({
  section: { marginTop: 80, paddingBottom: spacing.base },
  head: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    marginHorizontal: spacing.md,
    marginBottom: spacing.lg,
  },
  headline: { maxWidth: '80%', flexShrink: 1 },
});
