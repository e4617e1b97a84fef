import type { ComponentType } from 'react';
import { type GestureResponderEvent, View } from 'react-native';
import { create } from 'zustand';

/** Milliseconds in which somebody who taps twice taps again, and how far from the first tap, in points. */
const secondTap = { time: 300, reach: 32 };

interface Place {
  left: number;
  top: number;
}

const usePlace = create<{ place?: Place }>(() => ({}));
let timer: ReturnType<typeof setTimeout> | undefined;

/** For a press that opens a page: the second tap of two would else hit what stands in that place on the new one. */
export function catchSecondTap(press?: GestureResponderEvent): void {
  const { pageX, pageY } = press?.nativeEvent ?? {};
  // A key has no place.
  if (pageX === undefined || pageY === undefined) return;
  clearTimeout(timer);
  usePlace.setState({ place: { left: pageX - secondTap.reach, top: pageY - secondTap.reach } });
  timer = setTimeout(() => usePlace.setState({ place: undefined }), secondTap.time);
}

const size = 2 * secondTap.reach;

/** Lies over all screens in that place for that moment, beside what others have put there. */
export const withSecondTapShield = (Others: ComponentType<{ isReady?: boolean }>) =>
  function SecondTapShield(props: { isReady?: boolean }) {
    const place = usePlace((state) => state.place);
    return (
      <>
        <Others {...props} />
        {place ? (
          <View style={{ position: 'absolute', zIndex: 1000, width: size, height: size, ...place }} />
        ) : null}
      </>
    );
  };
