/*
 * Builds a page that shows what stands in for content when it fails, is empty or is still loading.
 * The first examples set these states directly on an error block; the lists reach them through
 * their data sources, by one that is unknown, one with no items and one that does not run. Two
 * links at the end lead to a page and a text that do not exist.
 */
import { textPageId } from '../../shopify/ids';
import { block, link, openPage, paragraph, screen, space } from '../build';
import type { Page } from '../page';
import { example } from './showcase/example';

/**
 * `repeatable` stands before the spread, so a source may override it, and `more` may replace any
 * attribute.
 */
const list = (dataSource: object, more: object = {}) =>
  block('heading', { text: '{{blockItem}}', dataSource: { repeatable: 'Yes', ...dataSource }, ...more });

/**
 * Stays loading because it is not run by default and waits for `pageState.never`, which nothing on
 * this page sets. Setting a key of that name would end the loading examples.
 */
const neverAsked = { source: 'variables', attributes: { runDefault: false, runWhen: 'pageState.never' } };

/**
 * The three loading lists share one source and differ in `loadingLayout` alone.
 */
export const states: Page = () => ({
  title: 'States',
  attributes: screen,
  blocks: [
    example(
      'Something failed',
      block('error-block', { error: { message: 'No answer' }, errorText: 'The workroom does not answer' }),
    ),
    example(
      'There is nothing here',
      block('error-block', { empty: true, emptyText: 'Your wardrobe is empty' }),
    ),
    example(
      'The same, with an icon',
      block('error-block', { empty: true, emptyText: 'No fittings this week', iconName: 'calendar' }),
    ),
    example(
      'Only a message',
      block('error-block', { blank: true, message: 'Pick a size to see what is in stock', iconName: 'tag' }),
    ),
    example(
      'A list whose source nobody knows',
      list(
        { source: 'nobody-knows-it' },
        {
          __plovistaAttributes: {
            errorViewAttribute: { message: 'These products are out for pressing', icon: 'wind' },
          },
        },
      ),
    ),
    example(
      'A list without items',
      list(
        { source: 'demo-nothing', attributes: { mapping: 'root' } },
        { __plovistaAttributes: { emptyViewAttribute: { message: 'Nothing on this rail', icon: 'inbox' } } },
      ),
    ),
    example('A list that is still loading', list(neverAsked, { loadingLayout: 'product-scroller' })),
    example(
      'Other shapes of loading',
      list(neverAsked, { loadingLayout: 'grid' }),
      list(neverAsked, { loadingLayout: 'product-detail' }),
    ),
    paragraph('And a page that does not exist:', { paddingTop: 20 }),
    link('Open it', openPage('no-such-page')),
    link('One with a text that the shop does not have', {
      action: 'OPEN_PAGE',
      params: { id: textPageId('nowhere') },
    }),
    space(24),
  ],
});
