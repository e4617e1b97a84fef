import { Photo } from '@plovista/app/images/Photo';
import { PlovistaVideo } from '@plovista/app/ui/PlovistaVideo';
import { startsSilent } from '@plovista/platform/filmSound';
import { useIsFocused } from '@react-navigation/native';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { mediaOf } from '../settings';
import { DropCountdown } from './DropCountdown';

const kinds: Record<string, RegExp> = {
  image: /\.(jpe?g|png|gif|webp|bmp)$/i,
  video: /\.(mp4|webm|mov|avi|mkv|wmv)$/i,
};

/** Whether an address leads to an image or a video, by its ending. */
export function mediaKind(url = ''): string | undefined {
  const [path = ''] = url.split('?');
  return Object.keys(kinds).find((kind) => kinds[kind]?.test(path));
}

interface DailyDropsHeaderProps {
  /** Whether enough of it is on the screen for its film to play. */
  isVisible: boolean;
  /** Whether there is anything to wait for. */
  hasCountdown: boolean;
}

/** A film or a picture, with the time that is left until the next drop. */
export function DailyDropsHeader({ isVisible, hasCountdown }: DailyDropsHeaderProps) {
  const { width } = useWindowDimensions();
  const isFocused = useIsFocused();
  const { url = '', previewUrl: poster } = mediaOf('daily_drops_top_image_video');
  const kind = mediaKind(url);
  const box = { width, height: width / 0.66 };
  if (!kind && !hasCountdown) return null;
  return (
    <View style={[styles.header, kind && { height: box.height }]}>
      {kind === 'video' && (
        <PlovistaVideo
          source={url}
          poster={poster}
          paused={!isVisible || !isFocused}
          muted={startsSilent}
          repeat
          style={box}
          testID="drops-film"
        />
      )}
      {kind === 'image' && <Photo uri={url} style={box} />}
      {hasCountdown && <DropCountdown />}
    </View>
  );
}

const styles = StyleSheet.create({ header: { minHeight: 150, backgroundColor: '#151515' } });
