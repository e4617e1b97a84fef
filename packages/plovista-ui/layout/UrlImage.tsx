import { CachedPicture } from '@plovista/app/images/CachedPicture';
import { Photo } from '@plovista/app/images/Photo';
import type { ImageResizeMode, ImageStyle, StyleProp } from 'react-native';
import { AppImage } from './AppImage';

interface UrlImageProps {
  uri: string;
  resizeMode?: ImageResizeMode;
  style?: StyleProp<ImageStyle>;
}

const isVector = (uri: string) => uri.toLowerCase().includes('.svg');

/**
 * An image at an address, for a frame that names it. What fills its frame is a photo. A phone draws vector graphics only
 * from its image cache.
 */
export function UrlImage({ uri, resizeMode, style }: UrlImageProps) {
  if (resizeMode === 'cover') return <Photo uri={uri} style={style as object} />;
  if (isVector(uri)) {
    return (
      <CachedPicture source={{ uri }} accessibilityLabel="" contentFit="contain" style={style as object} />
    );
  }
  return <AppImage uri={uri} accessible={false} resizeMode={resizeMode} style={style} />;
}
