/*
 * Builds a page that offers collections in several forms: a scroller of promoted cards, a block of
 * picks with a banner, a row of products and a category menu. The parts with pictures are
 * functions of the desk and are built for each call. The category menu needs no desk and is built
 * once, when the module loads.
 */
import type { UnknownRecord } from '@plovista/core/types';
import { shop } from '@plovista/platform/shop';
import { collectionId } from '../../../shopify/data/collections';
import { halvornBlock, openCollection, openPage, screen, space } from '../../build';
import type { Desk, Page } from '../../page';
import { products, promoted } from './homeRows';
import { tabsBelow } from './tabs';

const { catalogue } = shop;

const outfits = ({ picture }: Desk) => {
  // Spread into each request for a picture, so the four cards share one shape, 3 to 2.
  const size = { width: 1200, height: 800 };
  // In the first card, params stands after the spread of openPage and replaces its params as a
  // whole, without merging. The page 'promotion' therefore gets the collectionId and nothing else.
  return halvornBlock('horizontal-collection-scroller', { title: 'For every occasion' }, [
    promoted(
      'The Gentleman’s Cut',
      'Four ways to dress well, each with everything it needs.',
      'See the cuts',
      picture('shirt', { weave: 'twill', tone: 'white', ground: 'mist', ...size }),
      {
        ...openPage('promotion', 'The Gentleman’s Cut'),
        params: { collectionId: catalogue.gentlemansCut },
      },
    ),
    promoted(
      'As Worn By',
      'Looks from the stage and the screen, cut again for you.',
      'See who wore what',
      picture('stairs', size),
      openCollection(catalogue.celebrityLooks, 'As Worn By'),
    ),
    promoted(
      'Gifts',
      'For him, from you, in a good box.',
      'Find one',
      picture('folded', size),
      openCollection(collectionId('gifts'), 'Gifts'),
    ),
    promoted(
      'Worn together',
      'Whole outfits, each piece in your size.',
      'See the bundles',
      picture('suit', size),
      { action: 'OPEN_STYLE_WITH' },
    ),
  ]);
};

/**
 * Leads to the same collection as the first card of outfits, but opens it directly and not through
 * the page 'promotion'.
 */
const picks = ({ picture }: Desk) =>
  halvornBlock('top-picks', {
    title: 'Our cutter’s picks',
    showViewAllButton: true,
    banner: { url: picture('suit', { weave: 'linen', tone: 'sage', ground: 'ivory' }).url },
    plovistaAction: openCollection(catalogue.gentlemansCut, 'The Gentleman’s Cut'),
  });

const line = (title: string, id: string, more: UnknownRecord = {}) =>
  halvornBlock('hvn-menu-item', { title, plovistaAction: openCollection(id, title), ...more });

/**
 * This one object goes into each build of the page. Whoever receives the page must not change it
 * in place, or the change shows in later builds too.
 */
const menu = halvornBlock('category-menu', { category_title: 'Shop by category' }, [
  line('New Arrivals', collectionId('new-arrivals'), { tag: 'new', sub_title: 'Every Thursday' }),
  line('Made-to-Measure Shirts', collectionId('made-to-measure-shirts')),
  line('Suits & Jackets', catalogue.suits),
  line('Ready to Ship', catalogue.inStock, { sub_title: 'With you this week' }),
  line('Sale', catalogue.sale, { showTitleInRed: true, sub_title: 'Last sizes' }),
]);

/** Whoever knows what for, but not yet what: one step from the home page. */
export const occasions: Page = (desk) => ({
  title: 'Dressed for it',
  attributes: { ...screen, backgroundColor: '#FFFFFF' },
  stickyFooter: tabsBelow,
  blocks: [
    space(8),
    outfits(desk),
    picks(desk),
    space(20),
    products('With you this week', catalogue.inStock),
    menu,
    space(24),
  ],
});
