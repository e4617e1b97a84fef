/*
 * Plays touches, wheel turns and scrolls to the browser's `watchDrags` and compares what it tells,
 * in order. Fake timers stand in for the pause after which a list counts as at rest.
 */
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { watchDrags } from './listDrags.web';

/**
 * Only handed on, never read, but it must be an object: without a last event nothing is told.
 */
const moved = {} as NativeSyntheticEvent<NativeScrollEvent>;
type Drags = ReturnType<typeof watchDrags>;
const scroll = (drags: Drags) => drags.scroll(moved);
/**
 * Well over the 150 milliseconds of rest. With the finger still down even this ends no drag.
 */
const wait = () => jest.advanceTimersByTime(1000);

beforeAll(() => jest.useFakeTimers());

// In the tap, the release finds no drag under way, so the scroll after it counts as the app's own.
test.each<[string, steps: ((drags: Drags) => void)[], told: string[]]>([
  [
    'a finger that stops before it lets go',
    [(list) => list.touch(), scroll, scroll, wait, (list) => list.release(), wait],
    ['BeginDrag', 'EndDrag'],
  ],
  [
    'a finger that flings',
    [(list) => list.touch(), scroll, (list) => list.release(), scroll, scroll, wait],
    ['BeginDrag', 'EndDrag', 'MomentumBegin', 'MomentumEnd'],
  ],
  [
    'a finger that catches a gliding list',
    [(list) => list.touch(), scroll, (list) => list.release(), scroll, (list) => list.touch(), scroll],
    ['BeginDrag', 'EndDrag', 'MomentumBegin', 'MomentumEnd', 'BeginDrag'],
  ],
  ['a wheel', [(list) => list.wheel(), scroll, scroll, wait], ['BeginDrag', 'EndDrag']],
  ['a tap', [(list) => list.touch(), (list) => list.release(), scroll, wait], []],
  ['the app', [scroll, scroll, wait], []],
])('what a browser’s list tells when it is moved by %s', (_, steps, expected) => {
  const told: string[] = [];
  const drags = watchDrags();
  // Shortens the names: "onScrollBeginDrag" to "BeginDrag", "onMomentumScrollEnd" to
  // "MomentumEnd".
  drags.listen((name) => void told.push(name.replace(/^on(Scroll)?|(?<=Momentum)Scroll/g, '')));
  for (const step of steps) step(drags);
  expect(told).toEqual(expected);
});
