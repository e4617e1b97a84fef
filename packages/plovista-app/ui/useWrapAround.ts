import { textDirection } from '@plovista/platform/textDirection';
import { useRef } from 'react';
import {
  type GestureResponderEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  Platform,
} from 'react-native';

/** Points that a finger has to move before it is drawing something. */
const slack = 8;

/** Points a millisecond: below it a finger on Android has come to rest. */
const slowest = 0.5;

/** Until the list rests, in milliseconds. */
const restTime = Platform.OS === 'android' ? 300 : 100;

interface Pages {
  index: number;
  count: number;
  jumpTo: (index: number) => void;
}

/** Who draws a swiper beyond its last page gets to the first one, and the other way round. */
export function useWrapAround({ index, count, jumpTo }: Pages) {
  const start = useRef({ x: 0, y: 0, index });
  const draw = (movedRight: boolean) => {
    const isForward = movedRight === textDirection.isRightToLeft();
    const [edge, other] = isForward ? [count - 1, 0] : [0, count - 1];
    if (count > 1 && start.current.index === edge) setTimeout(() => jumpTo(other), restTime);
  };
  return {
    touch({ nativeEvent: { changedTouches } }: GestureResponderEvent): void {
      const [{ pageX: x, pageY: y } = { pageX: 0, pageY: 0 }] = changedTouches;
      start.current = { x, y, index };
    },
    /** The finger leaves, or the list takes it over. On Android it does so at once, and knows only how fast it was. */
    release({ nativeEvent: { changedTouches } }: GestureResponderEvent): void {
      const [touch] = changedTouches;
      if (!touch || Platform.OS === 'android') return;
      const moved = touch.pageX - start.current.x;
      const isSideways = Math.abs(moved) > Math.abs(touch.pageY - start.current.y);
      if (isSideways && Math.abs(moved) > slack) draw(moved > 0);
    },
    endDrag({ nativeEvent: { velocity } }: NativeSyntheticEvent<NativeScrollEvent>): void {
      if (Platform.OS === 'android' && velocity && Math.abs(velocity.x) > slowest) draw(velocity.x > 0);
    },
  };
}
