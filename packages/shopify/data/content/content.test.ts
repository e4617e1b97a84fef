import { forgetReads } from '@plovista/core/services/sharedReads';
import { appStorageApi } from '@plovista/core/state/appStorage';
import { http } from '@plovista/platform/http';
import { openShop } from '../../testing/openShop';
import type { StorefrontResponse } from '../client/response';
import { pagesStore } from './pagesStore';

const shop = openShop();
const { client, takeSent } = shop;

it('reads the shop’s blogs and their articles, newest first', async () => {
  const [blog] = shop.records.blogs;
  const blogs = await client().posts();
  expect(blogs.data.data?.blogs.edges[0]?.node).toEqual({ id: blog?.id, title: blog?.title });
  const { data } = await client().post({ pageData: { id: blog?.id, productsLimit: 2 } });
  const articles = data.data?.blog?.articles.edges.map(({ node }) => node) ?? [];
  const newestFirst = articles.map(({ publishedAt }) => String(publishedAt)).sort();
  expect(newestFirst).toHaveLength(2);
  expect(articles.map(({ publishedAt }) => publishedAt)).toEqual(newestFirst.reverse());

  const handleArticle = blog?.articles.find(({ id }) => id === articles[0]?.id)?.handle;
  const one = await client().postByHandle({ handleBlog: blog?.handle, handleArticle });
  expect(one.data.data?.blog?.articleByHandle).toEqual(articles[0]);
});

it('reads metaobjects page by page to their end', async () => {
  const [{ type } = { type: '' }] = shop.records.metaobjects;
  const all = shop.records.metaobjects.filter((record) => record.type === type).map(({ id }) => ({ id }));
  const perPage = Math.ceil(all.length / 2);
  const pages: unknown[] = [];
  let prevRawResponse: StorefrontResponse | undefined;
  for (let page = 1; page <= 4; page++) {
    const params = { type, perPage, itemQuery: 'id' };
    const answer = await client().metaObjects(params, { page, prevRawResponse });
    pages.push(answer.data.data?.metaobjects.nodes);
    prevRawResponse = answer;
  }
  expect(pages).toEqual([all.slice(0, perPage), all.slice(perPage), [], []]);
  expect(takeSent()).toHaveLength(2);
  await expect(client().metaObjects({ type: 'unknown' })).rejects.toThrow('unknown');
});

it('keeps the pages of text that exist', async () => {
  const [{ handle, title } = { handle: '', title: '' }] = shop.records.pages;
  expect(await pagesStore.getPage(handle)).toMatchObject({ title, body: expect.any(String) });
  expect(await pagesStore.getPage(handle)).toMatchObject({ title });
  expect(takeSent()).toHaveLength(1);
  expect(await pagesStore.getPage('gone')).toBeNull();
  expect(await pagesStore.getPage('gone')).toBeNull();
  expect(takeSent()).toHaveLength(2);
});

it('knows the shop itself', async () => {
  const { data } = await client().shopDetails();
  expect(data.data?.shop).toMatchObject({ name: 'Halvorn', primaryDomain: { url: expect.any(String) } });
});

it('asks the app platform for the menu in the shopper’s language', async () => {
  appStorageApi().setState({ language: 'ar' });
  const answer = { status: 200, headers: {}, data: [{ title: 'Shirts' }] };
  const get = jest.spyOn(http, 'get').mockResolvedValue(answer);
  expect(await client().getNavigationMenu()).toEqual(answer);
  expect(get.mock.calls).toEqual([[expect.stringMatching(/\/plovista\/v1\/menu\?language=ar$/)]]);

  forgetReads();
  get.mockResolvedValue({ ...answer, data: '<h1>Bad gateway</h1>' });
  await expect(client().getNavigationMenu()).rejects.toThrow('no menu');
});
