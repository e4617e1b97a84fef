import { KitTheme } from '@plovista/ui/testing/KitTheme';
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Stepper, type StepperProps } from './Stepper';

const changes = jest.fn();
const draw = (props: StepperProps) =>
  render(<Stepper onChange={changes} {...props} />, { wrapper: KitTheme });
beforeEach(() => changes.mockClear());

test.each<[string, StepperProps, 'One less' | 'One more', number | 'nothing']>([
  ['takes one off', { count: 3 }, 'One less', 2],
  ['takes the product out at the least', { count: 1 }, 'One less', 0],
  ['keeps what may not be taken out', { count: 1, canDelete: false }, 'One less', 'nothing'],
  ['does nothing below the least', { count: 2, minValue: 3 }, 'One less', 'nothing'],
  ['never goes below none', { count: 2, step: '5' }, 'One less', 0],
  ['adds a step that came as a text', { count: 1, step: '2' }, 'One more', 3],
  ['passes the limit with a large step', { count: 999, step: 2 }, 'One more', 1001],
  ['stops at the limit', { count: 1000 }, 'One more', 'nothing'],
])('%s', (_, props, button, quantity) => {
  draw(props);
  fireEvent.press(screen.getByRole('button', { name: button }));
  expect(changes.mock.calls).toEqual(quantity === 'nothing' ? [] : [[quantity]]);
});

test('what is not in the bag is added first, and only once', () => {
  const addToCart = jest.fn();
  draw({ count: 0, addToCart });
  fireEvent.press(screen.getByRole('button', { name: '+ ADD' }));
  expect(addToCart).toHaveBeenCalledWith({ plovistaAction: false });
  screen.rerender(<Stepper count={0} adding addToCart={addToCart} />);
  fireEvent.press(screen.getByRole('button', { name: 'Updating' }));
  expect(addToCart).toHaveBeenCalledTimes(1);
});
