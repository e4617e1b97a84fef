/*
 * Shows the stores' logo and, below it, a film with its own controls. `StoreFilm` owns all the
 * state: `PlovistaVideo` reports progress and the end, `MediaController` reports what the shopper
 * wants, and both are drawn from the same values. Page state and `useIsInFront` can stop the film
 * from outside.
 */
import type { BlockViewProps } from '@plovista/app/types';
import { PlovistaVideo, type VideoHandle } from '@plovista/app/ui/PlovistaVideo';
import { usePageState } from '@plovista/core/state/pageState';
import { UrlImage } from '@plovista/ui/layout/UrlImage';
import { useIsInFront } from '@plovista/ui/modal/useIsInFront';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { HvnStyleTokens } from '../../tokens/HvnStyleTokens';
import { MediaController } from './MediaController';
import { PLAYER_STATES } from './playerStates';

const { dimensions } = HvnStyleTokens;

/**
 * Merged into the page state's own type. It adds no values, so both flags are undefined until
 * something sets them.
 */
declare module '@plovista/core/state/pageState' {
  interface PageState {
    /** One of the page's modals is open. */
    isModalVisible?: boolean;
    /** False once the shopper has scrolled past the film. */
    isVideoVisible?: boolean;
  }
}

interface StoreVideoAttributes {
  videoURL?: string;
  videoPoster?: string;
  logo?: { url?: string };
}

/** The film of the stores below their name. The shopper starts it, and it stops as soon as something else is in front. */
export function StoreVideo({
  attributes: { videoURL, videoPoster, logo },
}: BlockViewProps<StoreVideoAttributes>) {
  // Either one is enough for the block to show.
  if (!videoURL && !logo?.url) return null;
  return (
    <View style={styles.box}>
      {logo?.url ? <UrlImage uri={logo.url} resizeMode="contain" style={styles.logo} /> : null}
      {videoURL ? <StoreFilm source={videoURL} poster={videoPoster} /> : null}
    </View>
  );
}

function StoreFilm({ source, poster }: { source: string; poster?: string }) {
  const player = useRef<VideoHandle>(null);
  const [playing, setPlaying] = useState(false);
  const [nativeFullScreen, setNativeFullScreen] = useState(false);
  const [muted, setMuted] = useState(false);
  // Both in seconds, and replaced together by each progress report. They are 0 until the first
  // one.
  const [{ position, duration }, setProgress] = useState({ position: 0, duration: 0 });
  /** Where the marker is being dragged. The film stays where it is until then. */
  const [dragged, setDragged] = useState<number>();

  const isInFront = useIsInFront();
  const isCovered = usePageState((state) => state.isModalVisible === true);
  // Compared with `false`, since an unset flag must not count as scrolled past.
  const isPassed = usePageState((state) => state.isVideoVisible === false);
  const isOutOfSight = !isInFront || isCovered || isPassed;
  // This can stop the film but not start it. When the film comes back into sight it stays paused
  // until the shopper presses Play.
  useEffect(() => {
    if (isOutOfSight) setPlaying(false);
  }, [isOutOfSight]);

  // The new position is written at once instead of waiting for the next progress report. Otherwise
  // the marker, no longer held by `dragged`, would jump back to the old place for a moment.
  const seek = (seconds: number) => {
    player.current?.seek(seconds);
    setProgress({ position: seconds, duration });
    setDragged(undefined);
  };
  return (
    <View style={styles.film}>
      <PlovistaVideo
        ref={player}
        testID="store-film"
        source={source}
        poster={poster}
        paused={!playing}
        muted={muted}
        resizeMode="contain"
        isFullScreen={nativeFullScreen}
        onLeaveFullScreen={(isPlaying) => {
          // The film may have been paused or started in full screen, so its state there is taken
          // over on return.
          setNativeFullScreen(false);
          setPlaying(isPlaying);
        }}
        onProgress={setProgress}
        onEnd={() => {
          // At its end the film goes back to the start and stands paused, ready for Play.
          setPlaying(false);
          seek(0);
        }}
        style={StyleSheet.absoluteFill}
      />
      <MediaController
        mainColor="white"
        duration={duration}
        progress={dragged ?? position}
        muted={muted}
        playerState={playing ? PLAYER_STATES.PLAYING : PLAYER_STATES.PAUSED}
        onStateWanted={(state) => setPlaying(state === PLAYER_STATES.PLAYING)}
        onMuted={() => setMuted(!muted)}
        onReplay={() => seek(0)}
        onSeeking={setDragged}
        onSeek={seek}
        onFullScreen={() => setNativeFullScreen(true)}
      />
    </View>
  );
}

/**
 * The logo's size follows the screen: a `fullWidth` of 343 gives about 156 by 100.
 */
const styles = StyleSheet.create({
  box: { minHeight: 200, alignItems: 'center', justifyContent: 'center' },
  logo: { width: dimensions.fullWidth / 2.2, height: dimensions.fullWidth / 3.43 },
  film: { width: '100%', aspectRatio: 16 / 9, backgroundColor: 'black' },
});
