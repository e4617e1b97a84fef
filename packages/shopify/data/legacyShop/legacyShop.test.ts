import { http } from '@plovista/platform/http';
import { ShopifyDataSource } from '../ShopifyDataSource';

it('asks the older shop where it stands', async () => {
  const client = new ShopifyDataSource({ baseUrl: 'https://store.example' });
  const answer = { status: 200, headers: {}, data: [] };
  const get = jest.spyOn(http, 'get').mockResolvedValue(answer);
  const post = jest.spyOn(http, 'post').mockResolvedValue(answer);

  await client.productsByTag('linen & silk');
  await client.tabbedCategories();
  await client.categories();
  const api = 'https://store.example/api/2025-01/graphql.json';
  expect(get.mock.calls.map(([url]) => url)).toEqual([
    `${api}/products?tag=linen+%26+silk`,
    `${api}/products/tabbed/categories`,
    'https://store.example/wp-json/wp/v2/categories',
  ]);

  await client.addToCart({ id: 7, note: null, day: new Date(0) });
  const [url, form] = post.mock.calls[0] ?? [];
  expect(url).toBe(`${api}/cart/add`);
  expect([...(form as FormData).entries()]).toEqual([
    ['id', '7'],
    ['note', ''],
    ['day', '1970-01-01T00:00:00.000Z'],
  ]);
});
