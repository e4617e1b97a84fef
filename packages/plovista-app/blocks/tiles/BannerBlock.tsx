/*
 * Draws one tappable image at a width fixed up front, with the height derived from a ratio. The
 * ratio comes from the attributes where ratioOf finds one there. Otherwise the image is laid out
 * as a square inside a box of no height until onLoad delivers its real measures, and that state
 * change opens the box.
 */
import { useState } from 'react';
import { TouchableOpacity, View, type ViewStyle } from 'react-native';
import { photoGround } from '../../images/Photo';
import { PlovistaImage } from '../../images/PlovistaImage';
import { useOrientation } from '../../theme/useOrientation';
import type { BlockViewProps } from '../../types';
import { type ClickAttributes, imageUrl, pressBanner, tileAccessibility } from '../blockClick';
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
  // An empty or zero width falls through to the next choice, and parseInt drops what follows the
  // whole number: a forced '320px' gives 320.
  const width = Number.parseInt(String((forceSize && dimensions?.width) || parentWidth || screenWidth), 10);
  // A thumbnail_meta that is present hides imageContainerStyle even when its own measures give no
  // ratio; the loaded ratio is then the next choice.
  const ratio = ratioOf(thumbnail_meta ?? imageContainerStyle) ?? loadedRatio;

  return (
    <TouchableOpacity
      testID={`plovista_banner-${clientId}`}
      {...tileAccessibility(attributes)}
      activeOpacity={0.9}
      style={style}
      onPress={() => pressBanner({ clientId, attributes, onAction, onPress })}
    >
      <View style={ratio ? null : closed}>
        <PlovistaImage
          blockName="plovista/banner"
          source={{ uri: imageUrl(image) }}
          resizeMode="contain"
          // What has come may be see-through.
          style={[{ width, height: width / (ratio ?? 1) }, !loadedRatio && ground]}
          onLoad={({ nativeEvent }) => setLoadedRatio(ratioOf(nativeEvent.source))}
        />
      </View>
    </TouchableOpacity>
  );
}

/**
 * Stands behind the picture only until a load has given a usable ratio, even where the attributes
 * already brought one.
 */
const ground = { backgroundColor: photoGround };

/** Takes no room, and yet lets the image have a size: Android loads none without. */
const closed = { height: 0, overflow: 'hidden' } as const;
