import { Image, type ImageProps } from 'expo-image';
import { usePicture } from './usePicture';

/** A picture from the phone's image cache, which is asked for again where it failed. Also draws vector graphics. */
export function CachedPicture(imageProps: ImageProps) {
  const [key, events] = usePicture(imageProps);
  return <Image key={key} {...imageProps} {...events} />;
}
