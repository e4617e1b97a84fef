/*
 * Plays a search on fake timers, from typing through submitting and clearing to leaving, and
 * checks which callback hears of which text.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { SearchBar } from './SearchBar';

test('tells of each letter at once, and of the text once the shopper has stopped typing', () => {
  jest.useFakeTimers();
  const [onChange, debounceOnChange, onPress] = [jest.fn(), jest.fn(), jest.fn()];
  render(<SearchBar label="Find" {...{ onChange, debounceOnChange, onPress }} />);
  const field = screen.getByLabelText('Find');
  for (const typed of ['t', 'ti', 'tie']) fireEvent.changeText(field, typed);
  // Counts from the last letter, as each one starts the wait again: silent at 499 milliseconds,
  // due at 500.
  jest.advanceTimersByTime(499);
  expect(debounceOnChange).not.toHaveBeenCalled();
  jest.advanceTimersByTime(1);
  fireEvent(field, 'submitEditing');
  fireEvent.press(screen.getByRole('button', { name: 'Clear' }));
  jest.advanceTimersByTime(500);
  expect(onChange.mock.calls).toEqual([['t'], ['ti'], ['tie'], ['']]);
  expect(debounceOnChange.mock.calls).toEqual([['tie'], ['']]);
  expect(onPress.mock.calls).toEqual([['tie']]);

  // Nobody is searching any more.
  fireEvent.changeText(field, 'belt');
  // Leaving drops the text that still waits, so the count stays at two.
  screen.unmount();
  jest.advanceTimersByTime(500);
  expect(debounceOnChange).toHaveBeenCalledTimes(2);
});
