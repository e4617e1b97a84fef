/*
 * Shows the shop's policies and the title of its newest product, each fetched by a GraphQL query
 * written here. The policies reach their inner blocks as `blockItem`; the product goes through the
 * page's state, under the name `newest`, to the note at the end.
 */
import { block, note, screen, shopBlock, title } from '../build';
import type { Page } from '../page';

/**
 * `rootPath` cuts the answer down to `shop`, so these field names are what `policy` must be called
 * with.
 */
const policies = `{
  shop {
    shippingPolicy { title body }
    refundPolicy { title body }
  }
}`;

/**
 * Newest first, and `count` is 1, so `nodes[0]` is the latest product. The note waits until
 * `pageState.newest` is there.
 */
const newest = `query Newest($count: Int!) {
  products(first: $count, sortKey: CREATED_AT, reverse: true) { nodes { title } }
}`;

/**
 * Keeps the title and the note on the same left and right edges.
 */
const inLine = { paddingLeft: 12, paddingRight: 12 };

/**
 * `policy('refundPolicy')` reads `{{blockItem.refundPolicy.title}}` and its `body`. A further
 * policy needs its field in the query too.
 */
const policy = (name: string) =>
  block('text-block', {
    blockTitle: `{{blockItem.${name}.title}}`,
    content: `{{blockItem.${name}.body}}`,
  });

/** Asks the shop's API itself for what it shows. */
export const promises: Page = () => ({
  title: 'What we promise',
  attributes: { ...screen, backgroundColor: '#FFFFFF' },
  blocks: [
    shopBlock('page-meta-graphql-query', {
      query: newest,
      variables: { count: 1 },
      pageStateName: 'newest',
    }),
    title('The small print, set large enough to read', { ...inLine, paddingTop: 28 }),
    block('shopify-graphql-query', { query: policies, rootPath: 'data.data.shop' }, [
      policy('shippingPolicy'),
      policy('refundPolicy'),
    ]),
    note('It holds for all we sell, down to the latest: {{pageState.newest.data.products.nodes[0].title}}.', {
      ...inLine,
      paddingTop: 12,
      __display: '{{Boolean(pageState.newest)}}',
    }),
  ],
});
