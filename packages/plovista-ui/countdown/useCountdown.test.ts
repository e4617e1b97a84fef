import { act, renderHook } from '@testing-library/react-native';
import { type Moment, useCountdown } from './useCountdown';

const now = Date.UTC(2026, 0, 15, 12);
const time = (hours: number, minutes: number, seconds: number) =>
  ((hours * 60 + minutes) * 60 + seconds) * 1000;

beforeEach(() => jest.useFakeTimers({ now }));
afterEach(() => jest.useRealTimers());

const countTo = (target?: Moment) =>
  renderHook((moment?: Moment) => useCountdown(moment), { initialProps: target });

test.each<[string, Moment | undefined, ReturnType<typeof useCountdown>]>([
  ['days away', now + time(51, 4, 5), [2, 3, 4, 5, '2d 3h 4m 5s', false]],
  ['hours away, as a text', new Date(now + time(3, 4, 5)).toISOString(), [0, 3, 4, 5, ' 3h 4m 5s', false]],
  ['passed', new Date(now - 1500), [-1, -1, -1, -2, ' -1h -1m -2s', true]],
  ['not given', undefined, [0, 0, 0, 0, ' 0h 0m 0s', true]],
  ['not to be read', 'soon', [0, 0, 0, 0, ' 0h 0m 0s', true]],
])('a moment that is %s', (_, target, expected) => {
  expect(countTo(target).result.current).toEqual(expected);
});

test('it ends with its moment, and stays over when that is put off', () => {
  const { result, rerender } = countTo(now + 2500);
  act(() => jest.advanceTimersByTime(2000));
  expect(result.current[5]).toBe(false);
  act(() => jest.advanceTimersByTime(1000));
  expect(result.current[5]).toBe(true);
  expect(jest.getTimerCount()).toBe(0);
  rerender(now + 90_000);
  expect(result.current[5]).toBe(true);
  expect(jest.getTimerCount()).toBe(0);
});
