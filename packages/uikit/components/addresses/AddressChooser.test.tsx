import { registerViews, renderPage } from '@plovista/app/testing/page';
import { KitTheme } from '@plovista/ui/testing/KitTheme';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { AddressChooser } from './AddressChooser';

const address = (id: string) => ({
  name: 'test/address',
  clientId: id,
  attributes: {
    id,
    defaultAddressId: 'home',
    firstName: id,
    hideDeliverToAddressButton: 1,
    plovistaAction: { action: 'TAKE', params: { id } },
  },
});

test('all addresses of a page know which one is chosen, which alone can be taken', async () => {
  registerViews({ 'test/address': AddressChooser });
  const { dispatched } = renderPage([address('home'), address('office')], { wrapper: KitTheme });
  const chosen = () => screen.getByRole('radio', { checked: true });
  expect(chosen()).toHaveTextContent(/^home/);
  fireEvent.press(screen.getByRole('radio', { name: /office/ }));
  expect(chosen()).toHaveTextContent(/^office/);

  for (const name of ['Set as default', 'Deliver to this address']) {
    fireEvent.press(screen.getByRole('button', { name }));
    await waitFor(() => expect(screen.getByRole('button', { name })).not.toBeBusy());
  }
  expect(dispatched).toEqual([
    { action: 'TAKE', params: { id: 'office', setDefault: true } },
    { action: 'TAKE', params: { id: 'office' } },
  ]);
});
