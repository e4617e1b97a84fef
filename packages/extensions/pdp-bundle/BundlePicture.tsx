import type { ProductRecord, VariantRecord } from '@plovista/shopify/data/catalogue/productRecord';
import { UrlImage } from '@plovista/ui/layout/UrlImage';
import { AppTouchable } from '@plovista/ui/touchable/AppTouchable';
import { type ImageStyle, type StyleProp, StyleSheet, useWindowDimensions, View } from 'react-native';

const pictureOf = ({ images, media }: ProductRecord, variant?: VariantRecord): string | undefined =>
  variant?.image?.url ?? images?.edges[0]?.node.url ?? media?.edges[0]?.node.image?.originalSrc;

/** All pictures of a bundle have the shape of the first one. */
export function usePictureSize({ images }: Partial<ProductRecord> = {}) {
  const { width: windowWidth } = useWindowDimensions();
  const { width: ownWidth, height: ownHeight } = images?.edges[0]?.node ?? {};
  const width = (windowWidth - 80) / 3;
  return { width, height: ownWidth && ownHeight ? (width * ownHeight) / ownWidth : width };
}

interface BundlePictureProps {
  product: ProductRecord;
  /** The one that is chosen, which may have a picture of its own. */
  variant?: VariantRecord;
  size: { width: number; height: number };
  style?: StyleProp<ImageStyle>;
  onPress?: () => void;
}

export function BundlePicture({ product, variant, size, style, onPress }: BundlePictureProps) {
  const uri = pictureOf(product, variant);
  const picture = uri ? (
    <UrlImage uri={uri} resizeMode="cover" style={[size, style]} />
  ) : (
    <View style={[size, styles.missing]} />
  );
  if (!onPress) return picture;
  return (
    <AppTouchable accessibilityLabel={product.title} onPress={onPress}>
      {picture}
    </AppTouchable>
  );
}

const styles = StyleSheet.create({ missing: { backgroundColor: '#E9EDF1' } });
