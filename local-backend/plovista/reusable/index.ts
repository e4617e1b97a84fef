/*
 * Collects sets of blocks in a table of page functions, some imported and some built here. The
 * table holds the functions themselves, so a set is built when somebody calls its entry with
 * `picture` and `origin`. Conditions in `__display` are text that goes out with the blocks.
 */
import { shop } from '@plovista/platform/shop';
import { palette } from '../../pictures/palette';
import {
  banner,
  block,
  halvornBlock,
  link,
  note,
  openCollection,
  openPage,
  overline,
  panel,
  paragraph,
  title,
} from '../build';
import type { Page } from '../page';
import { earlierSearches } from './earlierSearches';
import { garmentPromises, workroomStrip } from './garmentPromises';
import { shippingNote } from './shippingNote';

/**
 * The condition sits on the panel, so the note disappears together with its dark ground and
 * padding.
 */
const cartDiscount: Page = () => ({
  title: 'Cart discount',
  blocks: [
    panel(
      {
        bgColor: palette.ink,
        paddingTop: 12,
        paddingBottom: 2,
        // One offer at a time stands above a bag.
        __display: "{{!plugins['cart-progress-bar']}}",
      },
      note('Buy five, and the sixth is a present. It comes off at checkout.', {
        color: palette.paper,
        alignment: 'center',
      }),
    ),
  ],
});

/**
 * The banner carries the way to the cloth page; the panel below it is text without an action.
 */
const gentlemansCut: Page = ({ picture }) => ({
  title: 'The Gentleman’s Cut',
  blocks: [
    banner(
      picture('tools', { width: 1200, height: 800 }),
      'Where the Gentleman’s Cut is made',
      openPage('cloth', 'Our cloth'),
    ),
    panel(
      { paddingTop: 24 },
      overline('FROM THE WORKROOM'),
      title('One shirt, one long afternoon', { fontSize: 24 }),
      paragraph('So long one of our cutters takes over the pattern, the pockets and the placket.'),
    ),
  ],
});

/**
 * The shirt is asked for in white twill on clay instead of its usual sky oxford on ivory. Banner
 * and link open the same collection, so a new target has to be set in both.
 */
const shopTheCollection: Page = ({ picture }) => ({
  title: 'Shop the collection',
  blocks: [
    banner(
      picture('shirt', { weave: 'twill', tone: 'white', ground: 'clay', width: 1200, height: 800 }),
      'Shop the collection',
      openCollection(shop.catalogue.gentlemansCut, 'The Gentleman’s Cut'),
    ),
    link('Shop the collection', openCollection(shop.catalogue.gentlemansCut, 'The Gentleman’s Cut')),
  ],
});

/**
 * The name must be one that the app registers, or the service's test of blocks fails.
 */
const callPermissions: Page = () => ({
  title: 'Permissions for a video call',
  blocks: [block('gumstackpermissions', {})],
});

/**
 * The condition excludes one type, so a product without a type still shows the date.
 */
const deliveryDate: Page = () => ({
  title: 'Delivery date',
  blocks: [halvornBlock('product-tat', { __display: "{{blockItem.node.productType !== 'Gift Card'}}" })],
});

/** Sets of blocks that other pages take in, by their id. The shop's settings say which goes where. */
export const reusableBlocks: Record<string, Page> = {
  'shipping-note': shippingNote,
  'cart-discount-banner1': cartDiscount,
  'pdp-marqueue': workroomStrip,
  'garment-promises': garmentPromises,
  'gentlemans-cut': gentlemansCut,
  'gentleman-shop-the-collection': shopTheCollection,
  'earlier-searches': earlierSearches,
  'call-permissions': callPermissions,
  'delivery-date': deliveryDate,
};
