/*
 * Shows a product's pictures as a swiper with dots, and lays the heart and the share button over
 * its top corner. The image hook supplies the list, the ratio and the actions, while the product
 * is read from the block data for the heart and the spoken labels. Pressing a picture opens it by
 * its index in the same list.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { SwiperFlatList } from '@plovista/app/ui/SwiperFlatList';
import { Image } from 'expo-image';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';
import { readProduct } from '../data/catalogue/productRecord';
import { useProductImages } from '../hooks/images/useProductImages';
import { Heart } from './Heart';
import { IconDisc } from './IconDisc';
import { colors } from './look';

/** The pictures of a product's page, to swipe through and to open. */
export function ProductPictures({ blockData, onAction }: BlockViewProps) {
  // The ratio is height over width, but aspectRatio wants width over height, hence the inversion
  // below. A ratio of 1.25 gives 0.8, so a swiper 400 wide would be 500 high.
  const { imageList, imageRatio, openImage, shareProduct } = useProductImages({ blockData, onAction });
  const product = readProduct(blockData);
  // Caps the swiper at 70 percent of the window, so on a window 600 high it stops at 420. The
  // pictures are contained, not cropped, when the cap changes the shape.
  const { height } = useWindowDimensions();
  return (
    <View>
      <SwiperFlatList
        data={imageList}
        keyExtractor={({ uri }, index) => uri ?? String(index)}
        renderItem={({ item, index }) => (
          <Pressable
            style={styles.picture}
            onPress={() => void openImage({ imageIndex: index })}
            accessibilityRole="button"
            accessibilityLabel={item.altText || `Picture ${index + 1} of ${product?.node.title}`}
          >
            <Image
              source={{ uri: item.thumbnail }}
              style={styles.picture}
              contentFit="contain"
              accessibilityLabel=""
            />
          </Pressable>
        )}
        paginationStyleItem={styles.dot}
        paginationStyleItemActive={styles.dot}
        paginationDefaultColor={colors.mist}
        paginationActiveColor={colors.ink}
        style={{ aspectRatio: 1 / imageRatio, maxHeight: height * 0.7, backgroundColor: colors.ivory }}
      />
      <View style={styles.buttons}>
        {product && <Heart product={product} onAction={onAction} />}
        <IconDisc iconName="share-2" label="Share" onPress={() => void shareProduct()} />
      </View>
    </View>
  );
}

/**
 * Both dot states share one size and differ in colour alone.
 */
const styles = StyleSheet.create({
  picture: { flex: 1 },
  dot: { width: 6, height: 6, margin: 3, borderRadius: 3 },
  buttons: { position: 'absolute', top: 4, end: 4 },
});
