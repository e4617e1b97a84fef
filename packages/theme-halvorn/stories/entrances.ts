import type { RefObject } from 'react';
import { Animated, Dimensions, Platform, type View } from 'react-native';
import { HvnStyleTokens } from '../tokens/HvnStyleTokens';

// What comes into view as a page scrolls. Pages call these on every scroll event, so each does no more than measure
// until its element crosses an edge; the flag in its record says which way it went last.

/** An element that fades in and rises. */
export interface FadeRiseState {
  opacity: Animated.Value;
  translateY: Animated.Value;
  isVisible: boolean;
}

/** A picture that settles to its size in a clipped frame. */
export interface ZoomState {
  scale: Animated.Value;
  isVisible: boolean;
}

/** A picture under a white cover that slides off. */
export interface OverlayRevealState {
  overlayTranslateY: Animated.Value;
  hasAnimated: boolean;
}

type Element = RefObject<View | null>;

export const newFadeRise = (): FadeRiseState => ({
  opacity: new Animated.Value(0),
  translateY: new Animated.Value(20),
  isVisible: false,
});

export const newZoom = (): ZoomState => ({ scale: new Animated.Value(1.05), isVisible: false });

export const newOverlayReveal = (): OverlayRevealState => ({
  overlayTranslateY: new Animated.Value(0),
  hasAnimated: false,
});

const move = (value: Animated.Value, toValue: number, delay = 0) =>
  // A browser has no native driver, and complains when asked for it.
  Animated.timing(value, { toValue, delay, duration: 1000, useNativeDriver: Platform.OS !== 'web' });

/** Tells whether the element reaches into the window, less a margin at its upper and lower edge. */
function look(
  { current }: Element,
  windowHeight: number,
  margin: number,
  tell: (isIn: boolean) => void,
): void {
  current?.measureInWindow((_x, y, _width, height) => tell(y < windowHeight - margin && y + height > margin));
}

const windowHeight = () => Dimensions.get('window').height;

export function handleAnimatedVisibility(element: Element, state: FadeRiseState, delay = 0): void {
  look(element, HvnStyleTokens.dimensions.fullHeight, 0, (isIn) => {
    if (isIn === state.isVisible) return;
    state.isVisible = isIn;
    const wait = isIn ? delay : 0;
    Animated.parallel([
      move(state.opacity, isIn ? 1 : 0, wait),
      move(state.translateY, isIn ? 0 : 20, wait),
    ]).start();
  });
}

/** Not a hook, whatever its name says. */
export function useVisibilityAnimation(element: Element, state: ZoomState, delay = 0): void {
  look(element, windowHeight(), 200, (isIn) => {
    if (isIn === state.isVisible) return;
    state.isVisible = isIn;
    move(state.scale, isIn ? 1 : 1.05, isIn ? delay : 0).start();
  });
}

/** Uncovers a picture: `target` is how far its cover has to slide. */
export function getWhiteOverlayAnimation(element: Element, state: OverlayRevealState, target: number): void {
  look(element, windowHeight(), 50, (isIn) => {
    if (isIn === state.hasAnimated) return;
    state.hasAnimated = isIn;
    move(state.overlayTranslateY, isIn ? target : 0).start();
  });
}
