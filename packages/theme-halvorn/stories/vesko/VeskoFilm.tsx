import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { Media } from '../../settings';
import { FilmWithSound } from '../FilmWithSound';
import type { StorySectionProps } from '../StoryPageList';
import { useInWindow } from '../useInWindow';

interface VeskoFilmProps extends Pick<StorySectionProps, 'scrollY' | 'index' | 'currentIndex'> {
  video?: Media;
  /** Whether it is fitted whole into its frame, or fills it. */
  resizeMode?: 'contain' | 'cover';
  style: StyleProp<ViewStyle>;
}

/** A film that can be heard, but never once it has been scrolled away: its section may be longer than the window. */
export function VeskoFilm({
  video,
  scrollY,
  index,
  currentIndex,
  resizeMode = 'cover',
  style,
}: VeskoFilmProps) {
  const [isInWindow, frame] = useInWindow(scrollY);
  if (!video?.url) return null;
  return (
    <View {...frame} style={style}>
      <FilmWithSound
        video={video}
        isCurrent={index === currentIndex && isInWindow}
        resizeMode={resizeMode}
        posterResizeMode={resizeMode}
        surfaceType="textureView"
        style={StyleSheet.absoluteFill}
      />
    </View>
  );
}
