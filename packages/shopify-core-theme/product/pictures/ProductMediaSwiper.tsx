/*
 * Turns a product's images or media into pages of a swiper and moves it to the picture of the
 * chosen variant. The list of pages comes from listSlides; each page is then drawn as a film or as
 * a picture. The swiper reports the page in view, which is kept as state and decides which film
 * may play. Moves in the other direction go through swiperRef, which the caller owns.
 */
import { SwiperFlatList, type SwiperHandle } from '@plovista/app/ui/SwiperFlatList';
import type { Edge, MediaRecord } from '@plovista/shopify/data/catalogue/productRecord';
import type { GalleryImage } from '@plovista/shopify/hooks/images/visibleImages';
import { type RefObject, useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import type { ResizeMode } from '../../productCard/cardProps';
import { FilmSlide } from './FilmSlide';
import { PictureSlide } from './PictureSlide';
import { listSlides } from './slides';

export interface MediaSwiperAttributes {
  /** Addresses, or pictures with one for the gallery. */
  imageList?: readonly (string | GalleryImage)[];
  /**
   * Pictures in here are matched to `imageList` by address, which gives a tapped picture its place
   * among the images.
   */
  media?: Edge<MediaRecord>[];
  /** Shows `media`, where there is any. */
  isMedia?: boolean;
  /** The picture of the chosen variant, counted from 1; 0 when it has none. */
  index?: number;
  /** Without it the gallery goes to its first picture whenever `index` changes. */
  goToIndexNeeded?: boolean;
  resizeMode?: ResizeMode;
  customDotColor?: string;
  centerPagination?: boolean;
  smallPagination?: boolean;
}

interface ProductMediaSwiperProps {
  attributes: MediaSwiperAttributes;
  size: { width: number; height: number };
  /** Names the pictures for screen readers. */
  title: string;
  /**
   * Takes a place among the images, not a page number. With the pages front, film, back, a tap on
   * the third page asks for image 1.
   */
  openImage: (options: { imageIndex: number }) => void;
  swiperRef: RefObject<SwiperHandle | null>;
}

/** Pictures and films to swipe through, which follow the chosen variant. Only the film in view plays. */
export function ProductMediaSwiper({
  attributes,
  size,
  title,
  openImage,
  swiperRef,
}: ProductMediaSwiperProps) {
  const {
    imageList = [],
    media = [],
    isMedia = false,
    index = 0,
    goToIndexNeeded = true,
    resizeMode = 'contain',
    customDotColor = '#212121',
    centerPagination = false,
    smallPagination = false,
  } = attributes;
  // Changes only when the swiper reports a page, so a scroll asked for through the ref also starts
  // or pauses films by that route.
  const [activeIndex, setActiveIndex] = useState(0);
  const slides = listSlides(imageList, isMedia ? media : []);
  // The effect depends on this boolean and not on the list, as the default list is a new array on
  // each render and would restart the timer every time.
  const hasImages = imageList.length > 0;

  useEffect(() => {
    // An index of 0 means no picture to go to, so the gallery stays where the user left it.
    if (!hasImages || index < 1) return;
    // The index counts from 1 and the swiper from 0, so 3 becomes 2.
    const target = { index: goToIndexNeeded ? index - 1 : 0 };
    const timer = setTimeout(() => swiperRef.current?.scrollToIndex(target), 100);
    // Drops a scroll that is still waiting when the variant changes within the 100 ms or the
    // gallery goes away, so only the latest target is reached.
    return () => clearTimeout(timer);
  }, [index, goToIndexNeeded, hasImages, swiperRef]);

  // A picture's label falls back to the product's title, as in "Linen Shirt, 2 / 3". Plain images
  // carry no imageIndex, because there the page number is already the image's place. Clipping of
  // pages out of view is turned off in media mode.
  return (
    <SwiperFlatList
      ref={swiperRef}
      testID="product-image-swiper"
      data={slides}
      initialSize={size}
      removeClippedSubviews={!isMedia}
      onChangeIndex={({ index: shown }) => setActiveIndex(shown)}
      renderItem={({ item, index: position }) =>
        item.film ? (
          <FilmSlide film={item.film} isActive={position === activeIndex} resizeMode={resizeMode} />
        ) : (
          <PictureSlide
            uri={item.uri}
            label={`${item.label || title}, ${position + 1} / ${slides.length}`}
            resizeMode={resizeMode}
            onPress={() => openImage({ imageIndex: item.imageIndex ?? position })}
          />
        )
      }
      paginationStyle={{
        ...styles.dots,
        ...(centerPagination ? styles.centered : styles.atStart),
        ...(smallPagination && styles.below),
        ...(imageList.length >= 24 && styles.capped),
      }}
      paginationDefaultColor="#A9AEB7"
      paginationStyleItem={smallPagination ? styles.smallDot : styles.dot}
      paginationActiveColor={customDotColor || '#212121'}
      paginationStyleItemActive={smallPagination ? styles.smallActive : styles.active}
      style={styles.swiper}
    />
  );
}

/**
 * The pagination styles are spread in order, so a later one wins: `below` replaces the bottom of 4
 * with -15. An active dot is twice as wide as the rest, 16 to 8 or 12 to 6. From 24 images on,
 * `capped` keeps the row of dots within 90% of the width.
 */
const styles = StyleSheet.create({
  swiper: { flex: 1 },
  dots: { bottom: 4, gap: 6 },
  atStart: { start: 4, justifyContent: 'flex-start' },
  centered: { justifyContent: 'center' },
  below: { bottom: -15 },
  capped: { maxWidth: '90%', overflow: 'hidden' },
  dot: { width: 8, height: 8, borderRadius: 4 },
  active: { width: 16, height: 8, borderRadius: 4 },
  smallDot: { width: 6, height: 6, borderRadius: 3 },
  smallActive: { width: 12, height: 6, borderRadius: 3 },
});
