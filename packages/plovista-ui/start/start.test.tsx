/*
 * Renders the two start screens, presses their buttons and reads in `dispatched` which actions
 * came out.
 */
import { dispatched } from '@plovista/app/testing/actions';
import { renderBlock } from '@plovista/app/testing/page';
import { fireEvent, screen } from '@testing-library/react-native';
import { BasicDetails } from './BasicDetails';
import { Onboarding } from './Onboarding';

const plovistaAction = { action: 'OPEN_INAPP_PAGE', pageId: 'LoginOptions' };

test('the welcome leads to the login, or on without it where the shop allows that', () => {
  const attributes = { plovistaAction, skipAction: { action: 'ONBOARDING_SKIP' } };
  renderBlock(Onboarding, { attributes });
  fireEvent.press(screen.getByRole('button', { name: 'Skip' }));
  fireEvent.press(screen.getByRole('button', { name: 'Login' }));
  // The order is that of the presses, and each action equals the record that was passed in.
  expect(dispatched).toEqual([{ action: 'ONBOARDING_SKIP' }, plovistaAction]);

  renderBlock(Onboarding, { attributes: { ...attributes, skippable: false } });
  expect(screen.queryByRole('button', { name: 'Skip' })).toBeNull();
});

test('the first letter of the name stands for a picture, and the button runs the action as it is', () => {
  renderBlock(BasicDetails, { attributes: { plovistaAction } });
  // With neither an image nor a name, the fallback sign shows.
  expect(screen.getByText('#')).toBeOnTheScreen();
  fireEvent.changeText(screen.getByLabelText('Full Name'), 'élodie');
  // The accented letter shows that raising the case isn't limited to plain a to z.
  expect(screen.getByText('É')).toBeOnTheScreen();
  fireEvent.press(screen.getByRole('button', { name: 'Save & Continue' }));
  // The list has to hold this one entry: the typed name isn't added, and nothing remains from the
  // test before.
  expect(dispatched).toEqual([plovistaAction]);
});
