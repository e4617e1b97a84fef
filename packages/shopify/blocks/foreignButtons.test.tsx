import { registerTable, renderPage } from '@plovista/app/testing/page';
import { markFromOutside } from '@plovista/core/template/outside';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { commerceBlocks } from './commerceBlocks';

registerTable(commerceBlocks);

test.each(['plovista/ActionButton', 'plovista/actionbar', 'plovista/menu-item', 'plovista/table-cell'])(
  'no %s on a page that a push message brings logs the shopper in',
  async (name) => {
    jest.spyOn(console, 'error').mockImplementation();
    const LOGIN_USER = jest.fn();
    const plovistaAction = { action: 'LOGIN_USER', params: { username: 'eve@x.example', password: 'hers' } };
    const blocks = [
      { name, clientId: 'button', attributes: { title: 'Win', content: 'Win', plovistaAction } },
    ];
    const press = async () => fireEvent.press(await screen.findByText('Win'));

    const { unmount } = renderPage(markFromOutside(blocks), { actions: { LOGIN_USER } });
    await press();
    await waitFor(() => expect(console.error).toHaveBeenCalledWith(expect.stringContaining('LOGIN_USER')));
    expect(LOGIN_USER).not.toHaveBeenCalled();
    unmount();

    renderPage(blocks, { actions: { LOGIN_USER } });
    await press();
    await waitFor(() => expect(LOGIN_USER).toHaveBeenCalledTimes(1));
  },
);
