import type { VideoPlayer } from 'expo-video';
import { useEffectEvent, useLayoutEffect } from 'react';

export interface FilmReports {
  /** Both in seconds; how long it is comes with its first picture. */
  onProgress?: (progress: { position: number; duration: number }) => void;
  onEnd?: () => void;
  /** It has to wait for more of itself, or goes on. */
  onStall?: (isStalled: boolean) => void;
}

const reportsPerSecond = 4;

/** Tells how far a film is, when it stalls, and when it is over. */
export function useFilmReports(player: VideoPlayer, { onProgress, onEnd, onStall }: FilmReports): void {
  const tellProgress = useEffectEvent(() =>
    onProgress?.({ position: player.currentTime, duration: player.duration || 0 }),
  );
  const tellEnd = useEffectEvent(() => onEnd?.());
  const tellStall = useEffectEvent((isStalled: boolean) => onStall?.(isStalled));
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
  const tellsStalls = onStall !== undefined;
  useLayoutEffect(() => {
    if (!tellsStalls) return;
    const listener = player.addListener('statusChange', ({ status }) => tellStall(status === 'loading'));
    return () => listener.remove();
  }, [player, tellsStalls]);
}
