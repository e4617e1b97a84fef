import { PlovistaVideo, type PlovistaVideoProps } from '@plovista/app/ui/PlovistaVideo';
import { useIsInFront } from '@plovista/ui/modal/useIsInFront';
import { View } from 'react-native';
import type { Media } from '../settings';

export interface StoryVideoProps extends Omit<PlovistaVideoProps, 'source' | 'poster' | 'paused' | 'repeat'> {
  video?: Media;
  /** Whether the shopper has the film before him, such as `index === currentIndex`. */
  isCurrent: boolean;
}

/**
 * A film of the brand's story, silent unless told otherwise. It plays again and again while the shopper has it before
 * him, holds still while another screen lies over its page, and goes on when he comes back.
 */
export function StoryVideo({ video, isCurrent, muted = true, ...props }: StoryVideoProps) {
  const isInFront = useIsInFront();
  if (!video?.url) return <View style={props.style} />;
  return (
    <PlovistaVideo
      {...props}
      source={video.url}
      poster={video.previewUrl}
      paused={!isCurrent || !isInFront}
      muted={muted}
      repeat
    />
  );
}
