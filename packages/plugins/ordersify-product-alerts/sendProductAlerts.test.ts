/*
 * Runs the action in a test shop with `http.post` spied on, and checks the returned status, the
 * request body and the messages that the shopper sees. The four requests build on each other: the
 * first two are made logged out, the last two after the login.
 */
import { http } from '@plovista/platform/http';
import { openShop } from '@plovista/shopify/testing/openShop';
import { sendProductAlerts } from './sendProductAlerts';

const shop = openShop({ SEND_PRODUCT_ALERTS: sendProductAlerts });
const post = jest.spyOn(http, 'post');

const variant = (id: number) => ({
  node: { id: `gid://shopify/ProductVariant/${id}`, title: 'M', price: { amount: '750.00' } },
});
const node = { id: 'gid://shopify/Product/1', title: 'Polo', variants: { edges: [variant(2), variant(3)] } };
/**
 * The page shows variant 3 while the product lists 2 first, so a `variant_id` of 3 proves that the
 * chosen variant wins.
 */
const page = { blockData: { node }, variant: variant(3) };
const ask = (params = {}) => shop.run({ action: 'SEND_PRODUCT_ALERTS', params }, page);

test('the shop hears who waits for what, and the shopper if it does not', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  post.mockClear();
  expect(await ask()).toEqual({ status: 'fail' });
  expect(post).not.toHaveBeenCalled();

  post.mockResolvedValueOnce({ status: 200, headers: {}, data: {} });
  expect(await ask({ email: 'mira@halvorn.example' })).toEqual({ status: 'success' });
  expect(post.mock.lastCall?.[1]).toMatchObject({
    product_id: 1,
    variant_id: 3,
    variant_price: 750,
    email: 'mira@halvorn.example',
  });

  // From here no address is passed, so it has to come from the logged-in user.
  await shop.login();
  post.mockRejectedValueOnce(new Error('offline'));
  expect(await ask()).toEqual({ status: 'fail' });
  expect(post.mock.lastCall?.[1]).toMatchObject({ email: 'arjun@halvorn.example' });
  // Status 200 alone is not success.
  post.mockResolvedValueOnce({ status: 200, headers: {}, data: { success: false } });
  expect(await ask()).toEqual({ status: 'fail' });
  const failure = 'Something went wrong';
  expect(shop.messages()).toEqual(['Please enter your email', failure, failure]);
});
