import { KitTheme } from '@plovista/ui/testing/KitTheme';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { CheckBox } from './CheckBox';

test('a box shows a press at once, and follows its owner afterwards', () => {
  const onValueChange = jest.fn();
  const box = (value: boolean) => <CheckBox label="Gift wrap" value={value} onValueChange={onValueChange} />;
  render(box(true), { wrapper: KitTheme });
  fireEvent.press(screen.getByRole('checkbox', { name: 'Gift wrap', checked: true }));
  expect(onValueChange).toHaveBeenCalledWith(false);
  expect(screen.getByRole('checkbox')).not.toBeChecked();
  screen.rerender(box(false));
  screen.rerender(box(true));
  expect(screen.getByRole('checkbox')).toBeChecked();
});
