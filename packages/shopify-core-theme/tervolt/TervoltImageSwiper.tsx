/*
 * Shows a product's pictures as a swiper across the whole window width, with buttons to share and
 * to save over its lower corner. `useProductImages` supplies the pictures, their ratio and the
 * share action. The size is worked out from the window before anything is drawn, and both the
 * outer view and the swiper get it.
 */
import { PlovistaImage } from '@plovista/app/images/PlovistaImage';
import { useTranslate } from '@plovista/app/theme/translations';
import type { BlockViewProps } from '@plovista/app/types';
import { Icon } from '@plovista/app/ui/Icon';
import { SwiperFlatList } from '@plovista/app/ui/SwiperFlatList';
import type { ActionRecord } from '@plovista/core/types';
import { useProductImages } from '@plovista/shopify/hooks/images/useProductImages';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { DiscButton } from '../product/pictures/DiscButton';
import { HeartButton } from '../productCard/HeartButton';

/** The third picture says most about these clothes. */
const openingIndex = 2;
/** So many dots need a margin. */
const manyImages = 24;

/**
 * The opening index is held within the list. Five pictures give `min(2, 4)`, so 2; two pictures
 * give `min(2, 1)`, so 1. An empty list gives `min(2, -1)`, and `Math.max` lifts that to 0.
 */
export function TervoltImageSwiper(props: BlockViewProps<{ plovistaAction?: ActionRecord }>) {
  const { imageList, imageRatio, shareProduct } = useProductImages(props);
  const { width } = useWindowDimensions();
  const translate = useTranslate();
  // `imageRatio` is height over width: 1.5 in a window 400 wide makes the swiper 600 high. The
  // hook follows the window, so a rotation changes the size.
  const size = { width, height: width * imageRatio };
  return (
    <View style={size}>
      <SwiperFlatList
        data={imageList}
        initialSize={size}
        initialIndex={Math.max(0, Math.min(openingIndex, imageList.length - 1))}
        autoplay
        autoplayDelay={2}
        paginationStyle={imageList.length >= manyImages ? styles.manyDots : undefined}
        paginationStyleItem={styles.dot}
        paginationStyleItemActive={styles.activeDot}
        renderItem={({ item: { uri, altText } }) => (
          <PlovistaImage
            blockName="plovista/product-image"
            source={{ uri }}
            alt={altText ?? undefined}
            style={StyleSheet.absoluteFill}
          />
        )}
        style={styles.fill}
      />
      <View style={styles.buttons}>
        <DiscButton label={translate('Share')} onPress={() => void shareProduct()} style={styles.clear}>
          <Icon name="share-2" size={18} color="#111827" />
        </DiscButton>
        <HeartButton
          product={props.blockData}
          onAction={props.onAction}
          discSize={44}
          colors={['#111827', '#111827']}
          style={styles.clear}
        />
      </View>
    </View>
  );
}

/**
 * Both dots share height and margins, so only the width changes when a dot becomes active.
 */
const dot = { height: 6, borderRadius: 3, marginHorizontal: 3 };
/**
 * A dot takes 12 across with its margins, and the active one 24. At 24 pictures the row is 23 × 12
 * + 24 = 300 wide, which is where `manyDots` sets in: it keeps 5% free on either side and cuts off
 * what does not fit.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  dot: { ...dot, width: 6 },
  activeDot: { ...dot, width: 18 },
  manyDots: { start: '5%', end: '5%', overflow: 'hidden' },
  buttons: { position: 'absolute', bottom: 12, end: 12, gap: 8 },
  clear: { backgroundColor: 'rgba(255, 255, 255, 0.7)' },
});
