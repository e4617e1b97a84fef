/*
 * Turns media and images into one run of slides for a swiper, and loads their pictures and posters
 * ahead. The swiper reports its index, which decides which film may play and whether a newly
 * chosen picture calls for a move. Two counts run side by side: the place in the swiper serves
 * playing, moving and the spoken label, while the place in the image list serves to match the
 * chosen picture and to open the gallery.
 */
import { Photo } from '@plovista/app/images/Photo';
import { PlovistaVideo } from '@plovista/app/ui/PlovistaVideo';
import { SwiperFlatList, type SwiperHandle } from '@plovista/app/ui/SwiperFlatList';
import { useSteady } from '@plovista/core/state/useSteady';
import { startsSilent } from '@plovista/platform/filmSound';
import type { Edge, MediaRecord, ProductRecord } from '@plovista/shopify/data/catalogue/productRecord';
import type { GalleryImage } from '@plovista/shopify/hooks/images/visibleImages';
import { useIsFocused } from '@react-navigation/native';
import { Image } from 'expo-image';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { GuardedTouchable } from '../../ui/GuardedTouchable';
import { listSlides, type MediaSlide } from './mediaSlides';

interface ProductMediaSlidesProps {
  product?: ProductRecord;
  media: Edge<MediaRecord>[];
  /**
   * What a slide's imageIndex counts in, and openImage expects; its order can differ from that of
   * the slides.
   */
  imageList: GalleryImage[];
  /** Height over width. */
  imageRatio: number;
  /** Whether the shopper sees the slides, or has scrolled on. */
  isInView: boolean;
  /** The picture of what is chosen. The slides go there when it becomes another one. */
  chosenPicture?: string;
  /** Without it the pictures take no taps. */
  openImage?: (options: { imageIndex: number }) => unknown;
}

/** The films and pictures of a product, to swipe through. */
export function ProductMediaSlides({
  product,
  media,
  imageList,
  imageRatio,
  isInView,
  chosenPicture,
  openImage,
}: ProductMediaSlidesProps) {
  const window = useWindowDimensions();
  // A screen stays mounted under one opened on top of it, so being in view on the page is not
  // enough for a film to play.
  const isScreenInView = useIsFocused();
  const [currentIndex, setCurrentIndex] = useState(0);
  const slides = listSlides(media, imageList);
  const factor = product?.productType === 'Gift Card' ? 1 : 1.2;
  // With a ratio of 1.25 on a window 400 wide, 1.25 * 1.2 * 400 * 0.9 gives a height of 540; a
  // gift card gets 450.
  const size = { width: window.width, height: imageRatio * factor * window.width * 0.9 };

  // A film counts with its poster. A slide that has neither address adds nothing, as flatMap drops
  // the empty list.
  const pictures = useSteady(slides.flatMap(({ uri, film }) => uri ?? film?.poster ?? []));
  useEffect(() => {
    if (pictures.length > 0) void Image.prefetch(pictures);
  }, [pictures]);

  const swiper = useRef<SwiperHandle>(null);
  // An effect event sees the slides and index of the latest render without making them reasons to
  // run. Otherwise a swipe by hand would be undone at once.
  const showChosen = useEffectEvent(() => {
    // With nothing chosen no slide matches. Films have imageIndex -1, where the list holds
    // nothing, so they never match either.
    const index = slides.findIndex(
      ({ imageIndex }) => chosenPicture && imageList[imageIndex]?.uri === chosenPicture,
    );
    if (index >= 0 && index !== currentIndex) swiper.current?.scrollToIndex({ index, animated: false });
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each picture is a reason of its own to move
  useEffect(() => showChosen(), [chosenPicture]);

  return (
    <SwiperFlatList
      ref={swiper}
      testID="product-media"
      data={slides}
      initialSize={size}
      onChangeIndex={({ index }) => setCurrentIndex(index)}
      renderItem={({ item, index }) =>
        item.film ? (
          <PlovistaVideo
            testID="product-film"
            source={item.film.source}
            poster={item.film.poster}
            paused={!isScreenInView || !isInView || index !== currentIndex}
            repeat
            muted={startsSilent}
            minBufferMs={10000}
            style={styles.slide}
          />
        ) : (
          <Picture
            slide={item}
            label={`${item.label ?? product?.title ?? ''}, ${index + 1} / ${slides.length}`}
            isFirst={index === 0}
            openImage={openImage}
          />
        )
      }
      paginationStyle={styles.dots}
      paginationDefaultColor="#A9AEB7"
      paginationActiveColor="#FFFFFF"
      paginationStyleItem={styles.dot}
      paginationStyleItemActive={styles.dot}
      style={size}
    />
  );
}

interface PictureProps extends Pick<ProductMediaSlidesProps, 'openImage'> {
  slide: MediaSlide;
  label: string;
  isFirst: boolean;
}

function Picture({ slide: { uri, imageIndex }, label, isFirst, openImage }: PictureProps) {
  // Where a tap opens the picture, the touchable around it bears the label, and the photo gives
  // its own up so that it is not told twice.
  const picture = (
    <Photo
      uri={uri}
      priority={isFirst ? 'high' : 'normal'}
      label={openImage ? '' : label}
      style={styles.slide}
    />
  );
  if (!openImage) return <View style={styles.slide}>{picture}</View>;
  return (
    <GuardedTouchable
      accessibilityLabel={label}
      activeOpacity={1}
      onPress={() => void openImage({ imageIndex })}
      style={styles.slide}
    >
      {picture}
    </GuardedTouchable>
  );
}

const styles = StyleSheet.create({
  slide: { width: '100%', height: '100%' },
  // Leaves the other corner to the way to similar products.
  dots: { start: 16, end: 'auto', maxWidth: '55%', overflow: 'hidden', justifyContent: 'flex-start', gap: 2 },
  dot: { width: 8, height: 8, borderRadius: 4 },
});
