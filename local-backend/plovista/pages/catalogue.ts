/*
 * Lays out a product list under a sticky row of chips that narrow it by occasion. A chip's action
 * carries the occasion and a matching filter; the chips colour themselves by `pageState.occasion`,
 * and the list's data source names `filter` of the page state as its filter variable. Products are
 * asked for 12 at a time from one collection, and the card pattern is repeated for the items that
 * `mapping` points to.
 */
import { shop } from '@plovista/platform/shop';
import { palette } from '../../pictures/palette';
import { block, button, note, panel, row, screen } from '../build';
import type { Page } from '../page';

/** What a shopper has chosen, in the form in which the app keeps it for its lists. */
const selection = (tag: string) => {
  // For 'Work' the id is `filter.p.tag.work`, in small letters, while `input` below keeps the
  // capital: `{"tag":"Work"}`.
  const id = `filter.p.tag.${tag.toLowerCase()}`;
  // The id is both the key and a field of the value, and `input` is JSON in a string, not an
  // object.
  return { 'filter.p.tag': { [id]: { id, input: JSON.stringify({ tag }) } } };
};

/**
 * Without a tag the chip takes the choice back: it sends an empty occasion and an empty filter.
 */
const chip = (label: string, tag = '') => {
  // Writes a template, so the colour can follow the choice without a new page. Before a choice
  // `occasion` is missing, `|| ""` makes it empty, and so 'All' is the one highlighted.
  const choose = (chosen: string, other: string) =>
    `{{ (pageState.occasion || "") === "${tag}" ? "${chosen}" : "${other}" }}`;
  return button(
    label,
    { action: 'DEMO_NARROW', params: { occasion: tag, filter: tag ? selection(tag) : {} } },
    {
      fontSize: 14,
      bold: false,
      color: choose(palette.paper, palette.ink),
      bgColor: choose(palette.ink, palette.ivory),
      marginLeft: 0,
      marginRight: 8,
      paddingTop: 13,
      paddingBottom: 13,
    },
  );
};

const chips = block(
  'layout-block',
  {
    displayType: {
      type: 'horizontal',
      attributes: {
        horizontalStyles: { paddingTop: 12, paddingBottom: 12, paddingLeft: 16, paddingRight: 8 },
      },
    },
  },
  [chip('All'), ...['Everyday', 'Work', 'Weekend', 'Summer', 'Winter'].map((tag) => chip(tag, tag))],
);

const price = (range: string) =>
  `{{currencyHelper(blockItem.node.${range}.minVariantPrice.amount, blockItem.node.${range}.minVariantPrice.currencyCode)}}`;

/**
 * The second price is struck through and shows just when its amount is above 0, so a product
 * without one has a single price.
 */
const productCard = [
  block('grid-item', {
    uri: '{{blockItem.node.images.edges[0].node.url}}',
    thumbnail_meta: { width: 4, height: 5 },
    text: '{{blockItem.node.title}}',
    numColumns: 2,
    enableGap: true,
    plovistaAction: { action: 'OPEN_PRODUCT', productId: '{{blockItem.node.id}}' },
    // The product's id is a template.
    ___excludeParsing: [],
  }),
  row(
    { marginTop: -14, paddingBottom: 20 },
    note(price('priceRange'), {
      color: palette.ink,
      bold: true,
      paddingLeft: 4,
      paddingRight: 4,
      paddingBottom: 0,
    }),
    note(price('compareAtPriceRange'), {
      lineThrough: true,
      paddingLeft: 4,
      paddingRight: 4,
      paddingBottom: 0,
      __display: '{{ Number(blockItem.node.compareAtPriceRange.minVariantPrice.amount) > 0 }}',
    }),
  ),
];

/** The products of a collection, narrowed by what is chosen above them, page after page. */
export const catalogue: Page = () => ({
  title: 'Ready to ship',
  attributes: screen,
  stickyHeader: { blocks: [chips] },
  blocks: [
    panel(
      {
        numColumns: 2,
        hasPages: true,
        // In heights of the screen below what shows.
        onEndReachedThreshold: 1,
        loadingLayout: 'product-grid',
        dataSource: {
          source: 'shopify',
          repeatable: 'Yes',
          attributes: {
            methodName: 'products',
            params: { collectionId: shop.catalogue.inStock, productsLimit: 12 },
            mapping: { items: 'data.data.products.edges' },
            allowFilters: true,
            filterVars: { pageState: ['filter'] },
          },
        },
      },
      ...productCard,
    ),
  ],
});
