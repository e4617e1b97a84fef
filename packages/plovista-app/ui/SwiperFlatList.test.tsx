/*
 * Drives the swiper with made-up layout, scroll and touch events, since no real list moves in a
 * test. One table covers how a scroll offset becomes a page number, the other when a finger
 * carries the list round its ends.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { FlatList, I18nManager, Text } from 'react-native';
import { SwiperFlatList } from './SwiperFlatList';

// Puts back `isRTL` and the list's own `scrollToOffset`, which the tests replace.
afterEach(() => jest.restoreAllMocks());

// At offset 600 with pages of 300, page 2 is shown from the left. From the right, 1200 - 300 - 600
// leaves 300, which is page 1.
test.each([
  ['left to right', false, 2],
  ['right to left', true, 1],
])('counts its pages from where the text begins: %s', (_, isRTL, expected) => {
  jest.replaceProperty(I18nManager, 'isRTL', isRTL);
  const onChangeIndex = jest.fn();
  render(
    <SwiperFlatList
      data={['a', 'b', 'c', 'd']}
      renderItem={({ item }) => <Text>{item}</Text>}
      onChangeIndex={onChangeIndex}
    />,
  );
  const size = { width: 300, height: 200 };
  // Has to come before the scroll: with a width of 0 the offset would count as page 600 and be
  // ignored.
  fireEvent(screen.root, 'layout', { nativeEvent: { layout: size } });
  fireEvent.scroll(screen.UNSAFE_getByType(FlatList), {
    nativeEvent: {
      contentOffset: { x: 600, y: 0 },
      contentSize: { width: 1200, height: 200 },
      layoutMeasurement: size,
    },
  });
  expect(onChangeIndex).toHaveBeenCalledWith({ index: expected });
});

// The columns are the vertical move, the page, the sideways move and the expected offset. In the
// last row 200 upwards outweighs 90 sideways, so nothing turns round.
test.each([
  ['on from the last page', 0, 2, -90, 0],
  ['back from the first page', 0, 0, 90, 600],
  ['on from another page', 0, 1, -90, undefined],
  ['up from the last page', -200, 2, -90, undefined],
])('a finger that draws %s turns it round, if there is no page beyond', (_, up, page, moved, offset) => {
  jest.useFakeTimers();
  const scrollToOffset = jest.spyOn(FlatList.prototype, 'scrollToOffset').mockImplementation(() => {});
  render(
    <SwiperFlatList
      data={['a', 'b', 'c']}
      renderItem={({ item }) => <Text>{item}</Text>}
      initialIndex={page}
      initialSize={{ width: 300, height: 200 }}
      wrapsAround
    />,
  );
  const list = screen.UNSAFE_getByType(FlatList);
  const at = (pageX: number, pageY: number) => ({ nativeEvent: { changedTouches: [{ pageX, pageY }] } });
  fireEvent(list, 'touchStart', at(150, 400));
  fireEvent(list, 'touchEnd', at(150 + moved, 400 + up));
  act(() => jest.runOnlyPendingTimers());
  jest.useRealTimers();
  // Compares the whole list of calls, so a second jump or an animated one would fail as well.
  expect(scrollToOffset.mock.calls).toEqual(offset === undefined ? [] : [[{ offset, animated: false }]]);
});
