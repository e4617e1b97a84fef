import type { OnAction } from '@plovista/app/types';
import { ShopifyNavigation } from '@plovista/shopify/actions/navigation/ShopifyNavigation';
import { UrlImage } from '@plovista/ui/layout/UrlImage';
import { choiceState } from '@plovista/ui/selection/choiceState';
import { FlatList, StyleSheet, useWindowDimensions, View } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { GuardedTouchable } from '../../ui/GuardedTouchable';
import { HvnText } from '../../ui/HvnText';
import { colourName } from './colourProduct';
import type { ColourVariantItem } from './loadProducts';
import { reportColour } from './reportColour';

const { color, spacing } = HvnStyleTokens;

interface ScrollBlocksProps {
  attributes: { products: ColourVariantItem[] };
  /** The product of the page, which leads nowhere. */
  productId?: string;
  productName?: string;
  /** The colours stand in a sheet, which closes once one is chosen. */
  showCancel?: boolean;
  closeModal?: () => void;
  onAction?: OnAction;
}

/** Colours of a garment side by side, each with the picture of its page. */
export function ScrollBlocks({
  attributes: { products },
  productId,
  productName,
  showCancel = false,
  closeModal,
}: ScrollBlocksProps) {
  const { width } = useWindowDimensions();
  const picture = { width: width / 3.49, height: width / 2.6 };

  const open = ({ id, product, productIds, pIndex }: ColourVariantItem) => {
    if (id === productId) return;
    void ShopifyNavigation.openProduct({
      initialState: { node: product },
      extraParams: {
        listDataSource: {
          mapping: { items: 'data.data.products.edges' },
          methodName: 'products',
          source: 'shopify',
          params: { ids: productIds, productsLimit: 10 },
        },
        initialItemIndex: pIndex,
      },
    });
    if (showCancel) closeModal?.();
    reportColour(product, productName);
  };

  return (
    <View style={!showCancel && styles.divided}>
      <FlatList
        horizontal
        data={products}
        keyExtractor={({ id }) => id}
        bounces={false}
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.colours}
        renderItem={({ item }) => {
          const name = colourName(item.product);
          const { url, src = url } = item.product.images?.edges[0]?.node ?? {};
          return (
            <GuardedTouchable
              onPress={() => open(item)}
              aria-label={name || item.product.title}
              {...choiceState(item.id === productId)}
              style={styles.colour}
            >
              <View style={[styles.picture, picture]}>
                {src ? <UrlImage uri={src} resizeMode="cover" style={picture} /> : null}
              </View>
              {name ? (
                <HvnText size="mini" numberOfLines={1} style={{ maxWidth: picture.width }}>
                  {name}
                </HvnText>
              ) : null}
            </GuardedTouchable>
          );
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  colours: { gap: 10, paddingHorizontal: spacing.md },
  colour: { alignItems: 'center', gap: spacing.mini },
  picture: { overflow: 'hidden', borderRadius: spacing.small, backgroundColor: color.bgExLight },
  divided: { paddingBottom: spacing.md, borderBottomWidth: 1, borderColor: color.border1 },
});
