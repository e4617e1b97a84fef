import { Image, type ImageProps } from 'expo-image';
import { addressOf } from './addressOf';
import { useReloading } from './useReloading';

/** A picture from the phone's image cache, which is asked for again where it failed. Also draws vector graphics. */
export function CachedPicture({ onError, ...imageProps }: ImageProps) {
  const [key, fail] = useReloading(addressOf(imageProps.source));
  return (
    <Image
      key={key}
      {...imageProps}
      onError={(failure) => {
        fail();
        onError?.(failure);
      }}
    />
  );
}
