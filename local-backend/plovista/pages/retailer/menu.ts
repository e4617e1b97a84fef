/*
 * Builds the shop's menu as plain data: attributes, a sticky footer and an ordered list of blocks,
 * most of them carrying the action that a tap sets off. Small builders turn a title and an action
 * into a tile or a row, and the order of their calls is the order on the page. The desk is needed
 * for the four pictured tiles alone, whose image addresses come from its picture function.
 */
import type { ActionRecord, UnknownRecord } from '@plovista/core/types';
import { shop } from '@plovista/platform/shop';
import { collectionId } from '../../../shopify/data/collections';
import { block, halvornBlock, openCollection, openPage, overline, screen, space } from '../../build';
import type { Desk, Page } from '../../page';
import { tabsBelow } from './tabs';

const { catalogue } = shop;

/**
 * `more` is spread last, so it adds fields such as tag or sub_title and would also replace the
 * title or the action if it held them. The row for the sale becomes { title: 'Sale',
 * plovistaAction, showTitleInRed: true }.
 */
const entry = (title: string, plovistaAction: ActionRecord, more: UnknownRecord = {}) =>
  halvornBlock('hvn-menu-item', { title, plovistaAction, ...more });

const section = (title: string) => overline(title, { paddingTop: 24, paddingLeft: 16, paddingBottom: 4 });

/**
 * Goes through block and not halvornBlock, so these rows are another kind of block than those of
 * entry, and take no extra fields.
 */
const line = (title: string, plovistaAction: ActionRecord) => block('menu-item', { title, plovistaAction });

/**
 * The title serves twice, as the caption of the tile and as the title handed to openCollection.
 * Only the url of the picture is passed on.
 */
const pictured = (
  { picture }: Desk,
  title: string,
  id: string,
  name: 'shirt' | 'suit' | 'trousers' | 'polo',
) =>
  block('grid-item', {
    collectionTitle: title,
    collectionBanner: { url: picture(name, { ground: 'ivory' }).url },
    plovistaAction: openCollection(id, title),
  });

/** What the tab "Shop" leads to. */
export const retailerMenu: Page = (desk) => ({
  title: 'Shop',
  attributes: { ...screen, backgroundColor: '#FFFFFF' },
  stickyFooter: tabsBelow,
  blocks: [
    halvornBlock('collection', { showDescription: true }, [
      pictured(desk, 'Shirts', catalogue.allShirts, 'shirt'),
      pictured(desk, 'Trousers', catalogue.trousers, 'trousers'),
      pictured(desk, 'Suits', catalogue.suits, 'suit'),
      pictured(desk, 'Polos', catalogue.polos, 'polo'),
    ]),
    entry('New Arrivals', openCollection(collectionId('new-arrivals'), 'New Arrivals'), { tag: 'New' }),
    entry('Ready to Ship', openCollection(catalogue.inStock, 'Ready to Ship'), { sub_title: 'This week' }),
    entry('The Gentleman’s Cut', openCollection(catalogue.gentlemansCut, 'The Gentleman’s Cut')),
    entry('Linen', openCollection(catalogue.linen, 'Linen')),
    entry('Sale', openCollection(catalogue.sale, 'Sale'), { showTitleInRed: true }),
    entry('Dressed for every occasion', openPage('occasions', 'Dressed for it')),
    entry('The piece of the month', openPage('piece-of-the-month')),
    section('THE HOUSE'),
    line('Our stores', openPage('OurStore', 'Our stores')),
    line('The nearest store', openPage('nearest-store')),
    line('The cloth room', openPage('cloth', 'Our cloth')),
    line('Gift cards', { action: 'OPEN_PRODUCT', params: { productHandle: 'gift-card' } }),
    line('Alterations, exchanges & refunds', openPage('alterationsexchangesrefunds')),
    section('YOU'),
    line('Your account', { action: 'OPEN_MY_ACCOUNT' }),
    line('Your orders', { action: 'LIST_ORDER' }),
    line('Saved for later', { action: 'OPEN_WISHLIST' }),
    line('Settings', { action: 'OPEN_APP_SETTINGS' }),
    section('BEHIND THE DEMO'),
    line('Every block', openPage('blocks', 'Blocks')),
    line('Gift cards to try', openPage('gift-cards', 'Gift cards')),
    // The chat's button floats there.
    space(104),
  ],
});
