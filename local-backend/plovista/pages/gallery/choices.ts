/*
 * Gathers sample pages for choosing and buying: filters and a quantity counter, a filled and an
 * empty bag, a page for nothing found, and a menu with levels. The data is written in place and
 * includes edge cases, such as values that count 0, a very long label and a menu entry without an
 * action. Small helpers fill in the common fields of filter values and menu entries.
 */
import { block, demoBlock, screen, shopBlock } from '../../build';
import type { Page } from '../../page';
import { example } from '../showcase/example';

/**
 * `screen` is spread first, so that the white replaces a background it may bring.
 */
const white = { ...screen, backgroundColor: '#FFFFFF' };

/**
 * `empty` follows from the count: 'travel' with 0 is empty, 'work' with the default 3 is not.
 * `look` comes last, so it can add the fields of a swatch or replace those above.
 */
const value = (label: string, count = 3, look = {}) => ({
  id: label,
  label,
  count,
  empty: count === 0,
  input: '{}',
  ...look,
});

/** Groups of each kind, some of which only plug-ins bring. */
const filterGroups = (weave: string) => [
  {
    id: 'colour',
    label: 'Colour',
    type: 'COLOR_SWATCH',
    values: [
      value('Navy', 12, { displayType: 'COLOR_CODE', color_code: '#27364F' }),
      value('Herringbone', 4, { displayType: 'IMAGE', image: weave }),
      value('Any other', 1),
    ],
  },
  {
    id: 'occasion',
    label: 'Occasion',
    type: 'LIST',
    upper_case: true,
    values: [value('work'), value('weddings of people whose names one has forgotten'), value('travel', 0)],
  },
  { id: 'sold-out', label: 'Where it is sold out', type: 'LIST', empty: true, values: [value('Delhi', 0)] },
  {
    id: 'price',
    label: 'Price',
    type: 'PRICE_RANGE',
    values: [{ id: 'price', input: '{"price":{"min":990,"max":1249990}}' }],
  },
];

/**
 * The filter groups travel inside the page itself, as `params` of the 'variables' source, and
 * `___excludeParsing` names them to keep them out of template parsing.
 */
export const filters: Page = ({ picture }) => ({
  title: 'Filters and quantities',
  attributes: white,
  blocks: [
    block('quick-filters', {}),
    block('frequently-used-filters', { themeColor: '#27445D' }),
    example('How many', block('product-counter', { title: 'Quantity', max_value: '3' })),
    example(
      'For a list of products',
      shopBlock('collection-filter', {
        viewSingle: true,
        dataSource: {
          source: 'variables',
          repeatable: 'Yes',
          attributes: {
            params: filterGroups(picture('swatches', { width: 100, height: 44 }).url),
            ___excludeParsing: ['params'],
          },
        },
      }),
    ),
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

/**
 * Each kind becomes an entry with three nodes, the first of which opens one more level with the
 * ten cloths.
 */
const kinds = ['Shirts', 'Trousers', 'Suits'];
/**
 * Used at two depths: under each kind, and again at the end of the top level.
 */
const cloths = ['Linen', 'Cotton', 'Wool', 'Silk', 'Flannel', 'Twill', 'Poplin', 'Tweed', 'Denim', 'Piqué'];

/**
 * Every leaf leads to the same linen collection, whatever its title. As in the shop's own menu,
 * the action's kind stands under `type`, where blocks have `action`.
 */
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
