/*
 * Checks what the drawer header and the profile card show for three kinds of user, and where a
 * press on the header leads. Each test puts its user into the shared storage before rendering, and
 * the last one also sets a plugin setting to see it win over the block's attribute.
 */
import { dispatched } from '@plovista/app/testing/actions';
import { renderBlock } from '@plovista/app/testing/page';
import { appPluginStoreApi } from '@plovista/core/plugins/store';
import { appStorageApi } from '@plovista/core/state/appStorage';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { DrawerHeader } from './DrawerHeader';
import { ProfileCard } from './ProfileCard';

/**
 * Collects the children of each text that has at least one character, in drawing order.
 */
const texts = () => screen.queryAllByText(/./).map(({ props }) => props.children);
/**
 * The null last name still leaves the joining space, hence 'Ada ' in the expectations below.
 */
const ada = { firstName: 'Ada', lastName: null, email: 'ada@a.example' };
const nameless = { email: 'ada@a.example', phone: '+1' };

it.each([
  [ada, ['A', 'Ada ', 'Account'], ['A', 'Ada ', 'ada@a.example'], 'OPEN_MY_ACCOUNT'],
  [nameless, ['Welcome', 'Account'], ['ada@a.example', '+1'], 'OPEN_MY_ACCOUNT'],
  [{}, ['Login/Register'], [], 'OPEN_LOGIN_PAGE'],
])('greets %j in the drawer and in the account', async (user, greeting, card, action) => {
  appStorageApi().setState({ user });
  const { unmount } = renderBlock(DrawerHeader);
  expect(texts()).toEqual(greeting);
  await act(async () => fireEvent.press(screen.getByRole('button')));
  expect(dispatched.map((one) => one.action)).toEqual(['CLOSE_DRAWER', action]);
  // The header must be gone before the card is rendered, or its texts would be counted among the
  // card's.
  unmount();
  renderBlock(ProfileCard);
  expect(texts()).toEqual(card);
});

it('has the colour that the shop has chosen', () => {
  const id = 'advanced-styles';
  appStorageApi().setState({ user: {} });
  appPluginStoreApi().setState({
    plugins: { [id]: { id, settings: { drawer_header_text_color: '#123456' } } },
  });
  renderBlock(DrawerHeader, { attributes: { textColor: '#ffffff' } });
  expect(screen.getByText('Login/Register')).toHaveStyle({ color: '#123456' });
});
