/*
 * Presses the stepper's buttons by their accessible names and reads the quantity from the page's
 * state, where the buying buttons find it.
 */
import { renderBlock } from '@plovista/app/testing/page';
import { fireEvent, screen } from '@testing-library/react-native';
import { TervoltCounter } from './TervoltCounter';

test('a shopper buys as many as the stepper says, and one at least', () => {
  const { page } = renderBlock(TervoltCounter);
  const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
  // The count is 1 here, so this press must change nothing.
  press('One less');
  expect(page().quantity).toBe(1);
  press('One more');
  press('One more');
  press('One less');
  // From 1: two more and one less make 2.
  expect(page().quantity).toBe(2);
});
