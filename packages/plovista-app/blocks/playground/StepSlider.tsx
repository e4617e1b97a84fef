/*
 * Turns touches along a track, and the increment and decrement actions of a screen reader, into a
 * value on a step. The value lives in here: a drag changes only what is drawn, while letting go,
 * losing the touch or a screen reader action also reports it. Drawing and touch both rely on the
 * track's measured width, place going from value to distance and valueAt back.
 */
import { useState } from 'react';
import { type GestureResponderEvent, type LayoutChangeEvent, View, type ViewProps } from 'react-native';

export interface StepSliderProps extends ViewProps {
  activeColor?: string;
  inactiveColor?: string;
  markerSize?: number;
  minimumValue: number;
  maximumValue: number;
  step: number;
  onSlidingComplete?: (value: number) => void;
}

const thumbSize = 20;

/** A slider that stops at marked steps. */
export function StepSlider({
  activeColor = '#000000',
  inactiveColor = '#D9D9D9',
  markerSize = 8,
  minimumValue,
  maximumValue,
  step,
  onSlidingComplete,
  style,
  ...viewProps
}: StepSliderProps) {
  const [value, setValue] = useState(1);
  // Stays zero until the first layout, so until then the marks and the thumb all sit at the left
  // end.
  const [width, setWidth] = useState(0);
  // Equal limits would give zero, and both place and valueAt divide by this.
  const range = maximumValue - minimumValue || 1;
  // From 1 to 5 in steps of 1 the range is 4, which gives five marks, since both ends have one.
  const marks = Array.from(
    { length: Math.floor(range / step) + 1 },
    (_, index) => minimumValue + index * step,
  );
  // On a track 200 wide, from 1 to 5, the value 3 lies at 2 / 4 * 200 = 100.
  const place = (of: number) => ((of - minimumValue) / range) * width;

  // On that same track a touch at 130 is exactly 3.6, which is 2.6 steps from the minimum, rounds
  // to 3 and gives 4. A finger may leave the track while dragging: at 230 the rounding gives 6,
  // which is cut to 5. Steps are counted from the minimum, not from zero.
  const valueAt = ({ nativeEvent }: GestureResponderEvent): number => {
    const exact = minimumValue + (nativeEvent.locationX / (width || 1)) * range;
    const nearest = minimumValue + Math.round((exact - minimumValue) / step) * step;
    return Math.min(maximumValue, Math.max(minimumValue, nearest));
  };
  // The value is passed on directly, because the state changes only with the next render. A
  // gesture that another view takes over ends here too, with the value last drawn, so the listener
  // and the thumb agree.
  const release = (next: number) => {
    setValue(next);
    onSlidingComplete?.(next);
  };

  return (
    <View style={[{ width: '100%', paddingVertical: 8, paddingHorizontal: 32 }, style]} {...viewProps}>
      <View
        // Touches are measured from the left, whichever way the text runs.
        style={{ height: 44, justifyContent: 'center', direction: 'ltr' }}
        onLayout={({ nativeEvent }: LayoutChangeEvent) => setWidth(nativeEvent.layout.width)}
        onStartShouldSetResponder={() => true}
        onResponderMove={(event) => setValue(valueAt(event))}
        onResponderRelease={(event) => release(valueAt(event))}
        onResponderTerminate={() => release(value)}
        accessible
        accessibilityRole="adjustable"
        aria-valuemin={minimumValue}
        aria-valuemax={maximumValue}
        aria-valuenow={value}
        accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
        onAccessibilityAction={({ nativeEvent }) =>
          release(
            nativeEvent.actionName === 'increment'
              ? Math.min(maximumValue, value + step)
              : Math.max(minimumValue, value - step),
          )
        }
      >
        {/* Touches belong to the track as a whole, so that their place is measured along it. */}
        <View pointerEvents="none" style={{ justifyContent: 'center' }}>
          <View style={{ height: 1.5, backgroundColor: inactiveColor }} />
          <View
            style={{ position: 'absolute', height: 1.5, width: place(value), backgroundColor: activeColor }}
          />
          {marks.map((mark) => (
            <View
              key={mark}
              style={{
                position: 'absolute',
                left: place(mark) - markerSize / 2,
                width: markerSize,
                height: markerSize,
                backgroundColor: mark > value ? inactiveColor : activeColor,
              }}
            />
          ))}
          <View
            style={{
              position: 'absolute',
              left: place(value) - thumbSize / 2,
              width: thumbSize,
              height: thumbSize,
              backgroundColor: activeColor,
            }}
          />
        </View>
      </View>
    </View>
  );
}
