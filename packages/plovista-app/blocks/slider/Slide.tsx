import { analytics } from '@plovista/core/analytics/analytics';
import { emitEvent } from '@plovista/core/hooks/events';
import type { ActionRecord, BlockRecord } from '@plovista/core/types';
import { Image, type ImageProps } from 'react-native';
import { PlovistaImage } from '../../images/PlovistaImage';
import type { OnAction } from '../../types';
import { BaseTouchable } from '../../ui/BaseTouchable';
import type { ImageBox } from '../tiles/ratio';

export interface SlideAttributes {
  id?: unknown;
  image?: { url?: string };
  plovistaAction?: ActionRecord;
  imageContainerStyle?: ImageBox;
  __plovista_analytics?: { blockLabel?: string; resourceId?: unknown; resourceName?: string };
}

export interface CarouselAttributes {
  autoplay: boolean;
  hidePagination?: unknown;
  customImageHeight?: number | string;
  centerPagination?: unknown;
  activeDotColor?: string;
  auto_swipe_delay?: number | string;
  __plovista_analytics_parent_id?: string;
  __plovista_analytics_parent_name?: string;
}

export interface CarouselProps {
  clientId?: string;
  attributes: CarouselAttributes;
  innerBlocks: BlockRecord[];
  onAction?: OnAction;
  onPress?: () => void;
}

export const slideAttributes = (block: BlockRecord | undefined): SlideAttributes => block?.attributes ?? {};

export interface SliderImageProps extends Omit<ImageProps, 'source' | 'src' | 'onLoad'> {
  uri?: string;
  src?: ImageProps['source'];
  /** Draws from the image cache. */
  fastImage?: boolean;
}

export function SliderImage({ uri, src, fastImage, ...imageProps }: SliderImageProps) {
  const source = uri ? { uri } : src;
  return fastImage ? (
    <PlovistaImage {...imageProps} source={source} />
  ) : (
    <Image {...imageProps} source={source} />
  );
}

interface SlideProps {
  block: BlockRecord;
  carousel: CarouselProps;
  /** How this carousel names the parent to analytics. */
  parent: object;
  resizeMode: ImageProps['resizeMode'];
}

/** One picture of a carousel. */
export function Slide({ block, carousel, parent, resizeMode }: SlideProps) {
  const { attributes, clientId: carouselId, onAction, onPress } = carousel;
  const slide = slideAttributes(block);
  const blockId = block.clientId ?? 'image-slider-no-client-id';
  const { plovistaAction, image, __plovista_analytics: about } = slide;

  const press = () => {
    if (!plovistaAction || !onAction) return onPress?.();
    const { __plovista_analytics_parent_id: parentId, __plovista_analytics_parent_name: parentName } =
      attributes;
    const click = {
      blockType: 'plovista_slider',
      blockId,
      blockLabel: about?.blockLabel,
      ...(slide.id ? { resourceId: about?.resourceId } : {}),
      resourceUrl: image?.url,
      resourceName: about?.resourceName,
      ...(parentId ? { parentId } : {}),
      ...(parentName ? { parentName } : {}),
    };
    analytics.track('plovista_block_click', click, {
      blockAttributes: attributes,
      blockClientId: carouselId,
      blockAction: plovistaAction,
      ...parent,
    });
    emitEvent('bannerClick', { action: plovistaAction, bannerName: plovistaAction.title });
    void onAction(plovistaAction);
  };

  return (
    <BaseTouchable
      clientId={`plovista_slider-item-${blockId}`}
      accessibilityLabel={plovistaAction?.title ?? about?.blockLabel}
      accessibilityRole={plovistaAction ? 'button' : 'image'}
      onPress={press}
      style={{ flex: 1 }}
    >
      <SliderImage
        fastImage
        uri={image?.url}
        resizeMode={resizeMode}
        style={{ width: '100%', height: '100%' }}
      />
    </BaseTouchable>
  );
}
