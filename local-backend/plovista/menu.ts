/*
 * Builds the shop's navigation menu as a tree of entries and gives it out in English or Arabic.
 * Small helpers pair a title with the action that a tap sets off, the tree is put together from
 * them for a given desk, and a translation step walks the finished tree when Arabic is asked for.
 * The English titles double as the keys of the translation, so a title changed here needs its key
 * in `arabicTitles` changed too.
 */
import type { ActionRecord, UnknownRecord } from '@plovista/core/types';
import { shop } from '@plovista/platform/shop';
import { collectionId } from '../shopify/data/collections';
import { arabicTitles } from './menuInArabic';
import type { Desk } from './page';

/**
 * An entry may have an action, nodes or both: 'Shirts' opens its collection and has levels below
 * it, while 'Trousers' has just the levels.
 */
interface MenuEntry {
  title: string;
  /** "title" marks a heading. */
  type?: 'title';
  action?: ActionRecord;
  nodes?: MenuEntry[];
  icon?: string;
  badge?: boolean;
  badgeText?: string;
  badgeColor?: string;
  dotIndicator?: boolean;
}

const heading = (title: string): MenuEntry => ({ title, type: 'title' });

const entry = (title: string, type: string, params: UnknownRecord = {}): MenuEntry => ({
  title,
  action: { type, params },
});

const collection = (title: string, handle: string): MenuEntry =>
  entry(title, 'OPEN_COLLECTION', { id: collectionId(handle), title });

/**
 * `params` is spread after `title`, so a caller can replace the title that the page is opened
 * with.
 */
const page = (title: string, pageId: string, params: UnknownRecord = {}): MenuEntry => ({
  title,
  action: { type: 'OPEN_INAPP_PAGE', pageId, params: { title, ...params } },
});

/** The shop's navigation menu, with levels below its entries. */
const entries = ({ picture }: Desk): MenuEntry[] => [
  heading('Wardrobe'),
  { ...collection('New Arrivals', 'new-arrivals'), dotIndicator: true },
  {
    // Leads to all shirts, and has more to choose from.
    ...collection('Shirts', 'all-shirts'),
    icon: picture('shirt').url,
    nodes: [
      {
        title: 'How they are made',
        nodes: [
          collection('Made to Measure', 'made-to-measure-shirts'),
          collection('Ready-Made', 'ready-made-shirts'),
        ],
      },
      collection('Linen', 'linen'),
      collection('The Gentleman’s Cut', 'the-gentlemans-cut'),
    ],
  },
  {
    title: 'Trousers',
    icon: picture('trousers', { tone: 'slate' }).url,
    nodes: [collection('All Trousers', 'trousers'), collection('Denim', 'denim')],
  },
  { ...collection('Polos', 'polos'), icon: picture('polo', { tone: 'terracotta' }).url },
  { ...collection('Suits', 'suits'), icon: picture('jacket').url },
  { ...collection('Sale', 'sale'), badge: true, badgeText: 'To the end of the month', badgeColor: '#A8694C' },
  heading('The house'),
  entry('The Halvorn Post', 'OPEN_BLOG_LIST', { id: shop.catalogue.journal }),
  page('The linen book', 'linen-book', { collectionHandle: 'linen' }),
  page('The workroom', 'jacket'),
  page('The cloth room', 'cloth'),
  page('Size guide', 'size-guide'),
  page('Visit us', 'visit'),
  page('Gift cards', 'gift-cards'),
  heading('Your account'),
  entry('Saved for later', 'OPEN_WISHLIST'),
  entry('Your orders', 'LIST_ORDER'),
  entry('Your profile', 'OPEN_MY_ACCOUNT'),
  entry('Settings', 'OPEN_APP_SETTINGS'),
  heading('Behind the demo'),
  page('Every block', 'blocks'),
];

/**
 * Calls itself for the levels below, at any depth. A text without a translation stays in English,
 * and the action is carried over as it is.
 */
const inArabic = ({ title, badgeText, nodes, ...node }: MenuEntry): MenuEntry => ({
  ...node,
  title: arabicTitles[title] ?? title,
  badgeText: badgeText && (arabicTitles[badgeText] ?? badgeText),
  nodes: nodes?.map(inArabic),
});

/**
 * Anything but exactly 'ar', null included, gives English. The tree is built anew for a call,
 * because its icon addresses come from the desk.
 */
export const menu = (desk: Desk, language: string | null): MenuEntry[] =>
  language === 'ar' ? entries(desk).map(inArabic) : entries(desk);
