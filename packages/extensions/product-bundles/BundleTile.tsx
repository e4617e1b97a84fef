/*
 * Draws the cells of the product grid on a bundle's card: one cell for a single product, and one
 * that counts the products left over. Both build on TilePicture and the same tile and picture
 * styles, so they line up in the grid. They hold no state; a press goes either to the product's
 * own page or to the handler that the card passes in.
 */
import type { ProductRecord } from '@plovista/shopify/data/catalogue/productRecord';
import { useShopifyProductV2 } from '@plovista/shopify/hooks/products/useShopifyProductV2';
import { UrlImage } from '@plovista/ui/layout/UrlImage';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { AppTouchable } from '@plovista/ui/touchable/AppTouchable';
import { StyleSheet, View } from 'react-native';
import { BundlePrices } from './BundlePrices';

/** A product of a bundle, which leads to its page. */
export function BundleTile({ product }: { product: ProductRecord }) {
  const { title, featureImageUrl, openProduct } = useShopifyProductV2({ product });
  return (
    <AppTouchable
      onPress={() => void openProduct()}
      style={({ pressed }) => [styles.tile, pressed && styles.pressed]}
    >
      <TilePicture uri={featureImageUrl} />
      <ThemeText size="sm" numberOfLines={1}>
        {title}
      </ThemeText>
      <BundlePrices
        price={product.priceRange?.minVariantPrice}
        compareAtPrice={product.compareAtPriceRange?.minVariantPrice}
      />
    </AppTouchable>
  );
}

interface MoreTileProps {
  /** How many products have no tile of their own. */
  count: number;
  /**
   * When absent, the veil and the count lie over the grey box instead.
   */
  picture?: string;
  onPress: () => void;
}

/** Stands for the products that have no tile, and leads to all of them. */
export const MoreTile = ({ count, picture, onPress }: MoreTileProps) => (
  <AppTouchable onPress={onPress} style={({ pressed }) => [styles.tile, pressed && styles.pressed]}>
    <TilePicture uri={picture} />
    <View style={[styles.picture, styles.veil]}>
      <ThemeText fontFamily="bold" color="#FFFFFF">
        {`+${count} ITEMS`}
      </ThemeText>
    </View>
  </AppTouchable>
);

/**
 * An absent address gives a grey box with the same width and 4:5 shape, so a product without a
 * picture does not upset the rows.
 */
const TilePicture = ({ uri }: { uri?: string }) =>
  uri ? (
    <UrlImage uri={uri} resizeMode="cover" style={styles.picture} />
  ) : (
    <View style={[styles.picture, styles.missing]} />
  );

/**
 * Two tiles of 47% take 94% of a row, which leaves 6% between them and sends a third to the next
 * row.
 */
const styles = StyleSheet.create({
  tile: { width: '47%', gap: 2 },
  picture: { width: '100%', aspectRatio: 4 / 5, borderRadius: 4 },
  missing: { backgroundColor: '#E4E4E8' },
  veil: {
    position: 'absolute',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(20, 22, 28, 0.6)',
  },
  pressed: { opacity: 0.7 },
});
