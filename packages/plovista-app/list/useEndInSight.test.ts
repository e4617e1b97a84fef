import { renderHook } from '@testing-library/react-native';
import type { LayoutChangeEvent, View } from 'react-native';
import { useEndInSight } from './useEndInSight';

const laidOut = (height: number) => ({ nativeEvent: { layout: { height } } }) as LayoutChangeEvent;

test.each([
  ['in sight', 300, 400, 1],
  ['below the screen', 3000, 5000, 0],
  ['on a hidden tab', 0, 0, 0],
])('a list whose end is %s loads on or waits', (_, height, top, times) => {
  const loadNextPage = jest.fn();
  const { result } = renderHook(() => useEndInSight(loadNextPage));
  const measureInWindow: View['measureInWindow'] = (tell) => tell(0, top, 390, 0);
  result.current.end.current = { measureInWindow } as View;
  result.current.onLayout(laidOut(height));
  expect(loadNextPage).toHaveBeenCalledTimes(times);
});
