import { usePageStateApi } from '@plovista/core/state/pageState';
import { useListDrags } from '@plovista/platform/listDrags';
import { distanceFromStart, offsetAtDistance } from '@plovista/platform/sidewaysScroll';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { FlatList, LayoutChangeEvent } from 'react-native';
import { indexAfterSwipe } from './swipeStep';

declare module '@plovista/core/state/pageState' {
  interface PageState {
    /** False while the page’s list holds still. */
    parentScrollEnabled?: boolean;
  }
}

interface ImageSwipesProps {
  productId?: string;
  count: number;
}

/** Lets a strip of images move one by one. Meanwhile the list around it stands still. */
export function useImageSwipes({ productId, count }: ImageSwipesProps) {
  const pageState = usePageStateApi();
  const strip = useRef<FlatList<string>>(null);
  const isHoldingList = useRef(false);
  const [layout, setLayout] = useState({ width: 0 });
  const { width } = layout;
  // Lists hand a card to another product, which starts with its first image.
  const [place, setPlace] = useState({ productId, index: 0 });
  const currentIndex = place.productId === productId ? place.index : 0;

  const holdList = (isHeld: boolean) => {
    isHoldingList.current = isHeld;
    pageState.getState().setPageStateVar('parentScrollEnabled', !isHeld);
  };
  const showImage = (index: number, animated: boolean) =>
    strip.current?.scrollToOffset({ offset: offsetAtDistance(index * width), animated });

  // biome-ignore lint/correctness/useExhaustiveDependencies: what one product's strip began ends with it
  useEffect(() => {
    strip.current?.scrollToOffset({ offset: offsetAtDistance(0), animated: false });
    return () => {
      if (!isHoldingList.current) return;
      isHoldingList.current = false;
      pageState.getState().setPageStateVar('parentScrollEnabled', true);
    };
  }, [productId, pageState]);

  const keepPlace = useEffectEvent(() => showImage(currentIndex, false));
  // Another width moves the image that is shown, and a browser forgets it while another screen covers it.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the images have been drawn with this width by now
  useEffect(() => keepPlace(), [layout]);

  const drags = useListDrags({
    onScrollBeginDrag: () => holdList(true),
    onMomentumScrollBegin: () => holdList(true),
    onMomentumScrollEnd: () => holdList(false),
    onScrollEndDrag({ nativeEvent }) {
      holdList(false);
      const distance = distanceFromStart(nativeEvent);
      const index = indexAfterSwipe({ distance, currentIndex, count, width });
      setPlace({ productId, index });
      showImage(index, true);
    },
  });

  return {
    strip,
    /** Of one image. */
    width,
    currentIndex,
    drags,
    onLayout: ({ nativeEvent }: LayoutChangeEvent): void => setLayout(nativeEvent.layout),
  };
}
