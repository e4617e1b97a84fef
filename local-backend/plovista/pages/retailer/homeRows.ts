/*
 * Supplies the home page's rows that lead to collections, stores and a story. Small helpers turn a
 * title, an id or action and a picture into a `grid-item`, and the rows pass these as inner
 * blocks. The block name is the same throughout, but the attribute names are not: each row has its
 * own, so an item cannot simply be moved from one to another.
 */
import type { ActionRecord, UnknownRecord } from '@plovista/core/types';
import { shop } from '@plovista/platform/shop';
import { collectionId } from '../../../shopify/data/collections';
import { block, halvornBlock, openCollection, openPage } from '../../build';
import type { Desk, Media } from '../../page';

/**
 * The collections found here are named in the shop's settings; knitwear, denim, accessories and
 * the wedding edit are looked up by handle.
 */
const { catalogue } = shop;

/**
 * The title serves twice, as the label under the picture and as the title handed to
 * `openCollection`. Of the picture only `url` is used.
 */
const round = (title: string, id: string, { url }: Media) =>
  block('grid-item', { title, image: { url }, plovistaAction: openCollection(id, title) });

/** Round ones are cut from these. */
const square = { width: 240, height: 240 };

/** The first thing below the bar, as round pictures. */
export const categories = ({ picture }: Desk) =>
  halvornBlock('categories-image-slider', {}, [
    round('Shirts', catalogue.allShirts, picture('shirt', { tone: 'sky', weave: 'oxford', ...square })),
    round('Trousers', catalogue.trousers, picture('trousers', { tone: 'slate', ...square })),
    round('Suits', catalogue.suits, picture('jacket', square)),
    round('Linen', catalogue.linen, picture('shirt', { weave: 'linen', tone: 'sage', ...square })),
    round('Polos', catalogue.polos, picture('polo', { tone: 'terracotta', ...square })),
    round('Knitwear', collectionId('knitwear'), picture('jumper', { tone: 'oatmeal', ...square })),
    round('Sale', catalogue.sale, picture('shirt', { weave: 'gingham', tone: 'indigo', ...square })),
  ]);

/** Products of a collection, with the way to the others. */
export const products = (title: string, id: string) =>
  block('shopify-prebuild-product-scroller', {
    title,
    showTitle: true,
    showViewMoreButton: true,
    config: { collectionId: id },
    plovistaAction: openCollection(id, title),
  });

/**
 * Uses `collectionTitle` and `collectionBanner` where `round` has `title` and `image`. `more` is
 * spread last, so it may add to or replace any of them.
 */
const newTile = (title: string, id: string, { url }: Media, more: UnknownRecord = {}) =>
  block('grid-item', {
    collectionTitle: title,
    collectionBanner: { url },
    plovistaAction: openCollection(id, title),
    ...more,
  });

/**
 * The first tile alone is a banner with a button text, and so asks for a wide picture of 1200 by
 * 800. The others give no size and take whatever `picture` makes by default.
 */
export const newCollections = ({ picture }: Desk) =>
  halvornBlock('new-collection', { title: 'New in the house' }, [
    newTile('The Wedding Edit', collectionId('wedding'), picture('folded', { width: 1200, height: 800 }), {
      showAsBanner: true,
      buttonText: 'For the man in the middle',
    }),
    newTile('Linen', catalogue.linen, picture('shirt', { weave: 'linen', tone: 'sand', ground: 'mist' })),
    newTile('Knitwear', collectionId('knitwear'), picture('cardigan', { tone: 'forest', ground: 'sand' })),
    newTile('Denim', collectionId('denim'), picture('jeans', { tone: 'indigo', ground: 'ivory' })),
    newTile('Accessories', collectionId('accessories'), picture('tie', { tone: 'wine', ground: 'sand' })),
  ]);

/** A picture that says where it leads. */
export const promoted = (
  title: string,
  description: string,
  buttonText: string,
  { url }: Media,
  plovistaAction: ActionRecord,
) => block('grid-item', { title, description, buttonText, featureImage: url, plovistaAction });

/**
 * `storesIn('Mumbai')` opens the page `OurStore` with `{ pageData: 'Mumbai' }` as its parameters.
 * These stand after the spread and replace, rather than extend, any that `openPage` had set.
 */
const storesIn = (pageData: string): ActionRecord => ({
  ...openPage('OurStore', 'Our stores'),
  params: { pageData },
});

/**
 * Unlike the rows above, these items take the picture's address as a bare string in
 * `featureImage`, which `promoted` sees to. The second leads to the page whose id is `jacket` in
 * the list of pages.
 */
export const visits = ({ picture }: Desk) =>
  halvornBlock('vertical-collection-scroller', { title: 'Come and see us' }, [
    promoted(
      'Halvorn in Mumbai',
      'Two shops, one of them by the sea.',
      'Find the way',
      picture('shopfront', { width: 800, height: 1000 }),
      storesIn('Mumbai'),
    ),
    promoted(
      'Sixty-two pieces',
      'How a jacket is made, and by whom.',
      'Read the story',
      picture('jacket', { weave: 'hopsack', ground: 'sand' }),
      openPage('jacket', 'Sixty-two pieces'),
    ),
  ]);
