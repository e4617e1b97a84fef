/*
 * Turns a film's length and position into a slider in whole seconds. Dragging reports through
 * `onMove` and letting go through `onRelease`. A step made on the marker itself goes straight to
 * `onRelease`, as a finished move.
 */
import { Slider } from '@miblanchard/react-native-slider';
import { useTranslate } from '@plovista/app/theme/translations';
import { markerProps } from '@plovista/ui/inputs/markerProps';
import clamp from 'lodash/clamp';
import { StyleSheet, View } from 'react-native';
import { humanizeVideoDuration } from './humanizeVideoDuration';

interface SeekSliderProps {
  /** Both in seconds. */
  duration: number;
  progress: number;
  color: string;
  onMove: (position: number) => void;
  onRelease: (position: number) => void;
}

/**
 * Seconds for one step of the marker. The target is kept within the film: from 88 of 90 seconds a
 * step forward gives 93, which becomes 90, and from 3 a step back gives -2, which becomes 0.
 */
const keyStep = 5;

/** Where a film is, with a marker to take it elsewhere. */
export function SeekSlider({ duration, progress, color, onMove, onRelease }: SeekSliderProps) {
  const translate = useTranslate();
  // Rounded down like the clock's text, so 45.9 of 90.7 seconds stands at 45 of 90.
  const [end, now] = [Math.floor(duration), Math.floor(progress)];
  return (
    <Slider
      minimumValue={0}
      maximumValue={end}
      value={now}
      onValueChange={([position = 0]) => onMove(position)}
      onSlidingComplete={([position = 0]) => onRelease(position)}
      containerStyle={styles.slider}
      trackStyle={styles.track}
      minimumTrackTintColor={color}
      maximumTrackTintColor="#FFFFFF66"
      renderThumbComponent={() => (
        <View
          {...markerProps((step) => onRelease(clamp(now + step * keyStep, 0, end)))}
          accessibilityLabel={translate('Position')}
          aria-valuemin={0}
          aria-valuemax={end}
          aria-valuenow={now}
          aria-valuetext={humanizeVideoDuration(now)}
          style={[styles.marker, { borderColor: color }]}
        />
      )}
    />
  );
}

const styles = StyleSheet.create({
  slider: { height: 28 },
  track: { height: 3 },
  marker: { width: 14, height: 14, borderWidth: 2, borderRadius: 7, backgroundColor: '#FFFFFF' },
});
