import { block, demoBlock, screen, shopBlock } from '../../build';
import type { Page } from '../../page';
import { example } from '../showcase/example';

const white = { ...screen, backgroundColor: '#FFFFFF' };

export const filters: Page = () => ({
  title: 'Filters and quantities',
  attributes: white,
  blocks: [
    block('quick-filters', {}),
    block('frequently-used-filters', { themeColor: '#27445D' }),
    example('How many', block('product-counter', { title: 'Quantity', max_value: '3' })),
  ],
});

export const bag: Page = ({ picture }) => ({
  title: 'A bag',
  attributes: white,
  blocks: [demoBlock('gallery-bag', { picture: picture('jacket', { width: 200, height: 240 }).url })],
});

export const emptyBag: Page = () => ({
  title: 'An empty bag',
  attributes: white,
  blocks: [
    shopBlock('empty-block', {
      type: 'empty-cart',
      title: 'Your Cart is Empty',
      description: 'Start shopping today and fill your cart with your favorite products.',
    }),
  ],
});

export const nothingFound: Page = () => ({
  title: 'Nothing found',
  attributes: white,
  blocks: [
    shopBlock('empty-block', {
      type: 'not-found',
      title: 'Page Not Found',
      description: 'It may have moved.',
    }),
  ],
});

const kinds = ['Shirts', 'Trousers', 'Suits'];
const cloths = ['Linen', 'Cotton', 'Wool', 'Silk', 'Flannel', 'Twill', 'Poplin', 'Tweed', 'Denim', 'Piqué'];

const leaf = (title: string) => ({
  title,
  nodes: [],
  action: { type: 'OPEN_COLLECTION', params: { handle: 'linen' } },
});

/** The menu that a drawer shows. */
export const menu: Page = ({ picture }) => ({
  title: 'A menu with levels',
  attributes: white,
  blocks: [
    demoBlock('gallery-menu', {
      items: [
        { title: 'Wardrobe', type: 'title', fontColor: '#A8694C' },
        ...kinds.map((title) => ({
          title,
          icon: picture('shirt', { width: 60, height: 60 }).url,
          nodes: [
            { title: `${title} by cloth`, nodes: cloths.map(leaf) },
            { ...leaf('New'), badge: true, badgeText: '12', dotIndicator: true },
            leaf(`${title} with a name that is longer than any line of a phone`),
          ],
        })),
        { title: 'The house', type: 'title' },
        { title: 'Only closes the menu' },
        ...cloths.map(leaf),
      ],
    }),
  ],
});
