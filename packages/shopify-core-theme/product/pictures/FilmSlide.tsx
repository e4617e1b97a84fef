/*
 * Shows one film of the gallery, repeated without end and paused unless its page is active and its
 * screen has focus.
 */
import { PlovistaVideo } from '@plovista/app/ui/PlovistaVideo';
import { useIsFocused } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import type { ResizeMode } from '../../productCard/cardProps';
import type { Film } from './slides';

interface FilmSlideProps {
  film: Film;
  isActive: boolean;
  resizeMode: ResizeMode;
}

/** A film that plays again and again while its page is the one in view, and its screen too. */
export function FilmSlide({ film: { source, poster }, isActive, resizeMode }: FilmSlideProps) {
  // Both sides must be known and not zero for the film to get its own shape: 400 by 500 gives a
  // ratio of 0.8 at full width. Otherwise it fills the slide's height.
  const { url, width, height } = source;
  const isScreenInView = useIsFocused();
  return (
    <View style={styles.slide}>
      <PlovistaVideo
        testID="product-film"
        source={url}
        paused={!isActive || !isScreenInView}
        repeat
        resizeMode={resizeMode}
        minBufferMs="10000"
        poster={poster}
        style={[styles.film, width && height ? { aspectRatio: width / height } : styles.filling]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  slide: { flex: 1, justifyContent: 'center', overflow: 'hidden' },
  film: { width: '100%' },
  filling: { height: '100%' },
});
