/*
 * Puts together the retailer's home page from blocks written here and from rows and stories in the
 * neighbouring modules. The desk is handed on to those that need pictures or the server's origin,
 * while the greeting and the product row do without it. Personal details, such as the first name
 * and the number of saved items, are left as placeholders, so the page is built without knowing
 * who reads it.
 */
import { shop } from '@plovista/platform/shop';
import { palette } from '../../../pictures/palette';
import { collectionId } from '../../../shopify/data/collections';
import {
  banner,
  block,
  button,
  halvornBlock,
  link,
  note,
  openCollection,
  openPage,
  overline,
  panel,
  paragraph,
  row,
  screen,
  space,
  title,
} from '../../build';
import type { Desk, Page } from '../../page';
import { shippingNote } from '../../reusable/shippingNote';
import { categories, newCollections, products, visits } from './homeRows';
import { aboutUs, celebrity, finestCollection, finestShirts } from './homeStories';

/**
 * Collection ids come from here for the suits; new arrivals are looked up by handle with
 * `collectionId` instead.
 */
const { catalogue } = shop;

/**
 * Shared by the page and its bar, so that the sticky header does not stand out from what scrolls
 * beneath it.
 */
const white = '#FFFFFF';

/**
 * One entry of the top bar, as text. `attributes` is spread last and can therefore override what
 * stands before it, the action included; the wishlist uses it to add `itemCount`.
 */
const word = (text: string, action: string, attributes = {}) =>
  halvornBlock('toolbar-icon', {
    text,
    showInBlack: true,
    containerStyle: { paddingHorizontal: 4 },
    plovistaAction: { action },
    ...attributes,
  });

/**
 * The three words sit in a row of their own, so `space-between` has just two children to part: the
 * logo at the left and the words at the right. `minHeight` with `flexWrap` lets the bar grow to a
 * second line where the words do not fit beside the logo; a fixed height of 52 would leave no room
 * for it.
 */
const topBar = ({ picture }: Desk) =>
  row(
    {
      bgColor: white,
      justify: 'space-between',
      paddingLeft: 4,
      paddingRight: 8,
      advancedStyle: { minHeight: 52, flexWrap: 'wrap', alignContent: 'center' },
    },
    block('banner', {
      image: { url: picture('logo').url },
      thumbnail_meta: picture('logo').meta,
      forceSize: true,
      dimensions: { width: 106 },
      __plovista_analytics: { blockLabel: 'Halvorn' },
    }),
    row(
      {},
      word('SEARCH', 'OPEN_SEARCH'),
      word('WISHLIST', 'OPEN_WISHLIST', { itemCount: '{{appStorageState.saved_items_count}}' }),
      word('ACCOUNT', 'OPEN_MY_ACCOUNT'),
    ),
  );

/** Stands above what is new. */
const greeting = note('Good to see you, {{appStorageState.user.firstName}}.', {
  paddingTop: 28,
  paddingBottom: 0,
  paddingLeft: 12,
  __display: '{{appStorageState.user.firstName ? true : false}}',
});

/** The home page of the retailer's theme. */
export const retailerHome: Page = (desk) => {
  // The desk stays whole because the helpers below take it as their argument; `picture` is taken
  // out for the banners made here.
  const { picture } = desk;
  // The order of `blocks` is the order on the screen. The shipping note is built as a page of its
  // own, so only its blocks are spread in among the others, and `?? []` is needed because
  // spreading an undefined value into an array throws.
  return {
    title: 'Halvorn',
    attributes: { ...screen, backgroundColor: white, enablePullRefresh: true },
    stickyHeader: { blocks: [topBar(desk)] },
    blocks: [
      block('top-bar-handler', { isVisible: true }),
      categories(desk),
      banner(
        picture('atelier', { width: 1000, height: 1040 }),
        'A jacket on its stand, ready for the last fitting',
        openCollection(catalogue.suits, 'Suits'),
      ),
      panel(
        { bgColor: palette.ink, paddingTop: 26, paddingBottom: 28 },
        overline('THE AUTUMN FITTINGS', { color: palette.brass }),
        title('Made to be worn for years, not seasons', { fontSize: 30, color: palette.paper }),
        paragraph('Half-canvassed jackets in English herringbone, cut for you and basted by hand.', {
          color: palette.mist,
        }),
        button('Shop the suits', openCollection(catalogue.suits, 'Suits'), {
          bgColor: palette.paper,
          color: palette.ink,
        }),
      ),
      greeting,
      products('Fresh this week', collectionId('new-arrivals')),
      celebrity(desk),
      space(12),
      halvornBlock('daily-drops-block', {
        title: 'Daily Drops',
        description: 'New cloth every evening, and only as much as one bolt gives.',
        showViewAllButton: true,
      }),
      newCollections(desk),
      link('Dressed for every occasion', openPage('occasions', 'Dressed for it'), {
        alignment: 'center',
        paddingTop: 0,
        paddingBottom: 36,
      }),
      finestShirts(desk),
      finestCollection(desk),
      banner(
        picture('swatches', { width: 1200, height: 800 }),
        'The cloth room',
        openPage('cloth', 'Our cloth'),
      ),
      panel(
        { bgColor: palette.ivory, paddingTop: 26, paddingBottom: 16 },
        overline('MADE TO MEASURE'),
        title('Choose your cloth first', { fontSize: 24 }),
        paragraph(
          'Forty cloths from six mills. Everything else follows from the one that you like to touch.',
        ),
        link('To the cloth room', openPage('cloth', 'Our cloth')),
      ),
      ...(shippingNote(desk).blocks ?? []),
      space(12),
      visits(desk),
      aboutUs(desk),
      space(32),
    ],
  };
};
