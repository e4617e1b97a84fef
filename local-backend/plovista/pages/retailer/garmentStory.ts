/*
 * Tells the story of one linen shirt, which is the page's data source, and keeps its size and
 * price in a sticky footer. The colours begin as a link: link and colour block test
 * `pageState.productColors` in opposite ways, so one gives way to the other once that state is
 * set. The footer's customising block waits for the product itself, because its price is read
 * several levels deep and could not be reached without it.
 */
import {
  block,
  halvornBlock,
  link,
  openPage,
  overline,
  paragraph,
  productData,
  row,
  screen,
  space,
  subtitle,
  title,
} from '../../build';
import type { Page } from '../../page';

/**
 * A path in text form, not an object: it is pasted into placeholders when the page is built, so
 * `{{${garment}.title}}` becomes `{{blockItem.node.title}}`. Both the price's amount and its
 * currency code are reached through it, and changing it here moves all of them together.
 */
const garment = 'blockItem.node';

/** A shirt by what it is made of, with its size and its price at the foot. */
export const garmentStory: Page = ({ picture }) => ({
  title: 'What makes a shirt',
  attributes: { ...screen, backgroundColor: '#FFFFFF' },
  dataSource: productData('white-irish-linen-shirt'),
  blocks: [
    block('shopify-variation-listner', {}),
    space(24),
    overline('MADE TO MEASURE', { paddingLeft: 16 }),
    title(`{{${garment}.title}}`, { paddingLeft: 16 }),
    paragraph('Flax that was pulled in August, woven by Christmas, and on you by spring.', {
      paddingLeft: 16,
    }),
    row(
      { justify: 'flex-start', alignment: 'stretch', paddingLeft: 16, advancedStyle: { gap: 16 } },
      block('hvn-product-quality-card', {
        image: { url: picture('swatches', { width: 400, height: 500 }).url },
        title: 'Cloth we can name',
        subTitle: 'Wet-spun in Ireland and washed soft.',
        hasAction: true,
        plovistaAction: openPage('cloth', 'Our cloth'),
      }),
      block('hvn-product-quality-card', {
        image: { url: picture('tools', { width: 400, height: 500 }).url },
        title: 'Cut for one',
        subTitle: 'Your pattern stays with us for the next one.',
      }),
    ),
    halvornBlock('some-of-its-parts', { collections: `{{${garment}.collections.edges}}` }),
    subtitle('One cut, four colours', { paddingLeft: 16 }),
    link(
      'See them all',
      { action: 'DEMO_SHOW_COLOURS' },
      { paddingLeft: 16, __display: '{{ !pageState.productColors }}' },
    ),
    block('hvn-variant-colors', {
      productId: `{{${garment}.id}}`,
      __display: '{{ Boolean(pageState.productColors) }}',
    }),
    space(240),
  ],
  stickyFooter: {
    blocks: [
      block('hvn-product-footer', {}),
      block('hvn-product-new-customize', {
        __display: `{{ Boolean(${garment}) }}`,
        title: `{{${garment}.title}}`,
        salePrice: `{{currencyHelper(${garment}.priceRange.minVariantPrice.amount, ${garment}.priceRange.minVariantPrice.currencyCode)}}`,
        productId: `{{${garment}.id}}`,
      }),
    ],
  },
});
