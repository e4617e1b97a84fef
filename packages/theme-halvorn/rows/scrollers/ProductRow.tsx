/*
 * Sets a title above a horizontal ProductList in a white block. Callers choose the products, by
 * ids or by a recommendation id, and those fields reach the list untouched through the rest props,
 * together with the surface and the handlers. The limit, the layout and the shape of the referrer
 * are set after that spread, so they stay the same for each row.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { ProductList } from '@plovista/shopify/blocks/products/ProductList';
import type { ProductListProps } from '@plovista/shopify/blocks/products/productListProps';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import type { HvnTextProps } from '../../ui/HvnText';
import { RowTitle } from '../RowTitle';
import { stripAt } from '../strip';

const { color, spacing } = HvnStyleTokens;

interface ProductRowProps
  extends Pick<BlockViewProps, 'BlockItemRender' | 'onAction'>,
    Pick<ProductListProps, 'productIds' | 'productRecommendationId' | 'surface'> {
  /**
   * It also goes into the referrer, so a new wording changes what is reported.
   */
  title: string;
  /** What reports call the row. */
  name: string;
  face: HvnTextProps['face'];
  style?: ViewStyle;
}

/** At most ten products in a strip that stands in a page, under their title. */
export const ProductRow = ({ title, name, face, style, ...list }: ProductRowProps) => (
  <View style={[styles.block, style]}>
    <RowTitle face={face} size="md" style={styles.title}>
      {title}
    </RowTitle>
    <ProductList
      {...list}
      horizontal
      useFlatlist
      disablePagination
      limit={10}
      loadingLayout="product-scroller"
      referrer={{ name, type: 'product-scroller', title }}
      flashListProps={{ showsHorizontalScrollIndicator: false, contentContainerStyle: styles.strip }}
    />
  </View>
);

const styles = StyleSheet.create({
  block: { backgroundColor: color.white },
  title: { paddingStart: spacing.md, paddingBottom: spacing.md },
  strip: stripAt(spacing.md),
});
