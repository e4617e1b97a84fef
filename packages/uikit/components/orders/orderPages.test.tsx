import { renderBlock } from '@plovista/app/testing/page';
import type { BlockViewProps } from '@plovista/app/types';
import { addFilter, defaultHooks } from '@plovista/core/hooks/bus';
import { isFromOutside } from '@plovista/core/template/outside';
import { KitTheme } from '@plovista/ui/testing/KitTheme';
import { fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { OrderDetail } from './OrderDetail';
import { OrderDetailHeader } from './OrderDetailHeader';

const buttons = () => screen.queryAllByRole('button').map(({ props }) => props.accessibilityLabel);

test('the first parcel is followed where plug-ins say, and what they offer stands below', () => {
  const Offer = ({ attributes }: Pick<BlockViewProps<{ orderId?: string }>, 'attributes'>) => (
    <Text>{`Return ${attributes.orderId}`}</Text>
  );
  addFilter('plovista-order-detail-footer', 'test', (items) => [...items, Offer]);
  addFilter(
    'shopify-order-track-url',
    'test',
    (url, { order }) => `${url}?of=${(order as { id: string }).id}`,
  );
  const trackingInfo = [{ number: '7', url: 'https://carrier.example/7' }, { number: '8' }];
  const { dispatched } = renderBlock(OrderDetailHeader, {
    wrapper: KitTheme,
    blockData: { node: { id: 'A' } },
    attributes: { orderId: '9', orderFulfillment: [{ trackingInfo }] },
  });
  fireEvent.press(screen.getByRole('button', { name: 'Track order - #7' }));
  const params = { url: 'https://carrier.example/7?of=A', orderId: '9' };
  expect(dispatched).toMatchObject([{ type: 'TRACK_ORDER', params }]);
  expect(isFromOutside(dispatched[0])).toBe(true);
  expect(screen.getByText('Return 9')).toBeOnTheScreen();
  for (const hook of ['plovista-order-detail-footer', 'shopify-order-track-url'])
    defaultHooks.removeFilter(hook, 'test');
});

test.each([undefined, [], [{ trackingInfo: null }], [{ trackingInfo: [{ url: 'https://x.example' }] }]])(
  'nothing can be followed without a number: %j',
  (orderFulfillment) => {
    renderBlock(OrderDetailHeader, { wrapper: KitTheme, attributes: { orderFulfillment } });
    expect(buttons()).toEqual([]);
  },
);

test.each([
  ['Refunded', ['Order Again']],
  ['Pending payment', ['Complete Order', 'Cancel Order']],
  ['On hold', []],
  ['constructor', []],
])('an order that is "%s" offers %j', (status, offered) => {
  renderBlock(OrderDetail, { wrapper: KitTheme, attributes: { status } });
  // After them come the invoice and the way on.
  expect(buttons().slice(0, -2)).toEqual(offered);
});
