import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { GuardedTouchable } from './GuardedTouchable';
import { RegularText } from './RegularText';

test('a press counts once in two seconds, and never where the control is switched off', () => {
  jest.useFakeTimers();
  const onPress = jest.fn();
  const wait = (time: number) => act(() => jest.advanceTimersByTime(time));
  const press = () => fireEvent.press(screen.getByRole('button'), { nativeEvent: {} });
  const { rerender } = render(<GuardedTouchable onPress={onPress} />);
  press();
  wait(500);
  press();
  expect(onPress).toHaveBeenCalledTimes(1);
  wait(1600);
  press();
  expect(onPress).toHaveBeenCalledTimes(2);

  wait(2000);
  rerender(<GuardedTouchable onPress={onPress} childDisable />);
  press();
  expect(onPress).toHaveBeenCalledTimes(2);
  jest.useRealTimers();
});

test('regular text stays regular in a bold style', () => {
  render(<RegularText style={{ fontFamily: 'Arimo-Bold', fontSize: 20 }}>Linen</RegularText>);
  expect(StyleSheet.flatten(screen.getByText('Linen').props.style)).toMatchObject({
    fontFamily: 'Arimo-Regular',
    fontSize: 20,
  });
});
