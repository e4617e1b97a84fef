import { isRecent } from '@plovista/platform/isRecent';
import { type PropsWithChildren, useEffect, useRef } from 'react';
import { type GestureResponderEvent, StyleSheet, View, type ViewStyle } from 'react-native';
import { create } from 'zustand';
import { navigationRef } from './navigationRef';

/** How far from the first tap somebody who taps twice hits, in points. */
const reach = 32;

/** What comes to the front later than this after a tap, in milliseconds, was not brought there by it. */
const patience = 1000;

/**
 * For so long a second tap belongs to the first one, in steps of 50 milliseconds: while the app is busy drawing what has
 * come to the front, taps wait just as long as the steps do. On a new screen, shoppers soon go on or back.
 */
const step = 50;
const fewSteps = 8;
const someSteps = 12;
const manySteps = 20;

let stepsLeft = 0;

let lastTap = { x: 0, y: 0, at: 0 };

const usePlace = create<{ place?: ViewStyle }>(() => ({}));

/** For `onStartShouldSetResponderCapture` of whatever holds all that can be tapped. It takes no tap away. */
export function noteTap({ nativeEvent: { pageX: x, pageY: y } }: GestureResponderEvent): boolean {
  lastTap = { x, y, at: Date.now() };
  return false;
}

function coverLastTap(steps: number): void {
  const { x, y, at } = lastTap;
  if (!isRecent(at, patience)) return;
  stepsLeft = Math.max(stepsLeft, steps);
  usePlace.setState({ place: { left: x - reach, top: y - reach } });
}

/**
 * For what closes or disappears while its screen stays: something else then lies under the finger. Covers what was tapped
 * last, so that a second tap there hits nothing.
 */
export const catchSecondTap = (): void => coverLastTap(manySteps);

const catchOnNewScreen = () => coverLastTap(fewSteps);

const everywhere: ViewStyle = { left: 0, top: 0, width: '100%', height: '100%' };

/**
 * For a list in which others move to where an entry was: who taps at that moment meant what stood there before. So for a
 * while nothing is hit.
 */
export function missTaps(): void {
  stepsLeft = someSteps;
  usePlace.setState({ place: everywhere });
}

/** The same for a list that knows how many entries it has. */
export function useMissedTaps(count: number): void {
  const before = useRef(count);
  useEffect(() => {
    if (count < before.current) missTaps();
    before.current = count;
  }, [count]);
}

/** Holds the app's screens, and catches the second tap of two when another one comes to the front. */
export function SecondTapShield({ children }: PropsWithChildren) {
  const place = usePlace((state) => state.place);
  useEffect(() => navigationRef.addListener('state', catchOnNewScreen), []);
  useEffect(() => {
    if (!place) return;
    const timer = setInterval(() => {
      stepsLeft -= 1;
      if (stepsLeft <= 0) usePlace.setState({ place: undefined });
    }, step);
    return () => clearInterval(timer);
  }, [place]);
  return (
    <View style={styles.app} onStartShouldSetResponderCapture={noteTap}>
      {children}
      {place && <View style={[styles.shield, place]} />}
    </View>
  );
}

const styles = StyleSheet.create({
  app: { flex: 1 },
  shield: { position: 'absolute', zIndex: 1000, width: 2 * reach, height: 2 * reach },
});
