import { registerViews, renderPage } from '@plovista/app/testing/page';
import type { BlockViewProps } from '@plovista/app/types';
import { forgetReads } from '@plovista/core/services/sharedReads';
import { simpleLocalStore } from '@plovista/platform/simpleLocalStore';
import type { ShopifyCartLine } from '@plovista/shopify/data/client/documents/types';
import { openShop } from '@plovista/shopify/testing/openShop';
import { act, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import type { TatDetail } from '../../stores/delivery/getCartProductsTat';
import { ShopifyCartLineItems } from './ShopifyCartLineItems';

const shop = openShop();

function Line({ attributes, blockData }: BlockViewProps<{ deliveryData: TatDetail | null }>) {
  const { title } = (blockData as ShopifyCartLine).merchandise.product;
  return <Text>{`${title}: ${attributes.deliveryData?.customerDeliveryDays}`}</Text>;
}

beforeAll(() => registerViews({ lines: ShopifyCartLineItems, 'shopify/cart-line-item': Line }));

const requests = () => shop.backend.requests.filter(({ url }) => url.includes('getTat'));
const openBag = (blockData: unknown) => renderPage([{ name: 'lines' }], { blockData });

test('garments hear when they arrive, and keep that when the next answer fails', async () => {
  await simpleLocalStore.save('deliveryPincode', '400050');
  const cart = await shop.fillBag('sage-irish-linen-shirt', 'home-visit');
  const { page } = openBag(cart);
  expect(await screen.findByText('Sage Irish Linen Shirt: 10')).toBeVisible();
  expect(screen.getByText('Home Visit: undefined')).toBeVisible();
  expect(requests().map(({ url, body }) => [url, JSON.parse(body).length])).toEqual([
    ['/halvorn/order-module/getTat?customerPincode=400050', 1],
  ]);

  const logged = jest.spyOn(console, 'error').mockImplementation();
  forgetReads();
  shop.backend.faults.push({ match: 'getTat', status: 500, times: 1 });
  act(() => page().setBlockData({ ...cart, lines: { nodes: [...cart.lines.nodes] } }));
  await waitFor(() => expect(logged).toHaveBeenCalled());
  expect(screen.getByText('Sage Irish Linen Shirt: 10')).toBeVisible();
  logged.mockRestore();
});

test.each([[{ '0': 'soon' }], ['soon'], [[null, 'soon', {}]]])(
  'the bag shows with an answer that can’t be read: %j',
  async (tatDetails) => {
    shop.backend.faults.push({ match: 'getTat', status: 200, body: { success: true, tatDetails } });
    openBag(await shop.fillBag('sage-irish-linen-shirt'));
    await waitFor(() => expect(requests()).toHaveLength(1));
    await act(() => new Promise((resolve) => setTimeout(resolve, 50)));
    expect(screen.getByText('Sage Irish Linen Shirt: undefined')).toBeVisible();
  },
);

test('nothing is asked for a bag without garments', async () => {
  openBag(await shop.fillBag('gift-card', 'the-outfit-membership'));
  expect(screen.getByText('Gift Card: undefined')).toBeVisible();
  await act(async () => {});
  expect(requests()).toEqual([]);
});
