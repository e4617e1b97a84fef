import { fireEvent, render, screen } from '@testing-library/react-native';
import { FlatList, I18nManager, Text } from 'react-native';
import { SwiperFlatList } from './SwiperFlatList';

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
