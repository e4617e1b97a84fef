import { addFilter, defaultHooks } from '@plovista/core/hooks/bus';
import { openShop } from '../../testing/openShop';
import type { StorefrontResponse } from '../client/response';

const { client, login, takeSent } = openShop();

interface Edge {
  node: { orderNumber: number };
}

const edgesOf = ({ data }: StorefrontResponse) =>
  (data.data as { customer: { orders: { edges: Edge[] } } }).customer.orders.edges;

const numbersOf = (answer: StorefrontResponse) => edgesOf(answer).map(({ node }) => node.orderNumber);

/** Asks for pages as a list does, two past the end. */
async function readPages(accessToken: string, ordersLimit: number | undefined, count: number) {
  const pages: number[][] = [];
  let prevRawResponse: StorefrontResponse | undefined;
  for (let page = 1; page <= count; page++) {
    prevRawResponse = await client().orders({ accessToken, ordersLimit }, { page, prevRawResponse });
    pages.push(numbersOf(prevRawResponse));
  }
  return pages;
}

afterEach(() => void defaultHooks.removeFilter('shopify-orders-response', 'test'));

it('lists orders from the newest to the oldest, and ends there', async () => {
  const accessToken = await login();
  const [all = []] = await readPages(accessToken, undefined, 1);
  expect(takeSent()[0]?.variables).toMatchObject({ first: 100 });
  expect(all).toHaveLength(5);
  expect(all).toEqual([...all].sort((a, b) => b - a));

  const pages = await readPages(accessToken, 2, 5);
  expect(pages).toEqual([all.slice(0, 2), all.slice(2, 4), all.slice(4), [], []]);
  expect(takeSent()).toHaveLength(3);
});

it('goes on behind a page that a plug-in has emptied', async () => {
  const accessToken = await login();
  addFilter('shopify-orders-response', 'test', async (pending, { page }) => {
    const response = await pending;
    if (page === 1) edgesOf(response).length = 0;
    return response;
  });
  const pages = await readPages(accessToken, 3, 2);
  expect(pages.map(({ length }) => length)).toEqual([0, 2]);
});

it('reads one order, as plug-ins complete it', async () => {
  const accessToken = await login();
  const recent = await client().recentOrder({ pageData: { accessToken } });
  const newest = recent.data.data?.customer?.orders.edges[0]?.node;
  const complete = jest.fn(async (order) => ({ ...order, stage: 'sewing' }));
  addFilter('shopify-order-item-response', 'test', complete);

  const { data } = await client().orderById({ orderId: newest?.id });
  expect(data.data?.node).toMatchObject({
    name: newest?.name,
    email: 'arjun@halvorn.example',
    stage: 'sewing',
  });
  const unknown = await client().orderById({ orderId: 'gid://shopify/Order/1' });
  expect(unknown.data).toEqual({ data: { node: null } });
  expect(complete).toHaveBeenCalledTimes(1);
});
