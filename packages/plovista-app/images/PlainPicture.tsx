import type { ReactNode } from 'react';
import {
  Image,
  type ImageProps,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { usePicture } from './usePicture';

/** A picture that bypasses the image cache, which is asked for again where it failed. */
export function PlainPicture(imageProps: ImageProps) {
  const [key, events] = usePicture(imageProps);
  return <Image key={key} {...imageProps} {...events} />;
}

interface PictureGroundProps extends Omit<ImageProps, 'style'> {
  style?: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ImageStyle>;
  children?: ReactNode;
}

/** A picture behind other views, which stay as they are while it is asked for again. */
export const PictureGround = ({ style, imageStyle, children, ...imageProps }: PictureGroundProps) => (
  <View accessibilityIgnoresInvertColors style={style}>
    <PlainPicture {...imageProps} style={[StyleSheet.absoluteFill, wholeFrame, imageStyle]} />
    {children}
  </View>
);

/** An image of the app would keep the size of its file. */
const wholeFrame = { width: '100%', height: '100%' } as const;
