/*
 * Draws a product as a card for lists: picture, title and prices, with a heart over the picture.
 * `useProductListItem` turns the block's props into texts, picture and the action that opens the
 * product, and the card only lays them out. The frame and the opener inside it share one press
 * handler, while the heart reports through `onAction`.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { useProductListItem } from '@plovista/shopify/hooks/products/useProductListItem';
import { StyleSheet, View } from 'react-native';
import { CardFrame, CardOpener } from '../productCard/CardFrame';
import type { ProductCardAttributes } from '../productCard/cardProps';
import { HeartButton } from '../productCard/HeartButton';
import { PictureBox } from '../productCard/PictureBox';
import { Badge } from './components/Badge';
import { ThemeText } from './components/ThemeText';

/**
 * The heart lies beside `CardOpener`, not within it, so that one touchable does not hold another.
 * Its two wrappers are `box-none`: they take no touches themselves, and a press next to the heart
 * reaches the picture below.
 */
export function TervoltCard(props: BlockViewProps<ProductCardAttributes>) {
  const card = useProductListItem(props);
  const { title, imageAspectRatio, salePrice, regularPrice, salePercentage } = card;
  // `void` drops the promise, as a press handler has no use for it.
  const open = () => void card.openProduct();
  return (
    <CardFrame attributes={props.attributes} stripWidth={card.containerWidth} onPress={open}>
      <View>
        <CardOpener label={[title, salePrice, regularPrice]} onPress={open}>
          <PictureBox uri={card.imageUrl} ratio={imageAspectRatio}>
            {salePercentage ? <Badge color="#111827">{`${salePercentage} off`}</Badge> : null}
          </PictureBox>
          <ThemeText numberOfLines={1} style={styles.title}>
            {title}
          </ThemeText>
          <View style={styles.prices}>
            <ThemeText fontFamily="bold">{salePrice}</ThemeText>
            {regularPrice ? (
              <ThemeText size="sm" color="#DC2626" style={styles.struck}>
                {regularPrice}
              </ThemeText>
            ) : null}
          </View>
        </CardOpener>
        <View style={styles.overlay} pointerEvents="box-none">
          <View style={{ aspectRatio: 1 / imageAspectRatio }} pointerEvents="box-none">
            <HeartButton
              product={card.product}
              onAction={props.onAction}
              discSize={34}
              colors={['#111827', '#111827']}
              style={styles.heart}
            />
          </View>
        </View>
      </View>
    </CardFrame>
  );
}

/**
 * The overlay has no bottom edge. Its height comes from the inner view, whose `aspectRatio` is
 * width over height, the inverse of `imageAspectRatio`: 1.5 on a card 200 wide gives 300. So the
 * heart sits 8 above that height and not at the foot of the texts.
 */
const styles = StyleSheet.create({
  title: { marginTop: 8 },
  prices: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 8, marginTop: 2 },
  struck: { textDecorationLine: 'line-through' },
  overlay: { position: 'absolute', top: 0, start: 0, end: 0 },
  heart: { position: 'absolute', bottom: 8, end: 8, backgroundColor: 'rgba(255, 255, 255, 0.7)' },
});
