import { distanceFromStart, offsetAtDistance } from '@plovista/platform/sidewaysScroll';
import { type ReactElement, useEffect, useRef, useState } from 'react';
import {
  FlatList,
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  View,
  type ViewStyle,
} from 'react-native';

export interface SwiperFlatListProps<T> {
  data: T[];
  renderItem: (input: { item: T; index: number }) => ReactElement;
  keyExtractor?: (item: T, index: number) => string;
  autoplay?: boolean;
  /** Seconds between two pages. */
  autoplayDelay?: number;
  /** After the last page comes the first again. */
  autoplayLoop?: boolean;
  showPagination?: boolean;
  paginationStyle?: ViewStyle;
  paginationStyleItem?: ViewStyle;
  paginationStyleItemActive?: ViewStyle;
  paginationDefaultColor?: string;
  paginationActiveColor?: string;
  onChangeIndex?: (change: { index: number }) => void;
  style?: ViewStyle;
}

/** A list that scrolls sideways page by page, by itself if asked to. A finger on it holds it still. */
export function SwiperFlatList<T>({
  data,
  renderItem,
  keyExtractor = (_, index) => String(index),
  autoplay = false,
  autoplayDelay = 3,
  autoplayLoop = true,
  showPagination = true,
  paginationStyle,
  paginationStyleItem,
  paginationStyleItemActive,
  paginationDefaultColor = '#94A3B8',
  paginationActiveColor = '#0F172A',
  onChangeIndex,
  style,
}: SwiperFlatListProps<T>) {
  const list = useRef<FlatList<T>>(null);
  const [{ width, height }, setSize] = useState({ width: 0, height: 0 });
  const [index, setIndex] = useState(0);
  const [isTouched, setIsTouched] = useState(false);
  const count = data.length;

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

  const follow = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    const shown = Math.round(distanceFromStart(nativeEvent) / (width || 1));
    if (shown === index || shown < 0 || shown >= count) return;
    setIndex(shown);
    onChangeIndex?.({ index: shown });
  };

  return (
    <View style={style} onLayout={({ nativeEvent }: LayoutChangeEvent) => setSize(nativeEvent.layout)}>
      <FlatList
        ref={list}
        data={data}
        horizontal
        pagingEnabled
        bounces={false}
        showsHorizontalScrollIndicator={false}
        keyExtractor={keyExtractor}
        getItemLayout={(_, position) => ({ length: width, offset: width * position, index: position })}
        extraData={width}
        renderItem={(input) => <View style={{ width, height }}>{renderItem(input)}</View>}
        onScroll={follow}
        scrollEventThrottle={16}
        onTouchStart={() => setIsTouched(true)}
        onTouchEnd={() => setIsTouched(false)}
        onTouchCancel={() => setIsTouched(false)}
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

const dots: ViewStyle = {
  position: 'absolute',
  bottom: 16,
  start: 0,
  end: 0,
  flexDirection: 'row',
  alignItems: 'center',
  justifyContent: 'center',
};
