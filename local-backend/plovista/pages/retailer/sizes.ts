import {
  block,
  halvornBlock,
  link,
  openPage,
  paragraph,
  productData,
  screen,
  space,
  title,
} from '../../build';
import type { Page } from '../../page';

/** One garment of each kind that is sized in a way of its own. */
const garments: Readonly<Record<string, string>> = {
  'white-oxford-button-down-shirt': 'A shirt, sewn to measure',
  'white-giza-poplin-dress-shirt': 'Another shirt, sewn to measure',
  'white-everyday-oxford-shirt': 'A shirt, ready to wear',
  'long-staple-crew-t-shirt': 'A T-shirt in four colours',
  'tobacco-needlecord-overshirt': 'An overshirt',
  'navy-hopsack-blazer': 'A jacket, finished to measure',
  'ecru-linen-bundi': 'A bundi',
  'charcoal-pleated-dress-trousers': 'Dress trousers',
  'sand-neapolitan-trousers': 'Neapolitan trousers',
  'khaki-stretch-twill-chinos': 'Chinos',
  'sand-washed-casual-chinos': 'Casual chinos, hemmed for you',
  'indigo-slim-stretch-jeans': 'Jeans',
  'ecru-linen-drawstring-trousers': 'Linen trousers',
  'black-smartpants': 'Smartpants',
  'sand-linen-shorts': 'Shorts',
  'slate-french-terry-sweatshirt': 'A sweatshirt',
};

/** Leads to the size of each kind of garment. */
export const sizes: Page = () => ({
  title: 'Your size',
  attributes: screen,
  blocks: [
    space(24),
    title('Find your size'),
    paragraph('We keep it for the next garment of its kind.'),
    ...Object.entries(garments).map(([productHandle, name]) =>
      link(name, { ...openPage('garment-size', name), params: { productHandle } }),
    ),
    space(24),
  ],
});

/** The garment that a page is opened with. */
export const garment = productData(
  `{{currentAction.params?.productHandle || '${Object.keys(garments)[0]}'}}`,
);

/** The size of the garment that it is opened with, and the way into the bag. */
export const garmentSize: Page = () => ({
  attributes: { ...screen, backgroundColor: '#FFFFFF' },
  dataSource: garment,
  blocks: [
    block('shopify-variation-listner', {}),
    block('product-image', { noTopBar: true, centerPagination: 1 }),
    title('{{blockItem.node.title}}', { paddingTop: 20, paddingLeft: 16, fontSize: 20 }),
    halvornBlock('product-size-guide', { title: '{{blockItem.node.title}}' }),
    space(24),
  ],
  stickyFooter: {
    blocks: [
      halvornBlock('rtw-select-size', {
        __display:
          "{{Boolean(blockItem.node) && blockItem.node.tags.includes('Product Type-ready-to-wear')}}",
      }),
      block('hvn-product-footer', {
        __display:
          "{{Boolean(blockItem.node) && !blockItem.node.tags.includes('Product Type-ready-to-wear')}}",
      }),
    ],
  },
});

/** The size chart alone, without the guide around it. */
export const sizeChart: Page = () => ({
  title: 'Size chart',
  attributes: { ...screen, backgroundColor: '#FFFFFF' },
  dataSource: garment,
  blocks: [halvornBlock('size-guide-table', {})],
});
