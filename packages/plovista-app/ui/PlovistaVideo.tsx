import { type SurfaceType, useVideoPlayer, type VideoContentFit, VideoView } from 'expo-video';
import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { type ImageResizeMode, type StyleProp, View, type ViewStyle } from 'react-native';
import { PlainPicture } from '../images/PlainPicture';
import { type FilmReports, useFilmReports } from './useFilmReports';

/** What views around a film can ask of it. */
export interface VideoHandle {
  seek(seconds: number): void;
}

export interface PlovistaVideoProps extends Omit<FilmReports, 'onStall'> {
  ref?: Ref<VideoHandle>;
  source?: string;
  paused?: boolean;
  repeat?: boolean;
  muted?: boolean;
  /** The player's own controls. */
  controls?: boolean;
  /** Shows the phone's own player over the whole screen. */
  isFullScreen?: boolean;
  /** The shopper has left it, while the film was playing or not. */
  onLeaveFullScreen?: (isPlaying: boolean) => void;
  poster?: string;
  posterResizeMode?: ImageResizeMode;
  /** The poster comes back whenever the film has to wait for more of itself. */
  hidesStalls?: boolean;
  resizeMode?: string;
  /** What Android draws the film on. A texture moves and is clipped with the views around it, but costs more. */
  surfaceType?: SurfaceType;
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
  ref,
  source,
  paused = false,
  repeat = false,
  muted = false,
  controls = false,
  isFullScreen = false,
  onLeaveFullScreen,
  poster,
  posterResizeMode = 'cover',
  hidesStalls = false,
  resizeMode = 'cover',
  surfaceType,
  minBufferMs,
  style,
  testID,
  onProgress,
  onEnd,
}: PlovistaVideoProps) {
  const view = useRef<VideoView>(null);
  const [hasPicture, setHasPicture] = useState(false);
  const [isStalled, setStalled] = useState(false);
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
  useEffect(() => {
    if (isFullScreen) view.current?.enterFullscreen().catch(console.error);
  }, [isFullScreen]);
  useFilmReports(player, { onProgress, onEnd, onStall: hidesStalls ? setStalled : undefined });
  useImperativeHandle(
    ref,
    () => ({
      seek(seconds) {
        player.currentTime = seconds;
      },
    }),
    [player],
  );

  return (
    <View style={style} testID={testID}>
      <VideoView
        ref={view}
        player={player}
        nativeControls={controls || isFullScreen}
        onFullscreenExit={() => onLeaveFullScreen?.(player.playing)}
        contentFit={fits[resizeMode] ?? 'cover'}
        surfaceType={surfaceType}
        onFirstFrameRender={() => setHasPicture(true)}
        playsInline
        style={{ width: '100%', height: '100%' }}
      />
      {poster && (!hasPicture || isStalled) ? (
        <PlainPicture
          source={{ uri: poster }}
          resizeMode={posterResizeMode}
          style={posterStyle}
          accessible={false}
        />
      ) : null}
    </View>
  );
}

const posterStyle = { position: 'absolute', width: '100%', height: '100%' } as const;
