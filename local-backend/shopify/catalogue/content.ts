/*
 * Builds blogs, articles, pages, policies, menus and redirects from the rows of content data and
 * resolves their fields. Blogs and pages become records up front, while policies and menus are put
 * together for each query, because their addresses need the url of the context and menu items look
 * up the shop's records. Ids are derived from handles, titles or paths, so changing one of those
 * can change the id.
 */
import { blogs, type Link, menus, pages, policies, redirects } from '../data/content';
import { gid, handleOf, numberOf, textPageId } from '../ids';
import { type PageArgs, page } from '../paging';
import type { Context } from '../shop';
import { daysFrom, moment } from '../time';
import { cut, plainText } from './fields';
import { picture } from './pictures';
import type { Article, Blog, WebPage } from './records';

export const createBlogs = (now: Date): Blog[] =>
  blogs.map(({ articles, ...row }) => {
    // The blog starts without articles because each article holds its blog, which has to exist
    // first. The two then point at each other, so neither can go through JSON.stringify as it is.
    const blog: Blog = { __typename: 'Blog', ...row, articles: [], metafields: {} };
    // daysAgo counts back from the given now: 3 means published three days before it.
    blog.articles = articles.map(({ picture: file, daysAgo, text, ...article }): Article => {
      const handle = handleOf(article.title);
      return {
        __typename: 'Article',
        id: gid('Article', numberOf(handle)),
        blog,
        handle,
        ...article,
        image: picture(file, article.title, 'wide'),
        publishedAt: moment(daysFrom(now, -daysAgo)),
        paragraphs: text,
        metafields: {},
      };
    });
    return blog;
  });

const html = (paragraphs: readonly string[]) => paragraphs.map((text) => `<p>${text}</p>`).join('');

/**
 * The first entry of a row is the title and the others are the paragraphs.
 */
export const createPages = (): WebPage[] =>
  Object.entries(pages).map(([handle, [title, ...text]]) => ({
    __typename: 'Page',
    id: textPageId(handle),
    handle,
    title,
    body: html(text),
    metafields: {},
  }));

/**
 * Gives back a resolver, since the address of the shop is known only from the context of a query.
 */
const policy =
  (name: keyof typeof policies) =>
  (_shop: unknown, _args: unknown, { url }: Context) => {
    const [title, text] = policies[name];
    const handle = handleOf(title);
    return {
      id: gid('ShopPolicy', numberOf(handle)),
      handle,
      title,
      body: html([text]),
      url: `${url}/policies/${handle}`,
    };
  };

export const policyFields = {
  privacyPolicy: policy('privacyPolicy'),
  refundPolicy: policy('refundPolicy'),
  shippingPolicy: policy('shippingPolicy'),
  termsOfService: policy('termsOfService'),
};

/** What a path of the web shop leads to, as far as menus need to know. */
function target(path: string, { shop }: Context) {
  // The slash in front makes the first part empty, so it is skipped: /products/lamp gives the
  // section products and the handle lamp.
  const [, section = '', handle = ''] = path.split('/');
  const found = {
    collections: { type: 'COLLECTION', records: shop.collections },
    products: { type: 'PRODUCT', records: shop.products },
    pages: { type: 'PAGE', records: shop.pages },
    blogs: { type: 'BLOG', records: shop.blogs },
  }[section];
  // A section outside the table is an HTTP link without a resource. A known section keeps its type
  // even when no record has the handle, and the resource is null.
  return {
    type: found?.type ?? 'HTTP',
    resource: found?.records.find((record) => record.handle === handle) ?? null,
  };
}

/**
 * Calls itself for the links below an item; one without links gets an empty list.
 */
function menuItem({ title, to, links = [] }: Link, context: Context): object {
  const { type, resource } = target(to, context);
  // Title and path make the id together, so two items that lead to the same place can still be
  // told apart.
  return {
    id: gid('MenuItem', numberOf(`${title} ${to}`)),
    title,
    url: `${context.url}${to}`,
    type,
    resource,
    resourceId: resource?.id ?? null,
    items: links.map((link) => menuItem(link, context)),
  };
}

export function menu(handle: string, context: Context) {
  // An unknown handle gives an empty row, so there is no title and the answer is null. The count
  // below covers the top level only, not the links within an item.
  const [title, ...links] = menus[handle] ?? [];
  if (!title) return null;
  const items = links.map((link) => menuItem(link, context));
  return { id: gid('Menu', numberOf(handle)), handle, title, items, itemsCount: items.length };
}

export const urlRedirects = Object.entries(redirects).map(([path, to]) => ({
  id: gid('UrlRedirect', numberOf(path)),
  path,
  target: to,
}));

const author = ({ author: name }: Article) => {
  // Only the first two words are used for the parts of the name; a single word leaves lastName
  // empty.
  const [firstName = '', lastName = ''] = name.split(' ');
  return { name, firstName, lastName, email: `${firstName.toLowerCase()}@halvorn.example` };
};

interface Cut {
  truncateAt?: number | null;
}

export const contentTypes = {
  Blog: {
    onlineStoreUrl: ({ handle }: Blog, _args: unknown, { url }: Context) => `${url}/blogs/${handle}`,
    articleByHandle: ({ articles }: Blog, { handle }: { handle: string }) =>
      articles.find((article) => article.handle === handle) ?? null,
    // Sorted before paging, so that a page holds articles that follow each other in time, whatever
    // the order of the rows.
    articles: ({ articles }: Blog, args: PageArgs) => page(inTime(articles), args),
  },
  Article: {
    author,
    authorV2: author,
    onlineStoreUrl: ({ blog, handle }: Article, _args: unknown, { url }: Context) =>
      `${url}/blogs/${blog.handle}/${handle}`,
    content: ({ paragraphs }: Article, { truncateAt }: Cut) => cut(paragraphs.join(' '), truncateAt),
    contentHtml: ({ paragraphs }: Article) => html(paragraphs),
    // The first paragraph serves as the excerpt, here as plain text and below as html.
    excerpt: ({ paragraphs }: Article, { truncateAt }: Cut) => cut(paragraphs[0] ?? '', truncateAt),
    excerptHtml: ({ paragraphs }: Article) => html(paragraphs.slice(0, 1)),
  },
  Page: {
    bodySummary: ({ body }: WebPage) => cut(plainText(body), 200),
    // The records of pages carry no dates, so the opening of the shop stands for both.
    createdAt: (_page: WebPage, _args: unknown, { shop }: Context) => shop.openedAt,
    updatedAt: (_page: WebPage, _args: unknown, { shop }: Context) => shop.openedAt,
    onlineStoreUrl: ({ handle }: WebPage, _args: unknown, { url }: Context) => `${url}/pages/${handle}`,
  },
};

/** Oldest first, as the API lists them unless it is asked to reverse. */
export const inTime = (articles: readonly Article[]) =>
  [...articles].sort((one, other) => one.publishedAt.localeCompare(other.publishedAt));
