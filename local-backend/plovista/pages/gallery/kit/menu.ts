/*
 * Builds a page with a nested menu, made of ordinary blocks, and two web views that are given
 * their HTML as text. The menu's tree comes from nested calls of two helpers, one for any entry
 * and one for an entry that opens a page.
 */
import type { BlockRecord, UnknownRecord } from '@plovista/core/types';
import { block, openPage, screen, space } from '../../../build';
import type { Page } from '../../../page';
import { example } from '../../showcase/example';
import { kitBlock } from './kitBlock';

/**
 * `attributes` is spread after the title, so a `title` in it would win. What is passed as `below`
 * becomes the entry's inner blocks, which is how 'Shirts' holds 'By cloth', and that in turn two
 * pages.
 */
const entry = (title: string, attributes: UnknownRecord = {}, below: BlockRecord[] = []) =>
  block('menu-item', { title, ...attributes }, below);

/**
 * A leaf of the menu: it passes nothing for `below`.
 */
const page = (title: string, pageId: string) => entry(title, { plovistaAction: openPage(pageId) });

/**
 * The quotes are nested with care: the handler stands in double quotes, so the script inside it
 * keeps to single ones.
 */
const html = `
  <body style="font: 16px sans-serif; color: #1b1b1b">
    <p>A page that asks the app to do something.</p>
    <button onclick="plovista.plovistaAction('SHOW_MESSAGE', { title: 'The app has said it' })">Say it</button>
  </body>`;

/** The older kit's menu of blocks, and its web pages. */
export const kitMenu: Page = ({ picture }) => ({
  title: 'Menu and web pages',
  attributes: { ...screen, backgroundColor: '#FFFFFF' },
  blocks: [
    block('sub-menu', {}, [
      entry('Wardrobe', { type: 'title' }),
      entry('Shirts', { featureImg: picture('shirt', { width: 60, height: 60 }).url }, [
        entry('By cloth', { subTitle: 'Linen, cotton and wool' }, [
          page('The cloth', 'cloth'),
          page('A cloth with a name that is longer than any line of a phone', 'cloth'),
        ]),
        page('Sizes', 'size-guide'),
      ]),
      page('The jacket', 'jacket'),
      entry('Help', { leftIcon: 'help-circle', expandable: true }, [
        page('Visit us', 'visit'),
        entry('Still loading', { loading: true }),
      ]),
    ]),
    example('A page in a box', kitBlock('KitWebView', { source: 'html', html, height: '160' })),
    example(
      'A page as high as what it holds',
      kitBlock('KitWebView', { source: 'html', html: '<p>Line by line.</p>'.repeat(6), autoHeight: true }),
    ),
    space(24),
  ],
});
