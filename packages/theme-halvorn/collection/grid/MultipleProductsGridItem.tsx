import { Photo } from '@plovista/app/images/Photo';
import type { OnAction } from '@plovista/app/types';
import { toList } from '@plovista/core/template/toList';
import type { ProductEdge } from '@plovista/shopify/data/catalogue/productRecord';
import { useProductListItem } from '@plovista/shopify/hooks/products/useProductListItem';
import { Image } from 'expo-image';
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { sizedPicture } from '../../product/sizedPicture';
import { pictureSize, type Referrer } from '../../productCard/cardRules';
import { GuardedTouchable } from '../../ui/GuardedTouchable';

interface MultipleProductsGridItemProps {
  blockData: ProductEdge;
  attributes: { referrer?: Referrer };
  /** The product's place in the list. */
  blocksViewItemIndex: number;
  onAction?: OnAction;
}

const look = { showSingleProduct: false, showMultipleProducts: true };

/** One of four products side by side: nothing but its pictures, to swipe through. */
export function MultipleProductsGridItem(props: MultipleProductsGridItemProps) {
  const { blockData: product, blocksViewItemIndex } = props;
  const width = useWindowDimensions().width / 4;
  const { onOpenProductDetail } = useProductListItem({ ...props, swipeNavigationEnabled: true });
  const size = pictureSize(look);
  const { id, title, images } = product.node;
  const urls = toList(images?.edges).flatMap(({ node }) => sizedPicture(node.url, size) ?? []);
  // Most shoppers pass by. Further pictures are drawn once someone swipes.
  const [swipedId, setSwipedId] = useState<string>();
  const shown = swipedId === id ? urls.length : 1;
  const [, second] = urls;
  useEffect(() => {
    if (second) void Image.prefetch(second);
  }, [second]);

  return (
    <View style={[styles.cell, { width }]}>
      <ScrollView
        // Lists hand a cell to another product, which starts with its first picture.
        key={id}
        horizontal
        pagingEnabled
        bounces={false}
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={100}
        onScroll={() => setSwipedId(id)}
      >
        {urls.map((uri, index) => (
          <GuardedTouchable
            key={uri}
            activeOpacity={0.8}
            accessibilityLabel={`${title}, ${index + 1} / ${urls.length}`}
            onPress={() =>
              void onOpenProductDetail({
                swipeNavigationEnabled: true,
                productInitialIndex: blocksViewItemIndex,
              })
            }
            style={[styles.picture, { width }]}
          >
            {index < shown && (
              <Photo uri={uri} priority={index === 0 ? 'high' : 'normal'} style={StyleSheet.absoluteFill} />
            )}
          </GuardedTouchable>
        ))}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  cell: { aspectRatio: 0.75, paddingEnd: 4, paddingBottom: 4, overflow: 'hidden' },
  picture: { aspectRatio: 0.625 },
});
