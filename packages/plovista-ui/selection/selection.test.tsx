/*
 * Checks what the two check boxes and the radio group show after presses and after new props. The
 * first test gives three boxes the same mock, so the number of its calls tells how many of them
 * answered. The second uses records that share their ids, to show when two options count as one
 * choice.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { View } from 'react-native';
import { CheckBox, ControlledCheckBox } from './CheckBox';
import { Radio } from './Radio';

test('a box shows a press at once, unless its owner decides', () => {
  const onValueChange = jest.fn();
  const boxes = (value: boolean) => (
    <View>
      <CheckBox label="Linen" value={value} checkedStatus={false} onValueChange={onValueChange} />
      <ControlledCheckBox label="Wool" value={value} onValueChange={onValueChange} />
      <CheckBox label="Silk" disable value onValueChange={onValueChange} />
    </View>
  );
  const isTicked = () =>
    ['Linen', 'Wool', 'Silk'].map(
      (name) => screen.getByRole('checkbox', { name }).props.accessibilityState.checked,
    );
  render(boxes(true));
  for (const name of ['Linen', 'Wool', 'Silk']) fireEvent.press(screen.getByRole('checkbox', { name }));
  // Linen and Wool were ticked, so each reports false. Silk is disabled, and its press adds no
  // third call.
  expect(onValueChange.mock.calls).toEqual([[false], [false]]);
  // Linen shows its press although the owner still passes true, while Wool stays with what the
  // owner passes.
  expect(isTicked()).toEqual([false, true, true]);
  // The value has to go to false and back: rendering true again would be no change for Linen to
  // follow.
  screen.rerender(boxes(false));
  screen.rerender(boxes(true));
  expect(isTicked()).toEqual([true, true, true]);
});

test('a group starts with its first option, and knows records by their id', () => {
  const onPress = jest.fn();
  const options = [
    { label: 'Ada', value: { id: 1, mail: 'ada@one.example' } },
    { label: 'Ada again', value: { id: 1, mail: 'ada@two.example' } },
    { label: 'Nobody', value: { id: 0 } },
    { label: 'Nobody either', value: { id: 0 } },
  ];
  render(<Radio options={options} onPress={onPress} />);
  const chosen = () => screen.getAllByRole('radio', { checked: true }).map(({ props }) => props.testID);
  expect(chosen()).toEqual(['radio-option-0', 'radio-option-1']);
  expect(onPress).not.toHaveBeenCalled();
  fireEvent.press(screen.getByText('Nobody'));
  // The two records with id 0 are separate objects, and 0 doesn't count as an id, so only the
  // pressed one is marked.
  expect(chosen()).toEqual(['radio-option-2']);
  expect(onPress).toHaveBeenCalledWith({ id: 0 }, 'Nobody');
});
