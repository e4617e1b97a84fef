import type { Article, Blog, BlogConnection, Page } from '@shopify/hydrogen-react/storefront-api-types';
import { query } from '../client/operation';
import type { StorefrontClient } from '../client/StorefrontClient';
import { idOrHandle, leaves, originalUrl } from '../fields/common';
import { variable } from '../fields/fieldTree';

/** Older pages hand their parameters over as the page's data. */
type OrPageData<Params> = Params & { pageData?: Params };

const articleFields = () => ({
  ...leaves('onlineStoreUrl', 'id', 'title', 'publishedAt', 'excerptHtml', 'contentHtml'),
  author: leaves('name'),
  image: { src: originalUrl() },
});

/** The shop's blogs. */
async function posts(client: StorefrontClient, params: OrPageData<{ productsLimit?: number }> = {}) {
  const { productsLimit } = params.pageData ?? params;
  const first = variable('Int', Number(productsLimit) || 100);
  const fields = { blogs: { __args: { first }, edges: { node: leaves('id', 'title') } } };
  return client.gqlQuery<{ blogs: Pick<BlogConnection, 'edges'> }>(query({ fields }));
}

/** The articles of a blog, newest first. */
async function post(
  client: StorefrontClient,
  params: OrPageData<{ id?: string; productsLimit?: number }> = {},
) {
  const { id, productsLimit } = params.pageData ?? params;
  const first = variable('Int', Number(productsLimit) || 100);
  const fields = {
    blog: {
      __args: { id: variable('ID', id) },
      id: true,
      articles: { __args: { first, reverse: true }, edges: { node: articleFields() } },
    },
  };
  return client.gqlQuery<{ blog: Pick<Blog, 'id' | 'articles'> | null }>(query({ fields }));
}

async function postByHandle(
  client: StorefrontClient,
  params: OrPageData<{ handleBlog?: string; handleArticle?: string }> = {},
) {
  const { handleBlog, handleArticle } = params.pageData ?? params;
  const fields = {
    blog: {
      __args: { handle: variable('String', handleBlog) },
      ...leaves('id', 'title'),
      articleByHandle: { __args: { handle: variable('String!', handleArticle) }, ...articleFields() },
    },
  };
  return client.gqlQuery<{ blog: (Pick<Blog, 'id' | 'title'> & { articleByHandle: Article | null }) | null }>(
    query({ fields }),
  );
}

export type ContentPage = Pick<Page, 'id' | 'handle' | 'title' | 'body' | 'bodySummary' | 'onlineStoreUrl'>;

async function page(client: StorefrontClient, { id, handle }: { id?: string; handle?: string } = {}) {
  const fields = {
    page: {
      __args: idOrHandle(id, handle),
      ...leaves('id', 'handle', 'title', 'body', 'bodySummary', 'onlineStoreUrl'),
    },
  };
  return client.gqlQuery<{ page: ContentPage | null }>(query({ fields }));
}

export const articleMethods = { posts, post, postByHandle, page };
