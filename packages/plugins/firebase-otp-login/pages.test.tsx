/*
 * Draws the page for choosing an address with two known profiles and checks what a choice leaves
 * in the page state, which is where the handler for the next step reads it.
 */
import { registerViews, renderPage } from '@plovista/app/testing/page';
import { KitFormRadioItem } from '@plovista/ui/base/selection/KitFormRadioItem';
import { ActionButton } from '@plovista/ui/forms/ActionButton';
import { KitTheme } from '@plovista/ui/testing/KitTheme';
import { fireEvent, screen } from '@testing-library/react-native';
import { otpLoginPages } from './pages';

test('one of the addresses that belong to a number is chosen, with what is known of its owner', async () => {
  registerViews({
    'plovista/text': () => null,
    'plovista/button': ActionButton,
    'plovista/form-radio-item': KitFormRadioItem,
  });
  const profiles = ['meera', 'dev'].map((name) => ({ email: `${name}@halvorn.example`, first_name: name }));
  const { page } = renderPage(otpLoginPages.pickEmail ?? {}, {
    blockData: { response: { profile_list: profiles }, phone: '+919000000006' },
    wrapper: KitTheme,
  });
  const [meera, dev] = profiles;
  // Pressing both in turn shows that the later choice replaces the earlier one, in the address as
  // well as in the profile.
  for (const profile of [meera, dev]) {
    fireEvent.press(await screen.findByRole('radio', { name: profile?.email }));
  }
  // Two profiles and the fixed item for a new address.
  expect(screen.getAllByRole('radio')).toHaveLength(3);
  screen.getByRole('radio', { checked: true, name: dev?.email });
  expect(page()._formData).toEqual({ user_email: dev?.email, user_email_value: dev });
});
