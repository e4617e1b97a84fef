/*
 * Demonstrates blocks that contain other blocks: accordions, tabs, columns, a plain box and
 * buttons in a sticky footer. Containers that need a page to themselves are built by two page
 * factories and exported as a record keyed by page id. The main page reaches them through links
 * that repeat those ids, so a key and its link have to change together.
 */
import { block, link, openPage, screen, space } from '../../build';
import type { Page } from '../../page';
import { example } from '../showcase/example';

/**
 * The content may hold a template. In the tabs made from `customData` one such block serves three
 * entries: where `size` is '38' it reads 'Size 38 is on the shelf'.
 */
const text = (content: string) => block('text', { content, style: { padding: 12 } });
/**
 * A tab is an ordinary row whose `title` names it, with a single text inside. Further attributes
 * come after the title, so they can add an icon, as for 'Shirts', or replace the title itself.
 */
const tab = (title: string, content: string, attributes: object = {}) =>
  block('row', { title, ...attributes }, [text(content)]);
/**
 * `block` is called with an empty name and the result's `name` is then overwritten, so the spread
 * has to come first. The surrounding 'core/columns' block is put together in the same way, with
 * three of these as its inner blocks.
 */
const column = (content: string) => ({ ...block('', {}, [text(content)]), name: 'core/column' });

/** What holds other blocks. */
export const structure: Page = ({ picture }) => ({
  title: 'Structure',
  attributes: { ...screen, backgroundColor: '#FFFFFF' },
  blocks: [
    block('accordion', { title: 'Delivery', data: 'Three to five days, wherever you are.' }),
    block('accordion', {
      title: 'Fabric and care, and what else there is to know of linen',
      data: '<b>Irish linen.</b> Wash it cold.',
      type: 'html',
      initiallyExpanded: true,
      icons: ['chevron-down', 'chevron-up'],
    }),
    block('accordion', { title: 'Still loading', loading: true }, [text('A block in an accordion')]),
    block('basic-tabs', { title: 'Tabs' }, [
      tab('Shirts', 'All about shirts', { leftIcon: { url: picture('shirt').url } }),
      tab('', 'A tab without a name'),
      tab('Trousers and shorts', 'All about trousers'),
    ]),
    block(
      'basic-tabs',
      {
        title: 'The same block for each entry of a list',
        customData: [{ size: '38' }, { size: '40' }, { size: '42' }],
        customDataTabTitle: 'size',
        ___excludeParsing: ['customData'],
      },
      [text('Size {{blockItem.size}} is on the shelf')],
    ),
    example('Columns', {
      ...block('', {}, [column('The first'), column('The second, with more to say'), column('The third')]),
      name: 'core/columns',
    }),
    example(
      'Blocks in a box of their own',
      block('blocksView', { renderType: 'normal', contentContainerStyle: { backgroundColor: '#F5F5F5' } }, [
        text('One'),
        text('Two'),
      ]),
    ),
    link('Pages in tabs', openPage('gallery-page-tabs')),
    link('Pages in tabs that look like buttons', openPage('gallery-button-tabs')),
    link('The welcome', openPage('gallery-onboarding')),
    link('Basic details', openPage('gallery-basic-details')),
    link('The splash', openPage('gallery-splash')),
    space(120),
  ],
  stickyFooter: {
    blocks: [
      block('floating-button', {
        type: 'iconButton',
        iconName: 'heart',
        visibilityStatus: true,
        plovistaAction: { action: 'OPEN_WISHLIST', title: 'Saved for later' },
      }),
      block('floating-button', {
        iconName: 'filter',
        label: 'Filters',
        visibilityStatus: true,
        plovistaAction: { action: 'SHOW_MESSAGE', params: { title: 'Nothing to filter' } },
      }),
    ],
  },
});

/**
 * Returns a page, not blocks: the attributes are fixed when the record below is made, and the
 * blocks are built on each call. Both tab pages hold the same three pages and differ only in
 * `buttonTab`. Each pair is a page id followed by the label of its tab, so swapping the two would
 * ask for a page called 'Cloth'.
 */
const pageTabs =
  (attributes: object): Page =>
  () => ({
    title: 'Pages in tabs',
    attributes: { ...screen, backgroundColor: '#FFFFFF' },
    blocks: [
      block(
        'tab-block',
        { ...attributes },
        [
          ['visit', 'The shop'],
          ['cloth', 'Cloth'],
          ['size-guide', 'Sizes'],
        ].map(([pageId, label]) => block('in-app-page', { pageId, label })),
      ),
    ],
  });

/** Blocks that fill a page of their own. */
const whole =
  (name: string, attributes: object): Page =>
  () => ({
    title: '',
    attributes: { ...screen, backgroundColor: '#FFFFFF' },
    blocks: [block(name, { ...attributes })],
  });

/**
 * Each key is the id that one of the five links on the structure page opens. A page added here
 * also needs a link there to be reachable from it.
 */
export const wholePages: Record<string, Page> = {
  'gallery-page-tabs': pageTabs({}),
  'gallery-button-tabs': pageTabs({ buttonTab: true }),
  'gallery-onboarding': whole('onboarding', {
    text: 'Made to be worn for years, not seasons',
    roundedButton: true,
    skipAction: { action: 'GO_BACK' },
    plovistaAction: { action: 'OPEN_LOGIN_PAGE' },
  }),
  'gallery-basic-details': whole('basic-details', { plovistaAction: { action: 'GO_BACK' } }),
  'gallery-splash': whole('splashScreen', {}),
};
