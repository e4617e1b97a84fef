/*
 * Builds a page on which one data source feeds the same heading in four layouts: below each other,
 * in two columns, sideways, and once for the whole list.
 */
import { palette } from '../../../pictures/palette';
import { block, note, screen, space } from '../../build';
import type { Page } from '../../page';
import { example } from './example';

/**
 * Shared by all four examples, so that they differ in layout and not in data.
 */
const cloths = { source: 'demo-cloths', repeatable: 'Yes', attributes: { mapping: 'root' } };

const label = {
  text: '{{blockItem.name}}',
  bgColor: palette.ivory,
  paddingTop: 16,
  paddingBottom: 16,
  paddingLeft: 20,
  paddingRight: 20,
  marginBottom: 2,
};

/**
 * With `viewSingle` the template gets the list itself as `blockItem`, so five cloths read “5
 * cloths”. Its `text` has to follow `...label`, or the name template would win.
 */
export const lists: Page = () => ({
  title: 'Lists',
  attributes: screen,
  blocks: [
    example('One heading for each cloth', block('heading', { ...label, dataSource: cloths })),
    example(
      'In two columns',
      block('heading', {
        ...label,
        dataSource: cloths,
        numColumns: 2,
        columnWrapperStyle: { justifyContent: 'space-between' },
      }),
    ),
    example('Sideways', block('heading', { ...label, dataSource: cloths, horizontal: true })),
    example(
      'Once, with all of them',
      block('heading', {
        ...label,
        text: '{{blockItem.length}} cloths',
        dataSource: cloths,
        viewSingle: true,
      }),
    ),
    note('Lists that load page after page are on a page of their own.', { paddingTop: 16 }),
    space(24),
  ],
});
