/*
 * Draws images at the platform kit's fixed sizes, with the caller choosing between two image
 * components through a flag. The list, scroller and large variants take only an address and hand
 * it to `AppImage`, which turns it into a source and passes the remaining props on.
 */
import { PlainPicture } from '@plovista/app/images/PlainPicture';
import { PlovistaImage, type PlovistaImageProps } from '@plovista/app/images/PlovistaImage';
import { useOptionAsBoolean } from '@plovista/core/appSettings';
import { type ImageSourcePropType, StyleSheet } from 'react-native';

export interface AppImageProps extends Omit<PlovistaImageProps, 'src'> {
  /** An address; it counts before `src`. */
  uri?: string;
  src?: ImageSourcePropType;
  /** Keeps the image in the phone's image cache. */
  fastImage?: boolean;
}

/** The platform kit's image. */
export function AppImage({ uri, src, fastImage = false, ...imageProps }: AppImageProps) {
  // An empty `uri` counts as none, so `src` gets its turn; with neither, the source is undefined.
  const source = uri ? { uri } : src;
  return fastImage ? (
    <PlovistaImage source={source} {...imageProps} />
  ) : (
    <PlainPicture source={source} {...imageProps} />
  );
}

type SizedImageProps = Pick<AppImageProps, 'uri'>;

/** The shop chooses whether lists show its products whole. */
export function ListImage({ uri }: SizedImageProps) {
  // In the 85 by 85 box a picture of 200 by 100 is drawn 85 by 42.5 with `contain`; with `cover`
  // it grows to 170 by 85 and loses half its width.
  const isWhole = useOptionAsBoolean('product_list_type');
  return <AppImage uri={uri} resizeMode={isWhole ? 'contain' : 'cover'} style={styles.list} />;
}

export const ProductScrollerImage = ({ uri }: SizedImageProps) => (
  <AppImage uri={uri} style={styles.scroller} />
);

export const LargeImage = ({ uri }: SizedImageProps) => (
  <AppImage uri={uri} resizeMode="cover" style={styles.large} />
);

const styles = StyleSheet.create({
  list: { width: 85, height: 85, borderRadius: 4 },
  scroller: { width: 170, height: 180, borderRadius: 4 },
  large: { width: '100%', height: 130, borderRadius: 4 },
});
