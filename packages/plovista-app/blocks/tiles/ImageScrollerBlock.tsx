/*
 * Holds a sideways strip and the tile that goes into it. The strip settles one height and writes
 * it into each block's attributes; the tile reads it back and derives its width from the image's
 * ratio. Tiles are drawn through InnerBlocks, so the attributes are the way the height reaches
 * them.
 */
import { TouchableOpacity } from 'react-native';
import { PlovistaImage } from '../../images/PlovistaImage';
import type { BlockViewProps } from '../../types';
import { type ClickAttributes, imageUrl, pressBanner, tileAccessibility } from '../blockClick';
import { InnerBlocks } from '../InnerBlocks';
import { CoreBlockCard } from './CoreBlockCard';
import { type ImageBox, ratioOf } from './ratio';
import { type SectionAttributes, sectionAttributes } from './sectionAttributes';

export interface ImageScrollerAttributes extends SectionAttributes {
  customBlockHeight?: number | string;
  removeClippedSubviewsForIOS?: boolean;
}

/** A titled strip of image tiles that scrolls sideways. */
export function ImageScrollerBlock({
  attributes,
  innerBlocks = [],
  clientId,
  onAction,
  BlocksView,
}: BlockViewProps<ImageScrollerAttributes>) {
  const {
    customBlockHeight,
    enableGap,
    removeClippedSubviewsForIOS,
    __plovista_analytics: about,
  } = attributes;
  // '200' gives 200. A missing, zero or non-numeric value such as '200px' gives 130, or 0 for a
  // strip without tiles, which then takes no height for its content.
  const height = Number(customBlockHeight) || (innerBlocks.length > 0 ? 130 : 0);
  // The order of the spread decides who wins: a tile may override the analytics parent, but height
  // and gap come from the strip, since tiles of another height would not fit it.
  const blocks = innerBlocks.map((block) => ({
    ...block,
    attributes: {
      __plovista_analytics_parent_id: clientId,
      __plovista_analytics_parent_name: about?.blockLabel,
      ...block.attributes,
      PARENT_HEIGHT: height,
      ENABLE_GAP: enableGap,
    },
  }));
  // Both styles replace those from the attributes. The zero margin undoes the bottom margin of 4
  // that CoreBlockCard gives a titled section.
  const card = {
    ...sectionAttributes(attributes),
    childContainerStyle: { height },
    wholeContainerStyle: { marginBottom: 0 },
  };
  return (
    <CoreBlockCard clientId={`plovista_imagescroller-${clientId}`} attributes={card} onAction={onAction}>
      <InnerBlocks
        innerBlocks={blocks}
        pageAttributes={{ horizontal: true, removeClippedSubviewsForIOS }}
        BlocksView={BlocksView}
        onAction={onAction}
      />
    </CoreBlockCard>
  );
}

export interface ImageScrollerItemAttributes extends ClickAttributes {
  PARENT_HEIGHT?: number;
  ENABLE_GAP?: boolean;
  thumbnail_meta?: ImageBox;
  imageContainerStyle?: ImageBox;
}

/** One tile of the strip, as high as the strip. */
export function ImageScrollerItemBlock({
  attributes,
  clientId,
  onAction,
  onPress,
}: BlockViewProps<ImageScrollerItemAttributes>) {
  const { PARENT_HEIGHT = 0, ENABLE_GAP, thumbnail_meta, imageContainerStyle, image } = attributes;
  // A strip of 130 with an image of 300 by 200 makes a tile 195 wide. Without a usable ratio the
  // tile is square, and without PARENT_HEIGHT it has no size.
  const width = PARENT_HEIGHT * (ratioOf(thumbnail_meta ?? imageContainerStyle) ?? 1);
  return (
    <TouchableOpacity
      testID={`plovista_imagescroller-item-${clientId}`}
      {...tileAccessibility(attributes)}
      activeOpacity={0.98}
      style={{ width, height: PARENT_HEIGHT, marginStart: ENABLE_GAP ? 8 : 0 }}
      onPress={() => pressBanner({ clientId, attributes, onAction, onPress })}
    >
      <PlovistaImage
        blockName="plovista/imagescroller-item"
        source={{ uri: imageUrl(image) }}
        style={{ width: '100%', height: '100%' }}
      />
    </TouchableOpacity>
  );
}
