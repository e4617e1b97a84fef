/*
 * Builds the size guide page from a small table and the shared block builders. The page is a
 * function, so the picture's address is worked out only when a desk is handed in. `sizes` holds
 * the heading row first, and `line` turns each entry into a row of notes.
 */
import { palette } from '../../pictures/palette';
import { banner, note, overline, panel, paragraph, row, screen, space, title } from '../build';
import type { Page } from '../page';

const sizes = [
  ['Size', 'Chest', 'Waist', 'Sleeve'],
  ['38', '96 cm', '84 cm', '62 cm'],
  ['40', '101 cm', '89 cm', '63 cm'],
  ['42', '106 cm', '94 cm', '64 cm'],
  ['44', '111 cm', '99 cm', '65 cm'],
  ['46', '116 cm', '105 cm', '66 cm'],
];

/**
 * Serves as the callback of `sizes.map`, so `index` is the place in the table. Row 0 is
 * transparent and wholly bold; rows 1, 3 and 5 are ivory, with only their first cell bold. Each
 * cell has `flex: 1`, so columns line up as long as every row has the same number of cells.
 */
const line = (cells: string[], index: number) =>
  row(
    { bgColor: index % 2 ? palette.ivory : 'transparent', marginLeft: 24, marginRight: 24 },
    ...cells.map((cell, column) =>
      note(cell, {
        fontSize: 15,
        color: palette.ink,
        bold: index === 0 || column === 0,
        paddingTop: 12,
        paddingBottom: 12,
        paddingLeft: 12,
        paddingRight: 4,
        advancedStyle: { flex: 1 },
      }),
    ),
  );

export const sizeGuide: Page = ({ picture }) => ({
  title: 'Size guide',
  attributes: screen,
  blocks: [
    banner(picture('tools'), 'A tape measure on a paper pattern'),
    panel(
      { paddingTop: 28 },
      overline('SIZE GUIDE'),
      title('Measure a jacket you like'),
      paragraph(
        'Lay it flat, buttoned. Twice the width under the arms is its chest; take the size that comes closest.',
      ),
    ),
    ...sizes.map(line),
    space(16),
    note('Between two sizes? Take the larger one. Taking in is easy, letting out is not.'),
    space(24),
  ],
});
