/*
 * Shows a block's inner blocks as a carousel that starts by itself, in one of two styles.
 * SliderBlock picks the style and rebuilds the attributes, adding its own client id and label as
 * the analytics parent. Both styles then use SwiperFlatList with Slide for the pictures, and share
 * the delay, the dots and the ratio of the first slide. They differ in how they size themselves,
 * fit the pictures and name the parent.
 */
import { useWindowDimensions, type ViewStyle } from 'react-native';
import type { BlockViewProps } from '../../types';
import { SwiperFlatList } from '../../ui/SwiperFlatList';
import { ratioOf } from '../tiles/ratio';
import { type CarouselAttributes, type CarouselProps, Slide, slideAttributes } from './Slide';

/**
 * Autoplay is left out because a page cannot set it; SliderBlock turns it on for each carousel.
 */
export interface SliderAttributes extends Omit<CarouselAttributes, 'autoplay'> {
  /** "SwiperFlatlist" chooses the paged list. */
  renderComponent?: string;
  __plovista_analytics?: { blockLabel?: string };
}

/** A carousel of pictures that plays by itself. */
export function SliderBlock({
  attributes,
  innerBlocks = [],
  clientId,
  onAction,
}: BlockViewProps<SliderAttributes>) {
  // The delay is passed on as the page gave it and is parsed by delayOf: '2.46' becomes 2.5
  // seconds, while zero, a missing value or text without a number becomes 3.
  const { hidePagination, customImageHeight, centerPagination, activeDotColor, auto_swipe_delay } =
    attributes;
  // The spelling has to match exactly, with a small l in "list"; any other value gives
  // SwiperSlider.
  const Carousel = attributes.renderComponent === 'SwiperFlatlist' ? PagedListSlider : SwiperSlider;
  return (
    <Carousel
      innerBlocks={innerBlocks}
      onAction={onAction}
      attributes={{
        autoplay: true,
        hidePagination,
        customImageHeight,
        centerPagination,
        activeDotColor,
        auto_swipe_delay,
        __plovista_analytics_parent_id: clientId,
        __plovista_analytics_parent_name: attributes.__plovista_analytics?.blockLabel,
      }}
    />
  );
}

/** Seconds, to a tenth of one. */
const delayOf = ({ auto_swipe_delay }: CarouselAttributes): number =>
  Math.round((Number.parseFloat(String(auto_swipe_delay)) || 3) * 10) / 10;

/** Where nothing tells the ratio of the pictures, they get that of a wide banner. */
const fallbackRatio = 2;

/**
 * The first slide decides for the whole carousel, so pictures of other shapes are fitted into its
 * box.
 */
const firstRatio = ({ innerBlocks }: CarouselProps): number =>
  ratioOf(slideAttributes(innerBlocks[0]).imageContainerStyle) ?? fallbackRatio;

/**
 * The margin is spread last, so it can also replace the values above, as the paged list does with
 * a border radius of 5.
 */
const dot = (width: number, margin: ViewStyle): ViewStyle => ({
  width,
  height: 6,
  borderRadius: 4,
  ...margin,
});

/**
 * Takes a fixed height if the page sets one, and otherwise follows the ratio of the first slide.
 * Pictures are shown whole, so a box of another shape leaves bands around them.
 */
function SwiperSlider(carousel: CarouselProps) {
  const { attributes, innerBlocks } = carousel;
  // '220px' gives 220. A missing height gives NaN, which counts as false like zero, and the style
  // below then uses the ratio.
  const height = Number.parseInt(String(attributes.customImageHeight), 10);
  const parent = {
    __plovista_analytics_parent_id: attributes.__plovista_analytics_parent_id,
    __plovista_analytics_parent_name: attributes.__plovista_analytics_parent_name,
  };
  return (
    <SwiperFlatList
      data={innerBlocks}
      keyExtractor={(block, index) => block.clientId ?? String(index)}
      renderItem={({ item }) => (
        <Slide block={item} carousel={carousel} parent={parent} resizeMode="contain" />
      )}
      autoplay={attributes.autoplay}
      autoplayDelay={delayOf(attributes)}
      showPagination={!attributes.hidePagination}
      paginationStyle={{
        paddingStart: 12,
        justifyContent: attributes.centerPagination ? 'center' : 'flex-start',
      }}
      paginationStyleItem={dot(6, { margin: 2 })}
      paginationStyleItemActive={dot(12, { margin: 2 })}
      paginationActiveColor={attributes.activeDotColor}
      style={height ? { height } : { aspectRatio: firstRatio(carousel) }}
    />
  );
}

/**
 * Fills the width of the window and goes round without end. Its height follows from the ratio
 * alone, and customImageHeight is not used here. Pictures cover their box, so one of another shape
 * is cropped.
 */
function PagedListSlider(carousel: CarouselProps) {
  const { attributes, innerBlocks } = carousel;
  // The hook draws again when the window changes, so the size follows a rotation: at a ratio of 2,
  // a width of 390 gives a height of 195.
  const { width } = useWindowDimensions();
  // The same two values as in SwiperSlider under shorter keys. Slide spreads them into the
  // tracking data, so reports see the difference.
  const parent = {
    parentId: attributes.__plovista_analytics_parent_id,
    parentName: attributes.__plovista_analytics_parent_name,
  };
  return (
    <SwiperFlatList
      data={innerBlocks}
      keyExtractor={(block, index) => block.clientId ?? String(index)}
      renderItem={({ item }) => <Slide block={item} carousel={carousel} parent={parent} resizeMode="cover" />}
      autoplay={attributes.autoplay}
      autoplayDelay={delayOf(attributes)}
      autoplayLoop
      showPagination={!attributes.hidePagination}
      paginationStyle={
        attributes.centerPagination ? { bottom: 0 } : { bottom: 0, start: 14, justifyContent: 'flex-start' }
      }
      paginationStyleItem={dot(6, { marginHorizontal: 3, borderRadius: 5 })}
      paginationStyleItemActive={dot(12, { marginHorizontal: 3, borderRadius: 5 })}
      paginationActiveColor={attributes.activeDotColor}
      style={{ width, height: width / firstRatio(carousel) }}
    />
  );
}
