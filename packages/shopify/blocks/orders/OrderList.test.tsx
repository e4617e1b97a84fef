import { ErrorBlock } from '@plovista/app/blocks/ErrorBlock';
import { registerViews, renderBlock } from '@plovista/app/testing/page';
import type { BlockViewProps } from '@plovista/app/types';
import { FlashList } from '@shopify/flash-list';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { openShop } from '../../testing/openShop';
import { OrderList } from './OrderList';

const shop = openShop();

const Card = ({ attributes }: BlockViewProps<{ orderId?: string; note?: string }>) => (
  <Text>{`${attributes.orderId} ${attributes.note}`}</Text>
);
registerViews({ 'shopify/order-card': Card, 'plovista/error-block': ErrorBlock });

it('shows a card for each order, and loads the next ones at the end of the list', async () => {
  await shop.login();
  renderBlock((props) => <OrderList {...props} ordersLimit={2} />, { attributes: { note: 'today' } });
  expect(await screen.findByText('#1005 today')).toBeOnTheScreen();
  const list = () => screen.UNSAFE_getByType(FlashList).props;
  const scrollToEnd = () => act(async () => list().onEndReached?.());
  await waitFor(async () => {
    await scrollToEnd();
    expect(list().data).toHaveLength(5);
  });
  await scrollToEnd();
  expect(shop.takeSent()).toHaveLength(3);
});

it('says that there is nothing only when the shop has said so', async () => {
  await shop.login();
  shop.backend.faults.push({ match: 'graphql', status: 503, times: 1 });
  renderBlock((props) => <OrderList {...props} beforeOrderRender={() => []} />);
  fireEvent.press(await screen.findByText('RETRY'));
  expect(await screen.findByText('No Items')).toBeOnTheScreen();
  expect(screen.queryByText('Something went wrong')).toBeNull();
});

it('has nothing for a guest', async () => {
  renderBlock(OrderList);
  expect(await screen.findByText('No Items')).toBeOnTheScreen();
});
