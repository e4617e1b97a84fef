import { registerViews, renderBlock } from '@plovista/app/testing/page';
import { appStorageApi } from '@plovista/core/state/appStorage';
import { UiText } from '@plovista/ui/content/UiText';
import { KitTheme } from '@plovista/ui/testing/KitTheme';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { KitJsonView } from './KitJsonView';
import { KitSocialLoginBlock } from './KitSocialLoginBlock';
import { KitTabs } from './KitTabs';
import { readTabs } from './readTabs';

registerViews({ 'test/text': UiText });
jest.spyOn(console, 'error').mockImplementation();

const text = (content: string) => ({ name: 'test/text', attributes: { content } });
const tab = (title: string, __visibility?: (user?: { accessToken?: string }) => boolean) => ({
  name: 'plovista/tab-item',
  attributes: { title, __visibility },
  innerBlocks: [text(`All of ${title}`)],
});

const tabs = () => screen.getAllByRole('tab').map(({ props }) => props.accessibilityLabel);

test('each shopper sees his own tabs, also once he has logged in', () => {
  const isCustomer = (user?: { accessToken?: string }) => Boolean(user?.accessToken);
  renderBlock(KitTabs, {
    wrapper: KitTheme,
    innerBlocks: [
      tab('Home', () => true),
      tab('Nobody'),
      tab('Orders', isCustomer),
      tab('Login', (user) => !isCustomer(user)),
    ],
  });
  expect(tabs()).toEqual(['Home', 'Login']);
  fireEvent.press(screen.getByRole('tab', { name: 'Login' }));
  expect(screen.getByText('All of Login')).toBeOnTheScreen();
  act(() => appStorageApi().getState().setkeyValue('user', { accessToken: 'token' }));
  expect(tabs()).toEqual(['Home', 'Orders']);
});

test('a tab of data runs the common action with its own params', () => {
  const [{ title, innerBlocks } = { title: '', innerBlocks: [] }] = readTabs({
    innerBlocks: [],
    data: [{ title: 'A', action: { params: { id: 2 } } }],
    dataAction: { action: 'OPEN_INAPP_PAGE', params: { id: 1, x: 3 } },
    user: {},
    translate: (label) => label,
  });
  const action = { action: 'OPEN_INAPP_PAGE', params: { id: 2, x: 3 } };
  expect([title, innerBlocks]).toMatchObject([
    'A',
    [{ name: 'plovista/actionBlock', attributes: { action } }],
  ]);
});

test('blocks that come as data show what shoppers wrote as text', () => {
  renderBlock(KitJsonView, {
    attributes: { jsonUI: [text('By {{blockData.name}}'), 'no block'] },
    blockData: { name: 'Ada {{1 + 1}}' },
  });
  expect(screen.getByText('By Ada {{1 + 1}}')).toBeOnTheScreen();
});

test('a login that fails leaves the other ways in open', async () => {
  const actions = { LOGIN_USER_VIA_GOOGLE: () => Promise.reject(new Error('Offline')) };
  const attributes = { google: true, facebook: true };
  const { dispatched } = renderBlock(KitSocialLoginBlock, { wrapper: KitTheme, attributes, actions });
  fireEvent.press(screen.getByRole('button', { name: 'Sign in with Google' }));
  const facebook = () => screen.getByRole('button', { name: 'Login with Facebook' });
  await waitFor(() => expect(facebook()).not.toBeBusy());
  fireEvent.press(facebook());
  expect(dispatched.map(({ action }) => action)).toEqual([
    'LOGIN_USER_VIA_GOOGLE',
    'LOGIN_USER_VIA_FACEBOOK',
  ]);
  await act(async () => {});
});
