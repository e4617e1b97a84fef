/*
 * Builds the page of one product and the page of its pictures. The product page mixes demo blocks
 * with panels whose templates read the chosen variant from `pageState` and the product from
 * `blockItem`. The buy bar sits in the sticky footer, outside the scrolled blocks, and the `empty`
 * variant swaps in the blocks of `missing`.
 */
import { block, demoBlock, link, openPage, panel, paragraph, screen, space, subtitle } from '../../build';
import type { Page } from '../../page';
import { shippingNote } from '../../reusable/shippingNote';
import { missing } from './missing';

/**
 * Kept without braces so that it fits inside `Boolean(…)` as well as in a template of its own.
 */
const description = 'blockItem.node.description';
/**
 * Compares with `false` on purpose: while no variant is known the value is undefined, which counts
 * as in stock, and the counter shows.
 */
const isInStock = '{{ pageState.variant?.node?.availableForSale !== false }}';

export const product: Page = (desk) => ({
  title: ' ',
  attributes: { ...screen, backgroundColor: '#FFFFFF', loadingLayout: 'product-detail' },
  blocks: [
    block('ShopifyVariationListner', {}),
    demoBlock('product-pictures'),
    demoBlock('product-facts'),
    demoBlock('product-options'),
    panel(
      { paddingTop: 4, paddingLeft: 8, paddingRight: 8, __display: isInStock },
      block('product-counter', { title: 'Quantity' }),
    ),
    panel(
      { __display: `{{ Boolean(${description}) }}` },
      subtitle('About it'),
      paragraph(`{{${description}}}`),
      link('Which size am I?', openPage('size-guide', 'Size guide')),
    ),
    ...(shippingNote(desk).blocks ?? []),
    subtitle('Goes well with it'),
    demoBlock('product-row'),
    space(12),
  ],
  stickyFooter: { blocks: [demoBlock('buy-bar')] },
  pageVariants: {
    // The app shows it for a product that the shop does not know.
    empty: {
      attributes: screen,
      blocks: missing('We no longer make this one', 'Perhaps its successor fits even better.'),
    },
  },
});

/** The pictures of a product, as large as the screen allows. */
export const pictures: Page = () => ({
  title: ' ',
  attributes: screen,
  blocks: [
    block('repeat-item', { data: '{{currentAction.params.images}}' }, [
      block('banner', { image: { url: '{{blockItem.uri}}' }, thumbnail_meta: '{{blockItem}}' }),
    ]),
  ],
});
