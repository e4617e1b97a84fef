/*
 * Renders the page of an order against the shop that `openShop` sets up, and checks how garments
 * on trial are shown and confirmed. The blocks and templates are registered once; the plug-in's
 * settings and the answer to alerts are set anew for each test. A test reads its order through the
 * shop's client, renders the page with it, and then looks at the screen or at the requests that
 * the backend has kept. Odd or failing answers are queued in the backend's `faults`.
 */
import { registerTable, renderBlock, renderPage } from '@plovista/app/testing/page';
import { appPluginStoreApi } from '@plovista/core/plugins/store';
import { markFromOutside } from '@plovista/core/template/outside';
import { shop as shopSettings } from '@plovista/platform/shop';
import { registerTemplateFunctions } from '@plovista/shopify/data/format/templateFunctions';
import { openShop } from '@plovista/shopify/testing/openShop';
import { MessageView } from '@plovista/ui/base/message/MessageView';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Alert } from 'react-native';
import { orderPages } from '../pages/orderPages';
import { activateOrders } from './activateOrders';
import { HvnOrderDetailHeader } from './HvnOrderDetailHeader';
import { orderBlocks } from './orderBlocks';

const shop = openShop();
const id = `halvorn-${shopSettings.projectId}`;

beforeAll(() => {
  registerTemplateFunctions();
  registerTable(orderBlocks);
  activateOrders();
});
beforeEach(() => {
  const { url, token } = shopSettings.retailer;
  const settings = { order_product_status_domain_url: url, order_product_status_token: token };
  appPluginStoreApi()
    .getState()
    .setPlugins({ [id]: { id, settings } });
  // Answers an alert at once by pressing its second button, so a question put by `Alert.alert`
  // holds no test up. An alert with fewer than two buttons stays unanswered.
  jest.spyOn(Alert, 'alert').mockImplementation((_title, _message, buttons) => buttons?.[1]?.onPress?.());
});

/** Two equal shirts and a pair of trousers, sent to be tried on. */
async function openTrial() {
  const order = shop.records.orders.find(({ onTrial }) => onTrial);
  const { data } = await shop.client().orderById({ orderId: order?.id });
  renderPage({ ...orderPages.orderDetail }, { blockData: data.data });
  fireEvent.press(await screen.findByRole('button', { name: 'Confirm Fit' }));
}

/**
 * Finding the button by its whole caption also checks the count in it: with another number of
 * garments ticked, `getByRole` throws.
 */
const confirm = (caption: string) => fireEvent.press(screen.getByRole('button', { name: caption }));
const sent = () => shop.backend.requests.filter(({ url }) => url.includes('confirmTrial'));

test('of two equal garments on trial the one is confirmed that was ticked', async () => {
  await openTrial();
  expect(screen.getAllByText(/TRIAL/)).toHaveLength(3);
  // The second of the two equal shirts is ticked, not the first, so a match by SKU alone would
  // confirm the wrong one.
  const [, second] = screen.getAllByRole('checkbox');
  if (second) fireEvent.press(second);
  expect(screen.getAllByRole('checkbox', { checked: true })).toHaveLength(1);

  confirm('Confirm Fit (1 of 3 Products)');
  await waitFor(() => expect(screen.getAllByText(/• FIT CONFIRMED/)).toHaveLength(1));
  // The pattern finds both labels in the order of the page, so index 1 is still the second shirt.
  expect(screen.getAllByText(/TRIAL|FIT CONFIRMED/)[1]).toHaveTextContent(/FIT CONFIRMED/);
  expect(Alert.alert).toHaveBeenCalledWith('', 'Confirm Fit for 1 Product ?', expect.anything(), {
    cancelable: true,
  });
  const [request] = sent();
  // The "#" of the order's name has to go as %23; a bare one would start the fragment of the URL
  // and would not reach the server.
  expect(request?.url).toMatch(/\?remoteOrderNumber=%23\d+$/);
  expect(JSON.parse(request?.body ?? '')).toHaveLength(1);
});

test('garments whose fit could not be confirmed stay on trial, and the shopper hears of it', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const tell = jest.spyOn(MessageView, 'success').mockImplementation(() => {});
  // Set before the page opens, but it matches only the request that confirms, so the garments
  // still load as being on trial.
  shop.backend.faults.push({ match: 'confirmTrial', status: 500, times: 1 });
  await openTrial();
  const [, , trousers] = screen.getAllByRole('checkbox');
  if (trousers) fireEvent.press(trousers);
  confirm('Confirm Fit (1 of 3 Products)');
  await waitFor(() => expect(tell).toHaveBeenCalledWith({ title: 'Something went wrong, please try again' }));
  expect(screen.queryByText(/FIT CONFIRMED/)).toBeNull();
});

test('an order shows what can be read of its garments’ state', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const order = shop.records.orders.find(({ onTrial }) => onTrial);
  const sku = order?.lines[0]?.variant.sku;
  // Text is expected for `status`, `message` and `hexCode`, and a list for `customizedAttributes`;
  // here each is of another kind.
  const odd = {
    sku,
    status: { is: 'SHIPPED' },
    message: 7,
    hexCode: [],
    isTrial: true,
    customizedAttributes: 'x',
  };
  // Two entries are no records at all. The last has a status that can be read beside a message
  // that can't, so CUTTING must show even so.
  const body = { success: true, data: [odd, null, 'SHIPPED', { ...odd, status: 'CUTTING', message: {} }] };
  const { data } = await shop.client().orderById({ orderId: order?.id });
  // Queued after the order is read, because dividing an order into garments asks for
  // `ProductStatus` as well; the odd answer is meant for the page.
  shop.backend.faults.push({ match: 'ProductStatus', status: 200, body });
  renderPage({ ...orderPages.orderDetail }, { blockData: data.data });
  await screen.findByText(/CUTTING/);
  expect(screen.getAllByText(/QTY: 1/)).toHaveLength(3);
  expect(screen.getByRole('button', { name: 'Raise a Request' })).toBeVisible();
});

// The second name is that of `onlineStore`, which marks orders of the web shop and the app; for it
// the header names no store.
test.each([
  ['Halvorn Khan Market', true],
  ['Ririz Uzeviz', false],
])('an order of %s says so: %s', (store, isNamed) => {
  renderBlock(HvnOrderDetailHeader, {
    attributes: { orderId: '#1042', orderDate: 'May 2' },
    pageState: { _orderStatusCustonAPI: [{ store }] },
  });
  expect(screen.queryByText(`Store: ${store}`) !== null).toBe(isNamed);
});

test('a page that a push message brings does not say who is asked for the state of garments', async () => {
  const order = shop.records.orders.find(({ onTrial }) => onTrial);
  const { data } = await shop.client().orderById({ orderId: order?.id });
  const asked = () => shop.backend.requests.filter(({ url }) => url.includes('ProductStatus')).length;
  // Counted once the order has been read, so that only a request made by the page can change the
  // number.
  const before = asked();
  const pluginSettings = { order_product_status_domain_url: 'https://elsewhere.example' };
  const block = { name: 'plovista/confirm-fit-widget', attributes: { pluginSettings } };
  renderPage(markFromOutside([block]), { blockData: data.data });
  await screen.findByRole('button', { name: 'Raise a Request' });
  // Leaves time for a late request; without the wait the count could be compared before one was
  // made.
  await act(() => new Promise((resolve) => setTimeout(resolve, 100)));
  expect(asked()).toBe(before);
});
