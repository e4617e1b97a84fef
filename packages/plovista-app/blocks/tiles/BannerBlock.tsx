import { useState } from 'react';
import { TouchableOpacity, type ViewStyle } from 'react-native';
import { PlovistaImage } from '../../images/PlovistaImage';
import { useOrientation } from '../../theme/useOrientation';
import type { BlockViewProps } from '../../types';
import { type ClickAttributes, imageUrl, pressBanner } from '../blockClick';
import { type ImageBox, ratioOf } from './ratio';

export interface BannerAttributes extends ClickAttributes {
  forceSize?: unknown;
  dimensions?: { width?: number | string };
  parentWidth?: number | string;
  thumbnail_meta?: ImageBox;
  imageContainerStyle?: ImageBox;
  style?: ViewStyle;
}

/** One image over the full width. Without a known ratio it takes that of the loaded image. */
export function BannerBlock({ attributes, clientId, onAction, onPress }: BlockViewProps<BannerAttributes>) {
  const { screenWidth } = useOrientation();
  const [loadedRatio, setLoadedRatio] = useState<number>();
  const { image, forceSize, dimensions, parentWidth, thumbnail_meta, imageContainerStyle, style } =
    attributes;
  const width = Math.trunc(Number((forceSize && dimensions?.width) || parentWidth || screenWidth));
  const ratio = ratioOf(thumbnail_meta ?? imageContainerStyle) ?? loadedRatio;

  return (
    <TouchableOpacity
      testID={`plovista_banner-${clientId}`}
      accessibilityRole={attributes.plovistaAction ? 'button' : 'image'}
      accessibilityLabel={attributes.plovistaAction?.title ?? attributes.__plovista_analytics?.blockLabel}
      activeOpacity={0.9}
      style={style}
      onPress={() => pressBanner({ clientId, attributes, onAction, onPress })}
    >
      <PlovistaImage
        blockName="plovista/banner"
        source={{ uri: imageUrl(image) }}
        resizeMode="contain"
        style={{ width, height: ratio ? width / ratio : 0 }}
        onSize={(size) => setLoadedRatio(ratioOf(size))}
      />
    </TouchableOpacity>
  );
}
