/*
 * Assembles the shop's front page from top to bottom: banners, a greeting, a grid of categories,
 * stories, new products and lists of links. Most of it is fixed text with drawn pictures, while
 * products and the customer's name are filled in later through data sources and templates. Helpers
 * build the parts that repeat or need data, and the page places them in reading order. Collection
 * ids come mainly from the shop's catalogue, so tiles and product queries refer to the same
 * collections.
 */
import { shop } from '@plovista/platform/shop';
import { palette } from '../../pictures/palette';
import { collectionId } from '../../shopify/data/collections';
import { textPageId } from '../../shopify/ids';
import {
  banner,
  block,
  button,
  link,
  note,
  openCollection,
  openPage,
  overline,
  panel,
  paragraph,
  screen,
  space,
  tile,
  title,
} from '../build';
import type { Media, Page } from '../page';
import { shippingNote } from '../reusable/shippingNote';

/**
 * Collection ids by name, used by the category tiles and by the shirts to leaf through; `journal`
 * is the id of the blog in the last list but one.
 */
const { catalogue } = shop;

/**
 * Can be built once, when the module loads, because the name is a template and not a value. The
 * `__display` expression turns the name into true or false, so a missing or empty first name hides
 * the whole line instead of leaving 'Good to see you, .' on the page.
 */
const greeting = note('Good to see you, {{appStorageState.user.firstName}}.', {
  alignment: 'center',
  paddingTop: 14,
  paddingBottom: 14,
  bgColor: palette.ivory,
  __display: '{{appStorageState.user.firstName ? true : false}}',
});

/**
 * The name is used three times: for the tile, as the title of the opened collection and as the
 * visible text. Inside this function `collectionId` is the string passed in and hides the imported
 * function of that name, which is still the one called further down for 'new-arrivals'.
 */
const category = (name: string, collectionId: string, picture: Media) =>
  tile(picture, name, openCollection(collectionId, name), { text: name });

/** Opens the first product of a collection, from which a fling leads to the next one. */
const leafThrough = (id: string, label: string) => {
  // The full query, for the list one leafs through: up to eight products of the collection. The
  // button's own query below is derived from it.
  const params = { collectionId: id, productsLimit: 8 };
  // Shared by both queries, so the single product and the list are read from the same place in the
  // response.
  const mapping = { items: 'data.data.products.edges' };
  // The same collection with its limit cut from 8 to 1. `productsLimit` has to follow the spread,
  // or the 8 would win and the panel would repeat for each of eight products.
  const first = { methodName: 'products', params: { ...params, productsLimit: 1 }, mapping };
  // The panel repeats for each product its data source returns, here one at most, and thereby
  // gives the button a `blockItem`. A tap hands that product over as `initialItem`, together with
  // the description of the longer list, which is still to be fetched. For the shirts: one is
  // loaded with the home page, and up to eight are asked for by the navigator.
  return panel(
    { paddingBottom: 28, dataSource: { source: 'shopify', repeatable: 'Yes', attributes: first } },
    button(
      label,
      {
        action: 'OPEN_SWIPE_NAVIGATOR_PRODUCT',
        pageId: 'product-swipe-navigator',
        params: {
          initialItem: '{{blockItem}}',
          listDataSource: { source: 'shopify', methodName: 'products', params, mapping },
        },
      },
      // The product at hand is a template.
      { ___excludeParsing: [] },
    ),
  );
};

/**
 * Keeps the desk whole, because `shippingNote` takes all of it and not just the pictures.
 */
