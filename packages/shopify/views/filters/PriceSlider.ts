import { Slider, type SliderProps } from '@miblanchard/react-native-slider';

interface Marker {
  x: number;
  width: number;
}

/** Which of two markers a touch means. Of two that lie on each other it is the one that has further to go. */
export function touchedMarker(touch: number, [low, high]: [Marker, Marker], length: number): 0 | 1 {
  const [lower, upper] = [low, high].map(({ x, width }) => x + width / 2) as [number, number];
  if (upper - lower < low.width / 4) return lower < length / 2 ? 1 : 0;
  return touch - lower > upper - touch ? 1 : 0;
}

/** The library always takes the lower marker where both are within reach, which can't pass the upper one. */
export class PriceSlider extends Slider {
  constructor(props: SliderProps) {
    super(props);
    const isTouched = this._thumbHitTest;
    this._thumbHitTest = (touch) => {
      const isTaken = isTouched(touch);
      const markers: [Marker, Marker] = [this._getThumbTouchRect(0), this._getThumbTouchRect(1)];
      const { width } = this.state.containerSize;
      this._activeThumbIndex = touchedMarker(touch.nativeEvent.locationX, markers, width);
      return isTaken;
    };
  }
}
