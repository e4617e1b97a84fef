/*
 * Runs the plug-in against the local backend, from a viewed product to the recommendations on the
 * screen, and then with the service failing. The session's id links the steps: the first call
 * obtains and stores it, and later calls read it from the store. The tests therefore count the
 * requests as well as look at the screen.
 */
import { registerTable, registerViews, renderPage } from '@plovista/app/testing/page';
import type { BlockViewProps } from '@plovista/app/types';
import { emitEvent } from '@plovista/core/hooks/events';
import type { BlockTable } from '@plovista/core/types';
import { simpleLocalStore } from '@plovista/platform/simpleLocalStore';
import { readProduct } from '@plovista/shopify/data/catalogue/productRecord';
import { openShop } from '@plovista/shopify/testing/openShop';
import { act, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { nostoToken } from '../../../local-backend/nosto';
import { nosto } from './nosto';

const shop = openShop();

/**
 * Stands in for the product card and shows just the title, so a product can be found by its text.
 */
const Card = ({ blockData }: BlockViewProps) => <Text>{readProduct(blockData)?.node.title}</Text>;

beforeAll(() => {
  registerViews({ 'plovista/product-grid-item': Card });
  registerTable(nosto.blocks as BlockTable);
});
// The id outlives a test in the store; left there, it would spare the next one the request for a
// new session.
beforeEach(() => simpleLocalStore.delete('nosto_session_id'));

const asked = () => shop.backend.requests.filter(({ url }) => url.startsWith('/nosto'));
const showBlock = () =>
  renderPage([{ name: 'nosto/nosto-product-recommendation', attributes: { title: 'For you' } }]);

test('one session learns what the shopper looks at, and gets recommendations by it', async () => {
  nosto.activate({ id: nosto.id, settings: { auth_token: nostoToken } });
  const { product } = shop.variantOf('silk-knit-tie');
  emitEvent('view_product', { product: { id: product.id }, pageId: 'productDetail' });
  // With nothing stored, a viewed product costs two requests, one for the session and one for the
  // event. Waiting for both means the block starts with the id already stored.
  await waitFor(() => expect(asked()).toHaveLength(2));
  showBlock();
  await screen.findByText('Linen Pocket Square');
  screen.getByText('For you');
  // The block has found the stored id, so no second session was opened.
  expect(asked().filter(({ body }) => body.includes('newSession'))).toHaveLength(1);
});

test('nothing shows while the service fails', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  shop.backend.faults.push({ match: '/nosto', status: 503 });
  showBlock();
  // The title is also absent before anything has been asked, so the check must wait for a request
  // first.
  await waitFor(() => expect(asked().length).toBeGreaterThan(0));
  // Gives the failed answer time to reach the block, within `act` so that its updates are applied.
  await act(() => new Promise((resolve) => setTimeout(resolve, 50)));
  expect(screen.queryByText('For you')).toBeNull();
  // A failed call stores no id, which leaves a later one free to ask again.
  expect(await simpleLocalStore.get('nosto_session_id')).toBeNull();
});
