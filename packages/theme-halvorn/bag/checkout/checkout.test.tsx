import { registerViews, renderPage } from '@plovista/app/testing/page';
import { addFilter } from '@plovista/core/hooks/bus';
import { cartActions } from '@plovista/shopify/actions/cart/cartActions';
import { getCart } from '@plovista/shopify/data/cart/stored/storedCart';
import type { ShopifyCart } from '@plovista/shopify/data/client/documents/types';
import { shopConfig } from '@plovista/shopify/data/shop/shopConfig';
import { openShop } from '@plovista/shopify/testing/openShop';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { setSettings } from '../../settings';
import { HvnCheckoutButton } from './HvnCheckoutButton';
import { QtyAndTotal } from './QtyAndTotal';

const shop = openShop();

const logged = jest.spyOn(console, 'error').mockImplementation();

beforeAll(() => {
  registerViews({ checkout: HvnCheckoutButton, summary: QtyAndTotal });
  shopConfig.set({ shop: { moneyFormat: '₹ {{amount}}' } });
});

const checkout = jest.fn();
const openBag = (cart: ShopifyCart) =>
  renderPage([{ name: 'checkout', attributes: { plovistaAction: { action: 'START_CHECKOUT' } } }], {
    blockData: cart,
    actions: { ...cartActions, START_CHECKOUT: checkout },
  });
const button = () => screen.getByRole('button', { name: /PROCEED TO CHECKOUT/ });

test('however often it is pressed, one checkout starts, and the button is free when that fails', async () => {
  let fail = (_: Error) => {};
  checkout.mockImplementation(
    () =>
      new Promise((_, reject) => {
        fail = reject;
      }),
  );
  openBag(await shop.fillBag('navy-pique-polo', 'silk-knit-tie'));
  expect(button()).toHaveTextContent('2 ITEMSPROCEED TO CHECKOUT');
  fireEvent.press(button());
  fireEvent.press(button());
  expect(button()).toBeBusy();
  expect(checkout).not.toHaveBeenCalled();
  await waitFor(() => expect(checkout).toHaveBeenCalledTimes(1));
  expect(button()).toBeBusy();
  fail(new Error('No answer'));
  await waitFor(() => expect(button()).not.toBeBusy());
  expect(checkout).toHaveBeenCalledTimes(1);
  expect(logged).toHaveBeenCalledTimes(1);
});

test('what another phone has taken out since the bag was opened is not checked out', async () => {
  checkout.mockReset();
  const cart = await shop.fillBag('navy-pique-polo', 'silk-knit-tie');
  openBag(cart);
  shop.records.carts.get(cart.id)?.lines.pop();
  const now = Date.now;
  const clock = jest.spyOn(Date, 'now').mockImplementation(() => now() + 10_000);
  fireEvent.press(button());
  await waitFor(() => expect(checkout).toHaveBeenCalledTimes(1));
  clock.mockRestore();
  expect(getCart()?.lines.nodes).toHaveLength(1);
});

test('what costs more than the shopper has seen is not checked out without a word', async () => {
  checkout.mockReset();
  openBag(await shop.fillBag('silk-knit-tie'));
  for (const variant of shop.records.products.flatMap(({ variants }) => variants)) variant.price += 810;
  const now = Date.now;
  const clock = jest.spyOn(Date, 'now').mockImplementation(() => now() + 10_000);
  fireEvent.press(button());
  await waitFor(() => expect(shop.messages()).toEqual(['The prices in your bag have changed']));
  await waitFor(() => expect(button()).not.toBeBusy());
  expect(checkout).not.toHaveBeenCalled();
  clock.mockRestore();
});

test('a bag in which all has sold out has no way to the checkout until that is back, and was added again', async () => {
  await shop.fillBag('navy-pique-polo');
  await shop.sellOut('navy-pique-polo');
  const { page } = openBag(getCart() as ShopifyCart);
  expect(screen.getByRole('button', { name: /OUT OF STOCK/ })).toBeDisabled();
  shop.variantOf('navy-pique-polo').stock = 5;
  await shop.client().cartById(getCart()?.id ?? '');
  act(() => page().setBlockData(getCart()));
  fireEvent.press(screen.getByRole('button', { name: 'BACK IN STOCK, ADD AGAIN' }));
  await waitFor(() => expect(getCart()?.totalQuantity).toBe(1));
  act(() => page().setBlockData(getCart()));
  await waitFor(() => expect(button()).toBeEnabled());
});

test('friends and family can check out only without a membership', async () => {
  shop.customer().metafields = { 'custom.tags': 'membership, FNF' };
  await shop.login();
  const cart = await shop.fillBag('the-outfit-membership', 'navy-pique-polo');
  const { page } = openBag(cart);
  await waitFor(() => expect(button()).toBeDisabled());
  const garments = cart.lines.nodes.filter(
    ({ merchandise }) => merchandise.product.productType !== 'membership',
  );
  act(() => page().setBlockData({ ...cart, lines: { nodes: garments } }));
  await waitFor(() => expect(button()).toBeEnabled());
});

test('a membership is paid only once the shop has told that the customer may have one', async () => {
  checkout.mockReset();
  await shop.login('leela@halvorn.example', 'cousin-of-the-tailor');
  const cart = await shop.fillBag('the-outfit-membership', 'navy-pique-polo');
  shop.backend.faults.push({ match: 'graphql', sent: 'metafields(identifiers', status: 500 });
  openBag(cart);
  fireEvent.press(button());
  await waitFor(() => expect(shop.messages()).toEqual(['Something went wrong']));
  await waitFor(() => expect(button()).toBeEnabled());

  shop.backend.faults.length = 0;
  await act(() => new Promise((resolve) => setTimeout(resolve, 2000)));
  fireEvent.press(button());
  await waitFor(() => expect(button()).toBeDisabled());
  await waitFor(() => expect(button()).not.toBeBusy());
  expect(checkout).not.toHaveBeenCalled();
});

test('the summary tells the total as it is charged, and how it can be paid', async () => {
  setSettings({ payment_methods: [{ image: { url: 'https://shop.example/card.jpg' }, width: '36' }, null] });
  const cart = await shop.fillBag('navy-pique-polo', 'silk-knit-tie');
  const estimatedCost = { ...cart.estimatedCost, totalAmount: { amount: '2499.5', currencyCode: 'INR' } };
  addFilter('cart-shows-decimals', 'test', () => true);
  renderPage([{ name: 'summary' }], { blockData: { ...cart, estimatedCost } });
  expect(screen.getByText('Total : ₹2499.50')).toBeVisible();
  expect(screen.getByText('Quantity : 2')).toBeVisible();
});
