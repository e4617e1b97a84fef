/*
 * Takes the provider and its store through one sequence of two alerts. The store lives outside the
 * rendered tree and carries its state from step to step, so the order of the steps matters.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { ModalAlert } from './alertStore';
import { ModalAlertProvider } from './ModalAlertProvider';

test('an alert stays until it is hidden, and nothing of it is left in the next one', () => {
  render(<ModalAlertProvider />);
  expect(screen.toJSON()).toBeNull();

  const change = jest.fn();
  // The store changes outside any event of React, so `act` makes sure the dialog is drawn before
  // the next line looks for it.
  act(() =>
    ModalAlert.show({
      title: 'Change your fit?',
      message: 'Your measurements stay.',
      rightButton: { title: 'Change', rightButton: change },
    }),
  );
  fireEvent.press(screen.getByRole('button', { name: 'Change' }));
  expect(change).toHaveBeenCalledTimes(1);
  expect(screen.getByText('Change your fit?')).toBeVisible();

  fireEvent.press(screen.getByRole('button', { name: 'Close' }));
  expect(screen.queryByText('Change your fit?')).toBeNull();

  act(() => ModalAlert.show({ title: 'Signed out' }));
  expect(screen.getByText('Signed out')).toBeVisible();
  expect(screen.queryByText('Your measurements stay.')).toBeNull();
  expect(screen.queryByText('Change')).toBeNull();
});
