import { Image, type ImageProps } from 'expo-image';
import { StyleSheet } from 'react-native';
import { findSeen, noteSeen } from './seenPictures';
import { usePicture } from './usePicture';

interface PhotoProps extends Pick<ImageProps, 'cachePolicy' | 'priority' | 'recyclingKey' | 'style'> {
  uri?: string;
  /** Mostly the control around a photo names it. */
  label?: string;
}

/**
 * A photo that fills its frame. While it loads, the same one shows in the size in which the shopper has just seen it, or
 * else a tinted ground.
 */
export function Photo({ uri, label = '', style, ...imageProps }: PhotoProps) {
  const before = findSeen(uri);
  const source = { uri };
  const [key, events] = usePicture({ source, onLoad: () => uri && noteSeen(uri) });
  return (
    <Image
      key={key}
      {...imageProps}
      {...events}
      source={source}
      placeholder={before ? { uri: before } : undefined}
      placeholderContentFit="cover"
      contentFit="cover"
      accessibilityLabel={label}
      style={[styles.ground, style]}
    />
  );
}

/** Where a photo is to come. */
export const photoGround = '#F1F1EF';

const styles = StyleSheet.create({ ground: { backgroundColor: photoGround } });
