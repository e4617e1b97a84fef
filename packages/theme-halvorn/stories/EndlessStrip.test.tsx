/*
 * Checks that repeating the pictures does not repeat their buttons for a screen reader.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { EndlessStrip } from './EndlessStrip';

test('of its many copies, a screen reader finds each picture that can be pressed once', () => {
  const onPress = jest.fn();
  const image = { url: 'https://shop/daily.png', meta: { width: 429, height: 160 } };
  render(
    <EndlessStrip entries={[{ image, onPress }, { image }, {}, { image: { url: image.url }, onPress }]} />,
  );
  const buttons = screen.getAllByRole('button');
  // Only the first and last entries have `onPress`; the last counts although, without `meta`, its
  // box is 0 by 0.
  expect(buttons).toHaveLength(2);
  for (const button of buttons) fireEvent.press(button);
  expect(onPress).toHaveBeenCalledTimes(2);
});
