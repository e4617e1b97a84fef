import { Image as CachedImage } from 'expo-image';
import type { ImageResizeMode, ImageStyle, StyleProp } from 'react-native';
import { AppImage } from './AppImage';

interface UrlImageProps {
  uri: string;
  resizeMode?: ImageResizeMode;
  style?: StyleProp<ImageStyle>;
}

const isVector = (uri: string) => uri.toLowerCase().includes('.svg');

/** An image at an address, for a frame that names it. A phone draws vector graphics only from its image cache. */
export const UrlImage = ({ uri, resizeMode, style }: UrlImageProps) =>
  isVector(uri) ? (
    <CachedImage
      source={{ uri }}
      accessibilityLabel=""
      contentFit={resizeMode === 'cover' ? 'cover' : 'contain'}
      style={style as object}
    />
  ) : (
    <AppImage uri={uri} accessible={false} resizeMode={resizeMode} style={style} />
  );
