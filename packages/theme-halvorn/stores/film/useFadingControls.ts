import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, Platform } from 'react-native';
import { PLAYER_STATES, type PlayerState } from './playerStates';

const fadeTime = 300;
const stayTime = 5000;

/**
 * Controls that go by themselves while a film plays, and come back once it stops. A tap on what lies behind them sends
 * them away, or brings them for a while.
 */
export function useFadingControls(playerState: PlayerState) {
  const [opacity] = useState(() => new Animated.Value(1));
  const [areDrawn, setDrawn] = useState(true);
  const hasPlayed = useRef(false);

  const fadeTo = (toValue: 0 | 1, delay: number, then: () => void) =>
    Animated.timing(opacity, {
      toValue,
      delay,
      duration: fadeTime,
      useNativeDriver: Platform.OS !== 'web',
    }).start(({ finished }) => finished && then());
  const fadeOut = (delay = 0) => fadeTo(0, delay, () => setDrawn(false));
  const fadeIn = (then = () => {}) => {
    setDrawn(true);
    fadeTo(1, 0, then);
  };
  const fadeOutLater = () => fadeOut(stayTime);

  const follow = useEffectEvent(() => {
    const isAtStart = playerState === PLAYER_STATES.PAUSED && !hasPlayed.current;
    if (playerState === PLAYER_STATES.PLAYING) hasPlayed.current = true;
    if (playerState === PLAYER_STATES.PLAYING || isAtStart) fadeOutLater();
    else fadeIn();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each state has its own way with them
  useEffect(() => follow(), [playerState]);
  useEffect(() => () => opacity.stopAnimation(), [opacity]);

  return {
    opacity,
    areDrawn,
    fadeOut,
    toggle: () => (areDrawn ? fadeOut() : fadeIn(fadeOutLater)),
  };
}
