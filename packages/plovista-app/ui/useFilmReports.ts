import type { VideoPlayer } from 'expo-video';
import { useEffectEvent, useLayoutEffect } from 'react';

export interface FilmReports {
  /** Both in seconds; how long it is comes with its first picture. */
  onProgress?: (progress: { position: number; duration: number }) => void;
  onEnd?: () => void;
}

const reportsPerSecond = 4;

/** Tells how far a film is, and when it is over. */
export function useFilmReports(player: VideoPlayer, { onProgress, onEnd }: FilmReports): void {
  const tellProgress = useEffectEvent(() =>
    onProgress?.({ position: player.currentTime, duration: player.duration || 0 }),
  );
  const tellEnd = useEffectEvent(() => onEnd?.());
  const isFollowed = onProgress !== undefined || onEnd !== undefined;
  // The player itself goes right after the layout effects.
  useLayoutEffect(() => {
    if (!isFollowed) return;
    const listeners = [
      player.addListener('statusChange', () => tellProgress()),
      player.addListener('timeUpdate', () => tellProgress()),
      player.addListener('playToEnd', () => tellEnd()),
    ];
    player.timeUpdateEventInterval = 1 / reportsPerSecond;
    return () => {
      player.timeUpdateEventInterval = 0;
      for (const listener of listeners) listener.remove();
    };
  }, [player, isFollowed]);
}
