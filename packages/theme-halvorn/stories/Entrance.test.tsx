import { fireEvent, render, screen } from '@testing-library/react-native';
import { Animated, Text } from 'react-native';
import { FadeRise } from './Entrance';
import type { FadeRiseState } from './entrances';

/**
 * Jest lifts `jest.mock` above the imports and lets its factory use outer variables only if their
 * names begin with "mock".
 */
let mockIsInWindow = true;
let mockIsShown = false;
jest.mock('./entrances', () => ({
  ...jest.requireActual('./entrances'),
  handleAnimatedVisibility(_element: unknown, state: FadeRiseState) {
    mockIsShown = mockIsInWindow;
    state.isVisible = mockIsShown;
  },
}));

test('what waits for its place comes in there, and goes only when it has left the window', () => {
  const scrollY = new Animated.Value(0);
  render(
    <FadeRise scrollY={scrollY} waitsForPlace>
      <Text>Endless Possibilities.</Text>
    </FadeRise>,
  );
  fireEvent(screen.getByText('Endless Possibilities.'), 'layout', { nativeEvent: { layout: { y: 300 } } });
  const isShownAt = (offset: number, isInWindow = true) => {
    mockIsInWindow = isInWindow;
    scrollY.setValue(offset);
    return mockIsShown;
  };
  // The element stands at 300: 299 is not past it, 301 is, and at 250 it stays because it is
  // already visible.
  expect([isShownAt(299), isShownAt(301), isShownAt(250)]).toEqual([false, true, true]);
  // Being visible, it is still checked at 1500 and goes; 1100 is past 300, so it returns.
  expect([isShownAt(1500, false), isShownAt(1100)]).toEqual([false, true]);
});
