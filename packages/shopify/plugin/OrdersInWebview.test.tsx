import { registerViews, renderPage } from '@plovista/app/testing/page';
import type { BlockViewProps } from '@plovista/app/types';
import type { ActionRecord } from '@plovista/core/types';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { openShop } from '../testing/openShop';
import { OrdersInWebview } from './OrdersInWebview';

const { login } = openShop();

type Row = BlockViewProps<{ title: string; loading: boolean; plovistaAction: ActionRecord }>;
const row = ({ attributes: { title, loading, plovistaAction }, onAction }: Row) => (
  <Text onPress={() => onAction?.(plovistaAction)}>{loading ? 'Loading' : title}</Text>
);

beforeAll(() => registerViews({ orders: OrdersInWebview, 'plovista/actionbar': row }));

test('the entry opens the orders on the web site for the customer who is logged in', async () => {
  await login();
  const onAction = jest.fn(async () => undefined);
  renderPage([{ name: 'orders', clientId: 'orders' }], { onAction });
  fireEvent.press(screen.getByText('Orders'));
  await screen.findByText('Loading');
  await screen.findByText('Orders');
  const url = expect.stringContaining('/account/login/multipass/');
  expect(onAction.mock.calls).toEqual([[{ action: 'OPEN_IN_WEB_VIEW', params: { title: 'Orders', url } }]]);
});

test('nothing opens when the service does not answer, and the entry can be pressed again', async () => {
  const error = jest.spyOn(console, 'error').mockImplementation(() => {});
  process.env.EXPO_PUBLIC_BACKEND_URL = 'http://localhost:1';
  const onAction = jest.fn(async () => undefined);
  renderPage([{ name: 'orders', clientId: 'orders' }], { onAction });
  fireEvent.press(screen.getByText('Orders'));
  await waitFor(() => expect(error).toHaveBeenCalled());
  await screen.findByText('Orders');
  expect(onAction).not.toHaveBeenCalled();
});
