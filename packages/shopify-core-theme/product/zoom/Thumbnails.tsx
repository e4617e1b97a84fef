/*
 * Draws a strip of small pictures over the bottom of its parent and scrolls it so that the current
 * one sits near the middle. It holds no selection of its own: a press only calls onPick, and the
 * strip moves once currentIndex comes back changed.
 */
import { Photo } from '@plovista/app/images/Photo';
import { offsetAtDistance } from '@plovista/platform/sidewaysScroll';
import { choiceState } from '@plovista/ui/selection/choiceState';
import { AppTouchable } from '@plovista/ui/touchable/AppTouchable';
import { useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import type { ZoomPicture } from './readPictures';

interface ThumbnailsProps {
  pictures: ZoomPicture[];
  currentIndex: number;
  onPick: (index: number) => void;
}

/**
 * Used for the styles and for the scroll sum alike, so the two can't drift apart.
 */
const width = 50;
const gap = 6;

/** All pictures in a strip, of which the one that is shown stays in view. */
export function Thumbnails({ pictures, currentIndex, onPick }: ThumbnailsProps) {
  const strip = useRef<ScrollView>(null);
  const window = useWindowDimensions();
  // On a window 400 wide, picture 5 gives 5 * 56 - 175 = 105. Early pictures come out negative,
  // such as -7 for picture 3, and are raised to 0 before the scroll.
  const middle = currentIndex * (width + gap) - (window.width - width) / 2;

  useEffect(() => {
    strip.current?.scrollTo({ x: offsetAtDistance(Math.max(0, middle)), animated: true });
  }, [middle]);

  return (
    <View style={styles.strip}>
      <ScrollView
        ref={strip}
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.line}
      >
        {pictures.map(({ thumbnail }, index) => (
          <AppTouchable
            key={index}
            {...choiceState(index === currentIndex)}
            accessibilityLabel={`${index + 1} / ${pictures.length}`}
            onPress={() => onPick(index)}
            style={[styles.thumbnail, index === currentIndex ? styles.current : styles.other]}
          >
            {thumbnail ? <Photo uri={thumbnail} style={styles.picture} /> : null}
          </AppTouchable>
        ))}
      </ScrollView>
    </View>
  );
}

/**
 * flexGrow lets a short line fill the strip and so be centred; a longer one scrolls.
 */
const styles = StyleSheet.create({
  strip: { position: 'absolute', bottom: 20, start: 0, end: 0 },
  line: { flexGrow: 1, justifyContent: 'center', gap, paddingHorizontal: gap },
  thumbnail: { width, height: 70 },
  current: { borderTopWidth: 3, borderTopColor: '#000000' },
  other: { opacity: 0.5 },
  picture: { flex: 1 },
});
