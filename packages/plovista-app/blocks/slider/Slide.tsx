/*
 * Draws one picture of a carousel and handles a tap on it. The carousels in SliderBlock pass each
 * slide its block together with their own props, so the slide finds the shared handlers and the
 * parent's analytics data there. A tap with an action is tracked, then announced as an event, then
 * carried out; any other tap goes to the carousel's onPress.
 */
import { analytics } from '@plovista/core/analytics/analytics';
import { emitEvent } from '@plovista/core/hooks/events';
import type { BlockRecord } from '@plovista/core/types';
import type { ImageProps } from 'react-native';
import { PlainPicture } from '../../images/PlainPicture';
import { PlovistaImage, type PlovistaImageProps } from '../../images/PlovistaImage';
import type { OnAction } from '../../types';
import { BaseTouchable } from '../../ui/BaseTouchable';
import { type ClickAttributes, clickParams, imageUrl, tileAccessibility } from '../blockClick';
import type { ImageBox } from '../tiles/ratio';

export interface SlideAttributes extends ClickAttributes {
  imageContainerStyle?: ImageBox;
}

/**
 * The two parent fields describe the slider block itself; Slide passes this whole object on as the
 * parent of a click.
 */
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
  /**
   * Called in place of the action when a slide has none, or when the carousel has no onAction.
   */
  onPress?: () => void;
}

/**
 * Accepts undefined because the first block of an empty carousel is read through it too. The empty
 * object lets callers look up fields without a check.
 */
export const slideAttributes = (block: BlockRecord | undefined): SlideAttributes => block?.attributes ?? {};

export interface SliderImageProps extends Omit<PlovistaImageProps, 'source' | 'src'> {
  uri?: string;
  src?: ImageProps['source'];
  /** Draws from the image cache. */
  fastImage?: boolean;
}

/**
 * The uri wins over src; an empty or missing uri leaves src as the source.
 */
function SliderImage({ uri, src, fastImage, ...imageProps }: SliderImageProps) {
  const source = uri ? { uri } : src;
  return fastImage ? (
    <PlovistaImage {...imageProps} source={source} />
  ) : (
    <PlainPicture {...imageProps} source={source} />
  );
}

/**
 * The slide gets the carousel's props whole, while the parent comes separately because the two
 * carousels use different keys for it.
 */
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
  // Slides without a client id share this fallback, both in analytics and in the client id of the
  // touchable.
  const blockId = block.clientId ?? 'image-slider-no-client-id';
  const { plovistaAction, __plovista_analytics: about } = slide;
  const url = imageUrl(slide.image);

  const press = () => {
    // Leaves before anything is tracked or announced, so such a tap does not count as a click on a
    // block.
    if (!plovistaAction || !onAction) return onPress?.();
    // Whether there is a resource depends on the block's id, not on its client id. The test of a
    // slide therefore sets an id of its own.
    const click = clickParams({
      blockType: 'plovista_slider',
      blockId,
      about,
      hasResource: Boolean(block.id),
      resourceUrl: url,
      parent: attributes,
    });
    // The parent is spread last, so its keys would win over those above it.
    analytics.track('plovista_block_click', click, {
      blockAttributes: attributes,
      blockClientId: carouselId,
      blockAction: plovistaAction,
      ...parent,
    });
    // Comes after the tracking and before the action; the tests pin this order for slides.
    emitEvent('bannerClick', { action: plovistaAction, bannerName: plovistaAction.title });
    // The action may take a while; the press handler does not wait for it.
    void onAction(plovistaAction);
  };

  return (
    <BaseTouchable
      clientId={`plovista_slider-item-${blockId}`}
      {...tileAccessibility(slide)}
      onPress={press}
      style={{ flex: 1 }}
    >
      <SliderImage fastImage uri={url} resizeMode={resizeMode} style={{ width: '100%', height: '100%' }} />
    </BaseTouchable>
  );
}
