/*
 * Collects rows, table cells and small cards under three captions, each block in a few variants
 * side by side. All texts and amounts are fixed, and only the pictures come from the desk. The
 * variants differ by attributes such as `type`, `loading` or an icon, not by block name alone.
 */
import { block, openPage, screen, space } from '../../build';
import type { Page } from '../../page';
import { example } from '../showcase/example';

/**
 * One action for every block here that leads on. The loading row, the 'Help' title and the table
 * cells are given none.
 */
const plovistaAction = openPage('jacket');

/**
 * The amounts are finished strings with Indian digit grouping, as in 1,24,990.00, and the total is
 * not added up from the cells above it. A changed amount therefore has to be formatted and carried
 * over by hand.
 */
export const rows: Page = ({ picture }) => ({
  title: 'Rows and cards',
  attributes: { ...screen, backgroundColor: '#FFFFFF' },
  blocks: [
    example(
      'Rows that lead on',
      block('actionbar', { title: 'My orders', leftIcon: 'package', plovistaAction }),
      block('actionbar', {
        title: 'A jacket with a name that is longer than any line of a phone',
        subTitle: 'Made to measure',
        featureImg: picture('jacket', { width: 60, height: 60 }).url,
        plovistaAction,
      }),
      block('menu-item', { title: 'Saving', loading: true, leftIcon: 'save', drawerItem: true }),
      block('actionbar', { title: 'Help', type: 'title' }),
    ),
    example(
      'A table',
      block('table-cell', { title: 'Subtotal', value: '₹ 24,990.00' }),
      block('table-cell', { title: 'Shipping', subTitle: 'Three to five days', value: 'Free' }),
      block('table-cell', { title: 'Fabric', value: 'Irish linen', type: 'stacked', iconName: 'feather' }),
      block('table-cell', { title: 'Total', value: '₹ 1,24,990.00', type: 'total' }),
    ),
    example(
      'Cards and lines',
      block('block-card', { title: 'What goes with it', accessButton: 'See all', plovistaAction }),
      block('list', { text: 'Horn buttons, sewn by hand', iconName: 'check' }),
      block('layout-icon', { iconName: 'shopping-bag', itemCount: 3, plovistaAction }),
      block('app-image', { uri: picture('shirt').url, alt: 'A shirt' }),
    ),
    space(24),
  ],
});
