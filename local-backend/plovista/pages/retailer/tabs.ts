/*
 * Builds the bar of five tabs and a footer block that other pages use. One picture name per tab
 * yields both its images and its client id.
 */
import type { BlockRecord, UnknownRecord } from '@plovista/core/types';
import { collectionId } from '../../../shopify/data/collections';
import { block, openCollection } from '../../build';
import type { Desk, Page } from '../../page';

/**
 * Goes into the bar and into each tab, so the two agree.
 */
const size = { iconSize: 24, fontSize: 11 };

const tab = ({ origin }: Desk, label: string, picture: string, attributes: UnknownRecord): BlockRecord => {
  // For 'bag' the two calls give bag-icon-96x96.webp and bag-open-icon-96x96.webp, so a new tab
  // needs both files.
  const image = (name: string) => ({ url: `${origin}/plovista/media/${name}-icon-96x96.webp` });
  // clientId sits beside what block returns, not among the attributes. Two tabs with the same
  // picture would share an id.
  return {
    ...block('nav-tab-item', {
      label,
      defaultImage: image(picture),
      activeImage: image(`${picture}-open`),
      ...size,
      ...attributes,
    }),
    clientId: `tab-${picture}`,
  };
};

/** The tabs of the retailer's theme, which have pictures. */
export const retailerTabs: Page = (desk) => ({
  title: 'Tabs',
  blocks: [
    block('nav-tabs', { tabBackgroundColor: '#FFFFFF', ...size }, [
      tab(desk, 'Home', 'home', { pageId: 'aRryZlhDJX', isHomePage: true }),
      tab(desk, 'Shop', 'menu', { pageId: 'tab-menu' }),
      tab(desk, 'New In', 'hanger', {
        plovistaAction: openCollection(collectionId('new-arrivals'), 'New Arrivals'),
      }),
      tab(desk, 'Stores', 'store', { pageId: 'OurStore' }),
      tab(desk, 'Bag', 'bag', { iconName: 'cart' }),
    ]),
  ],
});

/** The same at the foot of a page that lies over the home screen. */
export const tabsBelow = { blocks: [block('bottom-tab', {})] };
