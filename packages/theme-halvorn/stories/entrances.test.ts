/*
 * Checks at which positions the three entrances start and turn back, and how long they take. Fake
 * elements report a chosen position at once, fake timers carry the animations on, and the values
 * are then read from the state records.
 */
import { Animated, Dimensions, Platform, type View } from 'react-native';
import {
  getWhiteOverlayAnimation,
  handleAnimatedVisibility,
  newFadeRise,
  newZoom,
  useVisibilityAnimation as zoomIntoView,
} from './entrances';

/**
 * The fade measures against the height in the tokens and not this one, so the first test counts on
 * the two being equal.
 */
const { height: bottom } = Dimensions.get('window');

/** An element 300 points high whose upper edge stands at `y`. */
const at = (y: number) => {
  const measureInWindow: View['measureInWindow'] = (tell) => tell(0, y, 390, 300);
  return { current: { measureInWindow } as View };
};

beforeEach(() => {
  jest.useFakeTimers();
  // There the values move without a phone's own driver.
  jest.replaceProperty(Platform, 'OS', 'web');
});
afterEach(() => jest.useRealTimers());
const wait = (time: number) => jest.advanceTimersByTime(time);
/**
 * An animated value has no public getter, but it serialises to its current number.
 */
const now = (value: Animated.Value) => Number(JSON.stringify(value));

test('an element fades in after its delay, and out at once', () => {
  const state = newFadeRise();
  handleAnimatedVisibility({ current: null }, state);
  handleAnimatedVisibility(at(bottom), state);
  wait(2000);
  expect(now(state.opacity)).toBe(0);

  // Just one point is inside, which is enough as the fade has no margin. At 400 ms the delay of
  // 500 still holds it; by 2100 ms the delay and the move of 1000 are over.
  handleAnimatedVisibility(at(bottom - 1), state, 500);
  wait(400);
  expect(now(state.opacity)).toBe(0);
  wait(1700);
  expect([now(state.opacity), now(state.translateY)]).toEqual([1, 0]);

  // The lower edge is at -300 + 300 = 0, so it is out. 1100 ms would be too short if the delay of
  // 500 applied on the way out as well.
  handleAnimatedVisibility(at(-300), state, 500);
  wait(1100);
  expect([now(state.opacity), now(state.translateY)]).toEqual([0, 20]);
});

// The margin is 200 at both edges and the limits themselves count as out: -99 + 300 = 201 is still
// in, -100 + 300 = 200 is not.
test.each([
  [bottom - 201, 1],
  [bottom - 200, 1.05],
  [-99, 1],
  [-100, 1.05],
])('a picture at %d is drawn %d times as large', (y, scale) => {
  const state = newZoom();
  // Brings the picture into view first. A new record already stands at 1.05, so without this the
  // cases that expect 1.05 would pass with nothing moving.
  zoomIntoView(at(bottom / 2), state);
  wait(1100);
  zoomIntoView(at(y), state);
  wait(1100);
  expect(now(state.scale)).toBe(scale);
});

test('a cover that has come off stays off while its picture moves on, and comes back when it has left', () => {
  const state = { overlayTranslateY: new Animated.Value(0), hasAnimated: false };
  const coverAt = (y: number) => {
    getWhiteOverlayAnimation(at(y), state, 300);
    wait(1100);
    return now(state.overlayTranslateY);
  };
  // The steps share one record, so their order matters. With a margin of 50, -240 leaves 60 points
  // in the window and the cover stays off, while -260 leaves 40 and it returns.
  expect([bottom - 40, bottom - 100, bottom - 100, -240, -260].map(coverAt)).toEqual([0, 300, 300, 300, 0]);
});
