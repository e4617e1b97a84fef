import { PlainPicture } from '@plovista/app/images/PlainPicture';
import type { BlockViewProps } from '@plovista/app/types';
import type { ImageProps, ImageSourcePropType } from 'react-native';

export interface AppImageProps extends Omit<ImageProps, 'source' | 'src'> {
  /** An address; it counts before `src`. */
  uri?: string;
  src?: ImageSourcePropType;
}

/** The theme kit's plain image. */
export const AppImage = ({ uri, src, ...imageProps }: AppImageProps) => (
  <PlainPicture {...imageProps} source={uri ? { uri } : src} />
);

/** The image as a block of a page. */
export function AppImageBlock({ attributes }: BlockViewProps<{ uri?: string; src?: string; alt?: string }>) {
  const { uri, src, alt } = attributes;
  return <AppImage uri={uri || src} alt={alt} accessible={Boolean(alt)} style={fullWidth} />;
}

const fullWidth = { width: '100%', aspectRatio: 1 } as const;
