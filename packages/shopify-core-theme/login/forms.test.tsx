import { registerTable, renderPage } from '@plovista/app/testing/page';
import { pages } from '@plovista/core/registries/pages';
import { loginActions } from '@plovista/shopify/actions/login/loginActions';
import { sessionActions } from '@plovista/shopify/actions/session/sessionActions';
import { registerCommerceBlocks } from '@plovista/shopify/blocks/commerceBlocks';
import { registerCommercePages } from '@plovista/shopify/pages/allPages';
import { openShop } from '@plovista/shopify/testing/openShop';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { coreThemeBlocks } from '../blocks';
import { coreThemePages } from '../pages';

const shop = openShop({ ...loginActions, ...sessionActions });
registerCommerceBlocks();
registerTable(coreThemeBlocks);
registerCommercePages();
pages.registerPages(coreThemePages);
jest.spyOn(console, 'error').mockImplementation();

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));

function fill(fields: Record<string, string>): void {
  for (const [label, text] of Object.entries(fields)) {
    fireEvent.changeText(screen.getByLabelText(label), text);
  }
}

const email = 'arjun@halvorn.example';
const names = { 'First Name': 'Arjun', 'Last Name': 'Rao' };

it.each<{ page: string; fields: Record<string, string>; button: string; tick?: string }>([
  { page: 'LoginPage', fields: { Email: email, Password: 'linen-and-tea' }, button: 'Login' },
  {
    page: 'Register',
    fields: { ...names, Email: 'rao@halvorn.example', Password: 'a-b-c', 'Confirm Password': 'a-b-c' },
    button: 'Register',
    tick: 'I agree to the Terms of Service',
  },
  { page: 'ForgetPassword', fields: { Email: email }, button: 'Reset Password' },
  {
    page: 'ResetPassword',
    fields: { Password: 'a-b-c', 'Confirm password': 'a-b-c' },
    button: 'Reset password',
  },
  { page: 'MyProfile', fields: { ...names, Email: email }, button: 'Update account' },
  { page: 'UserProfileUpdate', fields: { ...names, Phone: '+919000000001' }, button: 'Update Profile' },
  {
    page: 'UserPasswordUpdate',
    fields: { Password: 'a-b-c', 'Confirm password': 'a-b-c' },
    button: 'Update Profile',
  },
])(
  'keeps what was typed on $page while the shop is down, and says so',
  async ({ page, fields, button, tick }) => {
    await shop.login();
    shop.backend.faults.push({ match: 'graphql', status: 503 });
    renderPage(page, { currentAction: { action: 'OPEN_INAPP_PAGE', params: { id: '1', token: 'a' } } });
    fill(fields);
    if (tick) fireEvent.press(screen.getByRole('checkbox', { name: tick }));
    press(button);
    await waitFor(() => expect(shop.messages()).toEqual([expect.stringMatching(/^Something went wrong/)]));
    for (const [label, text] of Object.entries(fields)) {
      expect(screen.getByLabelText(label)).toHaveDisplayValue(text);
    }
    expect(shop.dispatched.map(({ action }) => action)).not.toContain('GO_BACK');
  },
);

it('leads from the wrong form to the right one', () => {
  renderPage('LoginPage');
  press('Forgot Password?');
  fireEvent.press(screen.getByText('Sign up'));
  expect(shop.dispatched).toMatchObject([{ pageId: 'ForgetPassword' }, { pageId: 'Register' }]);
});

it('says when the letter for a new password is on its way', async () => {
  renderPage('ForgetPassword');
  press('Reset Password');
  expect(await screen.findByText('Please enter a valid email address')).toBeOnTheScreen();
  fill({ Email: email });
  press('Reset Password');
  expect(await screen.findByText('Reset Link Sent')).toBeOnTheScreen();
  press('Back to Login');
  expect(shop.dispatched.at(-1)).toMatchObject({ pageId: 'LoginOptions' });
});
