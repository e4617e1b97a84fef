import { Image, type ImageProps } from 'expo-image';
import { addressOf } from './addressOf';
import { useReloading } from './useReloading';

/** A picture from the phone's image cache, which is asked for again where it failed. Also draws vector graphics. */
export function CachedPicture({ onLoad, onError, ...imageProps }: ImageProps) {
  const [key, fail, succeed] = useReloading(addressOf(imageProps.source));
  return (
    <Image
      key={key}
      {...imageProps}
      onLoad={(loaded) => {
        succeed();
        onLoad?.(loaded);
      }}
      onError={(failure) => {
        fail();
        onError?.(failure);
      }}
    />
  );
}
