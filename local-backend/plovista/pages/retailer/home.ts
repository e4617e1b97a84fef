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
  tile,
  title,
} from '../../build';
import type { Desk, Media, Page } from '../../page';
import { shippingNote } from '../../reusable/shippingNote';

const { catalogue } = shop;

const white = '#FFFFFF';

const word = (text: string, action: string, attributes = {}) =>
  halvornBlock('toolbar-icon', { text, showInBlack: true, plovistaAction: { action }, ...attributes });

const topBar = ({ picture }: Desk) =>
  row(
    {
      bgColor: white,
      justify: 'space-between',
      paddingLeft: 8,
      paddingRight: 12,
      advancedStyle: { height: 52 },
    },
    block('banner', {
      image: { url: picture('logo').url },
      thumbnail_meta: picture('logo').meta,
      forceSize: true,
      dimensions: { width: 126 },
      __plovista_analytics: { blockLabel: 'Halvorn' },
    }),
    row(
      { advancedStyle: { gap: 6 } },
      word('SEARCH', 'OPEN_SEARCH'),
      word('WISHLIST', 'OPEN_WISHLIST', { itemCount: '{{appStorageState.saved_items_count}}' }),
      word('ACCOUNT', 'OPEN_MY_ACCOUNT'),
    ),
  );

const greeting = note('Good to see you, {{appStorageState.user.firstName}}.', {
  alignment: 'center',
  paddingTop: 12,
  paddingBottom: 12,
  bgColor: palette.ivory,
  __display: '{{appStorageState.user.firstName ? true : false}}',
});

const category = (name: string, id: string, { url }: Media) =>
  block('grid-item', {
    collectionTitle: name,
    collectionBanner: { url },
    plovistaAction: openCollection(id, name),
  });

const wardrobe = ({ picture }: Desk) =>
  halvornBlock('collection', { title: 'The wardrobe', showDescription: true, showPortraitBanner: true }, [
    category('Shirts', catalogue.allShirts, picture('shirt', { ground: 'ivory' })),
    category('Trousers', catalogue.trousers, picture('trousers', { tone: 'slate', ground: 'sand' })),
    category('Suits', catalogue.suits, picture('suit', { ground: 'mist' })),
    category('Linen', catalogue.linen, picture('shirt', { weave: 'linen', tone: 'sage', ground: 'paper' })),
    category('Polos', catalogue.polos, picture('polo', { tone: 'terracotta', ground: 'ivory' })),
  ]);

/** A headline with its own way on. */
const heading = (over: string, text: string, more: { label: string; id: string }) =>
  panel(
    { bgColor: white, paddingTop: 36, paddingBottom: 4 },
    overline(over, { paddingLeft: 16 }),
    row(
      { justify: 'space-between', paddingRight: 16 },
      title(text, { fontSize: 22, paddingLeft: 16, paddingBottom: 4 }),
      link(more.label, openCollection(more.id, text), { fontSize: 13, paddingLeft: 0, paddingRight: 0 }),
    ),
  );

const scroller = (id: string) =>
  block('shopify-prebuild-product-scroller', {
    config: { collectionId: id },
    numberOfProducts: 8,
    backgroundColor: white,
  });

/** The home page of the retailer's theme. */
export const retailerHome: Page = (desk) => {
  const { picture } = desk;
  const newArrivals = collectionId('new-arrivals');
  return {
    title: 'Halvorn',
    attributes: { ...screen, backgroundColor: white, enablePullRefresh: true },
    stickyHeader: { blocks: [topBar(desk)] },
    blocks: [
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
      wardrobe(desk),
      heading('NEW THIS WEEK', 'Fresh from the workroom', { label: 'See all', id: newArrivals }),
      scroller(newArrivals),
      space(28),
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
      heading('READY TO WEAR', 'With you this week', { label: 'See all', id: catalogue.inStock }),
      scroller(catalogue.inStock),
      space(28),
      block('grid', { itemsPerLine: 2, enableGap: true, __plovista_analytics: { blockLabel: 'More' } }, [
        tile(
          picture('shopfront', { width: 800, height: 1000 }),
          'Visit a store',
          openPage('OurStore', 'Our stores'),
          { text: 'Visit a store' },
        ),
        tile(
          picture('tools', { width: 800, height: 1000 }),
          'How a jacket is made',
          openPage('jacket', 'Sixty-two pieces'),
          { text: 'How a jacket is made' },
        ),
      ]),
      space(16),
      ...(shippingNote(desk).blocks ?? []),
    ],
  };
};
