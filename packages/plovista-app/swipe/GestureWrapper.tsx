/*
 * Wraps its children in a full-size area that turns sideways flings into callbacks. It holds no
 * position itself: the caller passes the index and the length, and these decide which direction is
 * enabled.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Directions, Gesture, GestureDetector, GestureHandlerRootView } from 'react-native-gesture-handler';

export interface GestureWrapperProps {
  children?: ReactNode;
  onSwipeLeft?: () => void;
  onSwipeRight?: () => void;
  currentIndex: number;
  totalLength: number;
  isSwipeDisabled?: boolean;
}

const doNothing = () => {};

/** Tells of sideways flings that lead to another item. */
export function GestureWrapper({
  children,
  onSwipeLeft = doNothing,
  onSwipeRight = doNothing,
  currentIndex,
  totalLength,
  isSwipeDisabled = false,
}: GestureWrapperProps) {
  // `runOnJS` lets `onEnd` be an ordinary function, such as a store action.
  const fling = (direction: Directions, isPossible: boolean, onEnd: () => void) =>
    Gesture.Fling()
      .direction(direction)
      .enabled(!isSwipeDisabled && isPossible)
      .runOnJS(true)
      .onEnd(onEnd);
  // Of 10 items, index 9 allows no left fling and index 0 no right one; a length of 0 rules out
  // left flings.
  const gesture = Gesture.Race(
    fling(Directions.LEFT, currentIndex < totalLength - 1, onSwipeLeft),
    fling(Directions.RIGHT, currentIndex > 0, onSwipeRight),
  );
  return (
    <GestureHandlerRootView style={{ flex: 1 }}>
      <GestureDetector gesture={gesture}>
        <View style={{ flex: 1 }}>{children}</View>
      </GestureDetector>
    </GestureHandlerRootView>
  );
}
