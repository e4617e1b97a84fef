/*
 * Draws products as a horizontal row of square pictures. A press hands onAction an action that
 * carries the whole product edge as pageData. As the tiles have no text, the product's title
 * serves as their accessibility label, by which screen readers tell them apart.
 */
import type { OnAction } from '@plovista/app/types';
import type { ProductEdge } from '@plovista/shopify/data/catalogue/productRecord';
import { imageResize } from '@plovista/shopify/hooks/images/imageResize';
import { UrlImage } from '@plovista/ui/layout/UrlImage';
import { AppTouchable } from '@plovista/ui/touchable/AppTouchable';
import { FlatList, StyleSheet } from 'react-native';

interface ScrollBlocksProps {
  attributes: { products: ProductEdge[] };
  onAction?: OnAction;
}

/** Products side by side, by nothing but their pictures. Each leads to its page. */
export const ScrollBlocks = ({ attributes: { products }, onAction }: ScrollBlocksProps) => (
  <FlatList
    horizontal
    data={products}
    keyExtractor={({ node }) => node.id}
    showsHorizontalScrollIndicator={false}
    contentContainerStyle={styles.line}
    renderItem={({ item }) => {
      // Takes the first image, whose address may be under src or url. The height of 150 is twice
      // the tile's 75, which leaves detail for dense screens.
      const picture = item.node.images?.edges[0]?.node;
      const uri = imageResize(picture?.src ?? picture?.url, { height: 150 });
      const open = { action: 'OPEN_PRODUCT_DETAIL', pageId: 'productDetail', params: { pageData: item } };
      // Without a picture the tile keeps its size and grey background and can still be pressed.
      return (
        <AppTouchable
          accessibilityLabel={item.node.title}
          onPress={() => void onAction?.(open)}
          style={styles.picture}
        >
          {uri ? <UrlImage uri={uri} resizeMode="cover" style={styles.picture} /> : null}
        </AppTouchable>
      );
    }}
  />
);

const styles = StyleSheet.create({
  line: { gap: 8, paddingHorizontal: 12, paddingBottom: 12 },
  picture: { width: 75, height: 75, backgroundColor: '#F1F1EF' },
});
