import { useVideoPlayer, type VideoContentFit, VideoView } from 'expo-video';
import { useEffect, useState } from 'react';
import { Image, type StyleProp, View, type ViewStyle } from 'react-native';

export interface PlovistaVideoProps {
  source?: string;
  paused?: boolean;
  repeat?: boolean;
  muted?: boolean;
  /** The player's own controls. */
  controls?: boolean;
  poster?: string;
  resizeMode?: string;
  /** Milliseconds to load before it plays. */
  minBufferMs?: number | string;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

const fits: Record<string, VideoContentFit> = { contain: 'contain', cover: 'cover', stretch: 'fill' };

/**
 * A video player that shows its poster until the first picture is there. Its sound plays although the phone is switched
 * to silent, and only sound stops the music that the shopper listens to.
 */
export function PlovistaVideo({
  source,
  paused = false,
  repeat = false,
  muted = false,
  controls = false,
  poster,
  resizeMode = 'cover',
  minBufferMs,
  style,
  testID,
}: PlovistaVideoProps) {
  const [hasPicture, setHasPicture] = useState(false);
  const player = useVideoPlayer(source ?? null, (created) => {
    if (minBufferMs) {
      created.bufferOptions = { minBufferForPlayback: Number.parseFloat(String(minBufferMs)) / 1000 };
    }
  });

  useEffect(() => {
    player.loop = repeat;
    player.muted = muted;
  }, [player, repeat, muted]);
  useEffect(() => {
    if (paused) player.pause();
    else player.play();
  }, [player, paused]);

  return (
    <View style={style} testID={testID}>
      <VideoView
        player={player}
        nativeControls={controls}
        contentFit={fits[resizeMode] ?? 'cover'}
        onFirstFrameRender={() => setHasPicture(true)}
        playsInline
        style={{ width: '100%', height: '100%' }}
      />
      {poster && !hasPicture ? (
        <Image source={{ uri: poster }} resizeMode="cover" style={posterStyle} accessible={false} />
      ) : null}
    </View>
  );
}

const posterStyle = { position: 'absolute', width: '100%', height: '100%' } as const;
