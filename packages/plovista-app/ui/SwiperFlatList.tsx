/*
 * Shows one page per width of the view and keeps the current page in `index`. The timer, the ref
 * and the wrap-around only move the list; the scroll events that follow reach `follow`, which
 * alone changes `index` and tells the caller. A new `index` then sets the timer for the next page.
 * Offsets are counted in page widths, so the width must be known, from `initialSize` or from the
 * first layout, before moves make sense.
 */
import { distanceFromStart, offsetAtDistance } from '@plovista/platform/sidewaysScroll';
import { type ReactElement, type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import {
  FlatList,
  type GestureResponderEvent,
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  View,
  type ViewStyle,
} from 'react-native';
import { useWrapAround } from './useWrapAround';

/** What views around a swiper can ask of it. */
export interface SwiperHandle {
  getCurrentIndex(): number;
  /**
   * Animated unless `animated` is false. The index changes through the scroll events and not at
   * the call.
   */
  scrollToIndex(target: { index: number; animated?: boolean }): void;
}

export interface SwiperFlatListProps<T> {
  ref?: Ref<SwiperHandle>;
  data: T[];
  renderItem: (input: { item: T; index: number }) => ReactElement;
  /**
   * Also gives the dots their keys, so it must be unique within `data`.
   */
  keyExtractor?: (item: T, index: number) => string;
  autoplay?: boolean;
  /** Seconds between two pages. */
  autoplayDelay?: number;
  /** After the last page comes the first again. */
  autoplayLoop?: boolean;
  /** So it does under a finger that draws it on, and the other way round. */
  wrapsAround?: boolean;
  showPagination?: boolean;
  paginationStyle?: ViewStyle;
  /**
   * The swiper gives a dot only its colour, so its size has to come from here.
   */
  paginationStyleItem?: ViewStyle;
  /**
   * Replaces `paginationStyleItem` on the current dot instead of adding to it, so it needs a size
   * too.
   */
  paginationStyleItemActive?: ViewStyle;
  paginationDefaultColor?: string;
  paginationActiveColor?: string;
  /**
   * Not called for the page it opens on. A scroll across several pages may report those it passes.
   */
  onChangeIndex?: (change: { index: number }) => void;
  /** The page it opens on. */
  initialIndex?: number;
  /** Where it is known ahead, the first page shows at once instead of after a measurement. */
  initialSize?: { width: number; height: number };
  scrollEnabled?: boolean;
  /** Detaches pages that are off screen. */
  removeClippedSubviews?: boolean;
  testID?: string;
  style?: ViewStyle;
}

/** A list that scrolls sideways page by page, by itself if asked to. A finger on it holds it still. */
export function SwiperFlatList<T>({
  ref,
  data,
  renderItem,
  keyExtractor = (_, index) => String(index),
  autoplay = false,
  autoplayDelay = 3,
  autoplayLoop = true,
  wrapsAround = false,
  showPagination = true,
  paginationStyle,
  paginationStyleItem,
  paginationStyleItemActive,
  paginationDefaultColor = '#94A3B8',
  paginationActiveColor = '#0F172A',
  onChangeIndex,
  initialIndex = 0,
  initialSize = unmeasured,
  scrollEnabled,
  removeClippedSubviews,
  testID,
  style,
}: SwiperFlatListProps<T>) {
  const list = useRef<FlatList<T>>(null);
  const [{ width, height }, setSize] = useState(initialSize);
  const [index, setIndex] = useState(initialIndex);
  const [isTouched, setIsTouched] = useState(false);
  const count = data.length;

  const scrollTo = (page: number, animated = true) =>
    list.current?.scrollToOffset({ offset: offsetAtDistance(page * width), animated });
  // Without a dependency list the handle is made anew at each render, so it always answers with
  // the current index and scrolls by the current width.
  useImperativeHandle(ref, () => ({
    getCurrentIndex: () => index,
    scrollToIndex: ({ index: page, animated }) => scrollTo(page, animated),
  }));

  const wrapAround = useWrapAround({
    index,
    count: wrapsAround ? count : 0,
    // Without animation, for otherwise the pages between the last and the first would run past.
    jumpTo: (page) => scrollTo(page, false),
  });

  // Each timer turns a single page: the new `index` runs the effect again and sets the next one. A
  // touch clears the timer, and letting go starts the full delay afresh. With three pages, index 2
  // leads to 0, where the list stops if `autoplayLoop` is off.
  useEffect(() => {
    if (!autoplay || isTouched || count < 2 || !width) return;
    const next = index + 1 < count ? index + 1 : 0;
    if (next === 0 && !autoplayLoop) return;
    const timer = setTimeout(
      () => list.current?.scrollToOffset({ offset: offsetAtDistance(next * width), animated: true }),
      autoplayDelay * 1000,
    );
    return () => clearTimeout(timer);
  }, [autoplay, autoplayDelay, autoplayLoop, count, index, isTouched, width]);

  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    // A browser forgets where a list was while another screen covers it, and measures nothing there.
    if (!layout.width) return;
    setSize(layout);
    // With the width unchanged this brings the list back to its page. After a change `scrollTo`
    // still counts with the old width here, and `onContentSizeChange` scrolls again once the pages
    // have their new one.
    if (index > 0) scrollTo(index, false);
  };

  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    // Rounding changes the page at the halfway point: with a width of 300, a distance of 440 is
    // page 1 and 460 is page 2.
    const shown = Math.round(distanceFromStart(nativeEvent) / (width || 1));
    if (shown === index || shown < 0 || shown >= count) return;
    setIndex(shown);
    onChangeIndex?.({ index: shown });
  };

  // Serves a cancelled touch as well as a finished one, or autoplay would stay held after a
  // cancelled one.
  const letGo = (event: GestureResponderEvent) => {
    setIsTouched(false);
    wrapAround.release(event);
  };

  return (
    <View testID={testID} style={style} onLayout={measure}>
      <FlatList
        ref={list}
        data={data}
        horizontal
        pagingEnabled
        bounces={false}
        showsHorizontalScrollIndicator={false}
        scrollEnabled={scrollEnabled}
        removeClippedSubviews={removeClippedSubviews}
        initialScrollIndex={initialIndex || undefined}
        // Another width moves the page that is shown.
        onContentSizeChange={() => {
          // On page 2, a width that goes from 300 to 400 moves the page from 600 to 800, while the
          // list still stands at 600.
          if (index > 0) scrollTo(index, false);
        }}
        keyExtractor={keyExtractor}
        getItemLayout={(_, position) => ({ length: width, offset: width * position, index: position })}
        extraData={width}
        renderItem={(input) => <View style={{ width, height }}>{renderItem(input)}</View>}
        onScroll={follow}
        scrollEventThrottle={16}
        onScrollEndDrag={wrapAround.endDrag}
        onTouchStart={(event) => {
          setIsTouched(true);
          wrapAround.touch(event);
        }}
        onTouchEnd={letGo}
        onTouchCancel={letGo}
        style={{ flex: 1 }}
      />
      {showPagination && count > 1 ? (
        <View style={[dots, paginationStyle]} accessible accessibilityLabel={`${index + 1} / ${count}`}>
          {data.map((item, position) => (
            <View
              key={keyExtractor(item, position)}
              style={[
                { backgroundColor: position === index ? paginationActiveColor : paginationDefaultColor },
                position === index ? paginationStyleItemActive : paginationStyleItem,
              ]}
            />
          ))}
        </View>
      ) : null}
    </View>
  );
}

const unmeasured = { width: 0, height: 0 };

/**
 * Lies over the pages, 16 above the lower edge, and takes no height from them.
 */
const dots: ViewStyle = {
  position: 'absolute',
  bottom: 16,
  start: 0,
  end: 0,
  flexDirection: 'row',
  alignItems: 'center',
  justifyContent: 'center',
};
