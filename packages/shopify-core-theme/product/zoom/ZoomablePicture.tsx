/*
 * Shows one picture that grows under a pinch, follows a finger once it is enlarged, and closes
 * when it is pulled down. The gestures write to one shared placement, and an animated style turns
 * that into a transform. Pinch and move measure from a copy of it, taken when they start.
 * `isZoomed` comes in as a prop: `moveTo` reports through `onZoom`, and the value that comes back
 * decides whether a drag moves the picture or pulls it down.
 */
import { CachedPicture } from '@plovista/app/images/CachedPicture';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { type Placement, type Size, settle, tapScale, wholePicture, zoomAt } from './zoomRules';

interface ZoomablePictureProps {
  uri: string;
  /** Stands in until the picture has come. */
  thumbnail?: string;
  label: string;
  size: Size;
  /** The one that is shown; any other goes back to its whole. */
  isActive: boolean;
  isZoomed: boolean;
  onZoom: (isZoomed: boolean) => void;
  onDoubleTap: () => void;
  /** A swipe down. */
  onClose: () => void;
}

const farEnough = 100;
const fastEnough = 800;

/** A picture to pinch, to tap twice, and to move about once it is larger than the screen. */
export function ZoomablePicture(props: ZoomablePictureProps) {
  const { uri, thumbnail, label, size, isActive, isZoomed, onZoom, onDoubleTap, onClose } = props;
  const placement = useSharedValue(wholePicture);
  const start = useSharedValue(wholePicture);

  useEffect(() => {
    // Goes back at once, without an animation and without a call to `onZoom`.
    if (!isActive) placement.set(wholePicture);
  }, [isActive, placement]);

  const moveTo = (next: Placement) => {
    'worklet';
    // The report to `onZoom` follows from the scale aimed at, so it does not wait for the 200 ms
    // to pass. It has to be scheduled, because this runs on the UI thread and `onZoom` is a
    // function of the React Native one.
    placement.set(withTiming(next, { duration: 200 }));
    scheduleOnRN(onZoom, next.scale > 1);
  };
  const begin = () => {
    'worklet';
    // Gesture events give totals since the start. Added to the live placement, the same movement
    // would count again at each update.
    start.set(placement.get());
  };

  const pinch = Gesture.Pinch()
    .onStart(begin)
    .onUpdate(({ scale, focalX, focalY }) => {
      const from = start.get();
      // No limits while the fingers are down: the scale may fall below 1 or pass the largest, and
      // `settle` brings it back at the end.
      placement.set(zoomAt(from, from.scale * scale, { x: focalX, y: focalY }, size));
    })
    .onEnd(() => moveTo(settle(placement.get(), size)));

  const move = Gesture.Pan()
    .enabled(isZoomed)
    .onStart(begin)
    .onUpdate(({ translationX, translationY }) => {
      const { scale, x, y } = start.get();
      // Settled at each update, so this gesture needs no `onEnd`. On a screen 100 wide at scale 2,
      // a start at x 40 moved by 30 gives 70, which is held at 50.
      placement.set(settle({ scale, x: x + translationX, y: y + translationY }, size));
    });

  const pullDown = Gesture.Pan()
    .enabled(!isZoomed)
    .maxPointers(1)
    .activeOffsetY(16)
    .failOffsetX([-16, 16])
    .onUpdate(({ translationY }) => placement.set({ scale: 1, x: 0, y: Math.max(0, translationY) }))
    .onEnd(({ translationY, velocityY }) => {
      // Either is enough: a slow pull of 120 closes, and so does a flick of 30 at 900 points a
      // second. A pull of 60 at 300 slides back.
      if (translationY > farEnough || velocityY > fastEnough) scheduleOnRN(onClose);
      else moveTo(wholePicture);
    });

  const doubleTap = Gesture.Tap()
    .numberOfTaps(2)
    .onEnd((point) => {
      const from = placement.get();
      moveTo(from.scale > 1 ? wholePicture : settle(zoomAt(from, tapScale, point, size), size));
      scheduleOnRN(onDoubleTap);
    });

  const style = useAnimatedStyle(() => {
    const { scale, x, y } = placement.get();
    // The shifts stand before the scale, so they count in points of the screen. After it, a shift
    // of 10 at scale 2 would move the picture by 20.
    return { transform: [{ translateX: x }, { translateY: y }, { scale }] };
  });

  // The detector holds the frame, which stays still, and not the view that is transformed. So the
  // points of a pinch or a tap are measured from the frame's corner, as `zoomAt` needs them.
  return (
    <GestureDetector
      gesture={Gesture.Race(doubleTap, Gesture.Simultaneous(pinch, move), pullDown)}
      // Sideways, the list below takes the finger.
      touchAction={isZoomed ? 'none' : 'pan-x'}
    >
      <Animated.View
        style={[size, styles.frame]}
        accessible
        accessibilityRole="image"
        accessibilityLabel={label}
      >
        <Animated.View style={[size, style]}>
          <CachedPicture
            source={{ uri }}
            placeholder={thumbnail ? { uri: thumbnail } : undefined}
            placeholderContentFit="contain"
            contentFit="contain"
            accessibilityLabel=""
            style={size}
          />
        </Animated.View>
      </Animated.View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({ frame: { overflow: 'hidden' } });
