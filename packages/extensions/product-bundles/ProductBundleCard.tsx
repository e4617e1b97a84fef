/*
 * Draws one bundle of a list as a card, with a swiper of its pictures on the left and a small grid
 * of its products on the right. Pictures, products and title are read from the block's data
 * through the helpers of productBundle, which cope with missing fields. The tile for the remaining
 * products and the button below share one handler, which opens the detail page. Tiles of single
 * products lead to those products instead.
 */
import { useTranslate } from '@plovista/app/theme/translations';
import type { BlockViewProps } from '@plovista/app/types';
import { SwiperFlatList } from '@plovista/app/ui/SwiperFlatList';
import { openPage } from '@plovista/shopify/actions/navigation/openPage';
import { Button } from '@plovista/ui/buttons/Button';
import { UrlImage } from '@plovista/ui/layout/UrlImage';
import { ThemeText } from '@plovista/ui/text/ThemeText';
import { StyleSheet, View } from 'react-native';
import { BundleTile, MoreTile } from './BundleTile';
import { type ProductBundle, picturesOf, productsOf, titleOf } from './productBundle';

/** So many products have tiles of their own. */
const tileCount = 3;

/** A bundle in a list of them: its pictures, and the first of its products. */
export function ProductBundleCard({ blockData, onAction }: BlockViewProps) {
  const translate = useTranslate();
  const bundle = blockData as ProductBundle;
  // With no pictures this is an empty list, so pictures[0] is undefined and MoreTile falls back to
  // its grey box.
  const pictures = picturesOf(bundle);
  // Four products give three tiles and "+1 ITEMS"; exactly three give three tiles and no fourth
  // cell. As the query reads at most 20 products, the count goes no higher than 17.
  const products = productsOf(bundle);
  // The whole bundle travels as pageData, so the detail page works from the record that the card
  // already has. Without an onAction a press does nothing.
  const open = () =>
    void onAction?.(openPage('ProductBundleDetail', { pageData: bundle, title: titleOf(bundle) }));
  return (
    <View style={styles.card}>
      <View style={styles.columns}>
        <View style={styles.look}>
          <ThemeText size="md" fontFamily="bold" accessibilityRole="header">
            {titleOf(bundle).toUpperCase()}
          </ThemeText>
          <SwiperFlatList
            // Lists reuse their cells.
            key={bundle.id}
            data={pictures}
            renderItem={({ item }) => <UrlImage uri={item} resizeMode="cover" style={styles.picture} />}
            autoplay
            autoplayDelay={3}
            paginationStyle={styles.dots}
            paginationStyleItem={styles.dot}
            paginationStyleItemActive={styles.dot}
            style={styles.swiper}
          />
        </View>
        <View style={styles.tiles}>
          {products.slice(0, tileCount).map((product) => (
            <BundleTile key={product.id} product={product} />
          ))}
          {products.length > tileCount && (
            <MoreTile count={products.length - tileCount} picture={pictures[0]} onPress={open} />
          )}
        </View>
      </View>
      <Button
        title="EXPLORE BUNDLES"
        label={`${translate('EXPLORE BUNDLES')}: ${titleOf(bundle)}`}
        size="lg"
        color="#1E232C"
        onPress={open}
      />
    </View>
  );
}

/**
 * Used for the swiper and for each picture in it; the two have to agree, or pictures would be cut
 * off or leave a gap.
 */
const pictureHeight = 300;

const styles = StyleSheet.create({
  card: {
    gap: 14,
    marginHorizontal: 12,
    marginTop: 12,
    padding: 12,
    borderRadius: 8,
    backgroundColor: '#FFFFFF',
  },
  columns: { flexDirection: 'row', gap: 12 },
  look: { flex: 2, gap: 8 },
  swiper: { height: pictureHeight, overflow: 'hidden', borderRadius: 4 },
  picture: { width: '100%', height: pictureHeight },
  dots: { bottom: 8 },
  dot: { width: 6, height: 6, margin: 3, borderRadius: 3 },
  tiles: {
    flex: 3,
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    alignContent: 'flex-start',
    rowGap: 10,
  },
});
