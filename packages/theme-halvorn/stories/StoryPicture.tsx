import { UrlImage } from '@plovista/ui/layout/UrlImage';
import {
  type Animated,
  type ImageResizeMode,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import type { Media } from '../settings';
import { ZoomIn } from './Entrance';
import { WhiteCover } from './WhiteCover';

interface StoryPictureProps {
  scrollY: Animated.Value;
  /** In milliseconds, until it settles to its size. */
  delay?: number;
  image?: Media;
  resizeMode?: ImageResizeMode;
  /** Whether a white cover lies over it until it is in view. */
  isCovered?: boolean;
  /** The frame that clips it. */
  style: StyleProp<ViewStyle>;
}

/** A picture that settles to its size as it comes into view. Its frame stays empty without one. */
export const StoryPicture = ({
  scrollY,
  delay = 200,
  image,
  resizeMode = 'cover',
  isCovered = false,
  style,
}: StoryPictureProps) => (
  <View style={[style, styles.clipped]}>
    <ZoomIn scrollY={scrollY} delay={delay} style={styles.filling}>
      {image?.url ? <UrlImage uri={image.url} resizeMode={resizeMode} style={styles.filling} /> : null}
    </ZoomIn>
    {isCovered && <WhiteCover scrollY={scrollY} />}
  </View>
);

const styles = StyleSheet.create({
  clipped: { overflow: 'hidden' },
  filling: { width: '100%', height: '100%' },
});
