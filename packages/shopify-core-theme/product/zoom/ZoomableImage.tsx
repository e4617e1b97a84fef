/*
 * Fills the window with pictures that can be swiped and zoomed, a close button and a strip of
 * thumbnails. The action that opened it carries the pictures and the first one to show. This
 * component holds the page, the zoom and whether the strip is hidden, because the pages, the
 * swiper and the strip all depend on them. Closing sends GO_BACK through onAction.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { SwiperFlatList, type SwiperHandle } from '@plovista/app/ui/SwiperFlatList';
import { useFilter } from '@plovista/core/hooks/drawing';
import { CloseButton } from '@plovista/ui/buttons/CloseButton';
import { useRef, useState } from 'react';
import { Platform, type StyleProp, StyleSheet, useWindowDimensions, type ViewStyle } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { readPictures } from './readPictures';
import { Thumbnails } from './Thumbnails';
import { ZoomablePicture } from './ZoomablePicture';

/**
 * Adds the filter's name and signature to the known filters, so the useFilter call below is typed.
 */
declare module '@plovista/core/hooks/points' {
  interface Filters {
    'zoomable-image-background-color': (color: string) => string;
  }
}

interface ZoomableImageProps extends BlockViewProps {
  /** How a theme wants the button that closes it. */
  closeStyle?: StyleProp<ViewStyle>;
}

/** Pictures that have the screen to themselves, to look at closely. */
export function ZoomableImage({ currentAction, onAction, closeStyle }: ZoomableImageProps) {
  const { pictures, firstIndex } = readPictures(currentAction?.params);
  // firstIndex counts only on the first render; after that the page follows what the swiper
  // reports.
  const [currentIndex, setCurrentIndex] = useState(firstIndex);
  const [isStripHidden, setIsStripHidden] = useState(false);
  // One flag for all pages. While it is true the swiper can't be scrolled.
  const [isZoomed, setIsZoomed] = useState(false);
  // Picking a thumbnail only scrolls the swiper; currentIndex then changes through onChangeIndex,
  // as it does after a swipe.
  const swiper = useRef<SwiperHandle>(null);
  const backgroundColor = useFilter('zoomable-image-background-color', '#000000');
  const { width, height } = useWindowDimensions();
  const close = () => void onAction?.({ action: 'GO_BACK' });

  // At 390 by 844 the limit is 702, so the button moves down to 64; at 375 by 667 it is 675 and
  // the button stays at 18. A window on its side never passes.
  const hasNotch = Platform.OS === 'ios' && height > 1.8 * width;
  return (
    <GestureHandlerRootView style={{ width, height, backgroundColor }}>
      <CloseButton
        size={22}
        color="#FFFFFF"
        onPress={close}
        style={[styles.close, { top: hasNotch ? 64 : 18 }, closeStyle]}
      />
      <SwiperFlatList
        key={`pdp-zoom-image-${pictures.at(-1)?.url ?? ''}`}
        ref={swiper}
        data={pictures}
        initialIndex={firstIndex}
        initialSize={{ width, height }}
        showPagination={false}
        scrollEnabled={!isZoomed}
        onChangeIndex={({ index }) => {
          // A new page starts unzoomed and with its strip. If the zoom flag stayed set, scrolling
          // would remain locked on the new page.
          setCurrentIndex(index);
          setIsStripHidden(false);
          setIsZoomed(false);
        }}
        renderItem={({ item, index }) => (
          <ZoomablePicture
            uri={item.url}
            thumbnail={item.thumbnail}
            label={`${index + 1} / ${pictures.length}`}
            size={{ width, height }}
            isActive={index === currentIndex}
            isZoomed={isZoomed}
            onZoom={setIsZoomed}
            onDoubleTap={() => setIsStripHidden((isHidden) => !isHidden)}
            onClose={close}
          />
        )}
        style={styles.pictures}
      />
      {!isStripHidden && (
        <Thumbnails
          pictures={pictures}
          currentIndex={currentIndex}
          onPick={(index) => swiper.current?.scrollToIndex({ index })}
        />
      )}
    </GestureHandlerRootView>
  );
}

/**
 * The close button comes before the swiper in the tree, so it needs the zIndex to lie above the
 * pictures and receive its presses.
 */
const styles = StyleSheet.create({
  pictures: { flex: 1 },
  close: {
    position: 'absolute',
    end: 18,
    zIndex: 1,
    borderRadius: 22,
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
});
