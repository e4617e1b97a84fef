import { touchedMarker } from './PriceSlider';

test.each<[string, touch: number, low: number, high: number, expected: 0 | 1]>([
  ['the nearer marker', 70, 20, 80, 1],
  ['the lower one, though both are within reach', 44, 40, 60, 0],
  ['the upper one of two at the lowest price', 20, 20, 20.1, 1],
  ['the lower one of two at the highest price', 180, 179.9, 180, 0],
])('a touch moves %s', (_name, touch, low, high, expected) => {
  const [lower, upper] = [low, high].map((middle) => ({ x: middle - 20, width: 40 }));
  expect(lower && upper && touchedMarker(touch, [lower, upper], 180)).toBe(expected);
});