export const home: Page = (desk) => {
  const { picture } = desk;
  // The shipping note is itself a page, so its blocks are unpacked into this list, and `?? []`
  // covers one that has none; spreading undefined into an array would throw. Since the order of
  // the list is the order on the screen, each headline panel must stay directly before the grid or
  // scroller it introduces. The story and the banner above it open the same 'jacket' page under
  // the same title, so a new title belongs in each of those calls, including the button near the
  // top.
  return {
    title: 'Halvorn',
    attributes: { ...screen, enablePullRefresh: true },
    blocks: [
      banner(picture('atelier'), 'A jacket on its stand, ready for the last fitting'),
      panel(
        { bgColor: palette.ink, paddingTop: 28, paddingBottom: 32 },
        overline('THE AUTUMN FITTINGS', { color: palette.brass }),
        title('Made to be worn for years, not seasons', { fontSize: 32, color: palette.paper }),
        paragraph(
          'Half-canvassed jackets in English herringbone, basted by hand and finished once you have tried them on.',
          {
            color: palette.mist,
          },
        ),
        button('See how one is made', openPage('jacket', 'Sixty-two pieces'), {
          bgColor: palette.paper,
          color: palette.ink,
        }),
      ),
      greeting,
      panel(
        { paddingTop: 32, paddingBottom: 4 },
        overline('THE WARDROBE'),
        title('Start with what you wear most'),
      ),
      block(
        'grid',
        { itemsPerLine: 3, enableGap: true, __plovista_analytics: { blockLabel: 'Categories' } },
        [
          category('Shirts', catalogue.allShirts, picture('shirt')),
          category(
            'Linen',
            catalogue.linen,
            picture('shirt', { weave: 'linen', tone: 'sage', ground: 'mist' }),
          ),
          category('Trousers', catalogue.trousers, picture('trousers', { ground: 'sand', tone: 'slate' })),
          category('Polos', catalogue.polos, picture('polo', { ground: 'sand', tone: 'terracotta' })),
          category('Suits', catalogue.suits, picture('jacket', { ground: 'ivory' })),
          category('Sale', catalogue.sale, picture('folded', { width: 800, height: 1000 })),
        ],
      ),
      banner(picture('tools'), 'The workroom table', openPage('jacket', 'Sixty-two pieces')),
      panel(
        { paddingTop: 28, paddingBottom: 20 },
        overline('FROM THE WORKROOM'),
        title('Sixty-two pieces make one jacket'),
        paragraph(
          'Mr Varga has cut for us since the shop had one window. He chalks each front twice: once for the cloth, and once for the man who will stand in it.',
        ),
        link('Read the story', openPage('jacket', 'Sixty-two pieces')),
      ),
      block(
        'slider',
        {
          auto_swipe_delay: '5',
          centerPagination: true,
          activeDotColor: palette.paper,
          __plovista_analytics: { blockLabel: 'Stories' },
        },
        [
          tile(picture('swatches'), 'The cloth room', openPage('cloth', 'Our cloth')),
          tile(
            picture('shopfront', { width: 1200, height: 800 }),
            'Visit the shop',
            openPage('visit', 'Visit us'),
          ),
          tile(
            picture('rooftops', { width: 1200, height: 800 }),
            'Out of the door by eight',
            openPage('cloth', 'Our cloth'),
          ),
        ],
      ),
      panel(
        { paddingTop: 36, paddingBottom: 4 },
        overline('NEW THIS WEEK'),
        title('Fresh from the workroom'),
      ),
      block('shopify-prebuild-product-scroller', {
        config: { collectionId: collectionId('new-arrivals') },
        numberOfProducts: 8,
        backgroundColor: palette.paper,
      }),
      leafThrough(catalogue.allShirts, 'Leaf through our shirts'),
      ...(shippingNote(desk).blocks ?? []),
      panel(
        { paddingTop: 32 },
        overline('THE HOUSE'),
        title('Come in, or read on', { fontSize: 22 }),
        link('Before the sale ends', openPage('last-days')),
        link('Outfits that go together', { action: 'OPEN_STYLE_WITH' }),
        link('The Halvorn Post', {
          action: 'OPEN_BLOG_LIST',
          params: { id: catalogue.journal, title: 'The Halvorn Post' },
        }),
        link('Our stores', openPage('stores', 'Our stores')),
        link('What we promise', openPage('promises', 'What we promise')),
        link('Questions and answers', {
          action: 'OPEN_PAGE',
          params: { id: textPageId('faq'), title: 'Questions and answers' },
        }),
      ),
      panel(
        { paddingTop: 32, paddingBottom: 36 },
        overline('BEHIND THE DEMO'),
        title('What this app can show', { fontSize: 22 }),
        link('A catalogue page by page', openPage('catalogue')),
        link('Every block', openPage('blocks', 'Blocks')),
        link('Screens and actions', openPage('screens', 'Screens and actions')),
        link('Loading, empty and failed', openPage('states', 'States')),
        link('بالعربية', openPage('arabic', 'هالفورن')),
      ),
      space(8),
    ],
  };
};
