import { renderHookOnPage } from '@plovista/app/testing/onPage';
import { usePageDataSource } from '@plovista/core/dataSources/usePageDataSource';
import { act, waitFor } from '@testing-library/react-native';
import { forgetCustomer } from '../../actions/session/forgetCustomer';
import { openShop } from '../../testing/openShop';
import type { ShopifyCart } from '../client/documents/types';
import { defaultPageMetadata } from './defaultPageMetadata';

const shop = openShop();

const openBag = () =>
  renderHookOnPage(() => usePageDataSource({ dataSource: defaultPageMetadata.cartPageCheckout?.dataSource }));

test('the bag shows before the shop has answered, and never to the next customer', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const titles = ({ blockData }: { blockData: unknown }) =>
    (blockData as ShopifyCart).lines.nodes.map(({ merchandise }) => merchandise.product.title);
  await shop.login();
  await shop.fillBag('silk-knit-tie');
  const { faults } = shop.backend;
  const isDown = { match: '/shopify/', sent: 'query CurrentCart', status: 503 };
  faults.push(isDown);
  const { page, result } = openBag();
  /** As it does when the page comes into sight again. */
  const read = () => act(() => result.current[1]());
  await waitFor(() => expect(titles(page())).toEqual(['Silk Knit Tie']));
  await waitFor(() => expect(page()).toMatchObject({ isBlockDataOld: true, blockDataSourceLoading: false }));
  faults.length = 0;
  read();
  await waitFor(() => expect(page().isBlockDataOld).toBe(false));

  faults.push(isDown);
  await act(async () => {
    forgetCustomer();
    await shop.login('kabir@halvorn.example', 'first-fitting');
    await shop.fillBag('navy-pique-polo');
  });
  read();
  expect(titles(page())).toEqual(['Navy Piqué Polo']);
});
