/*
 * Builds a strip of three promises side by side, each a small panel with a heading and a line of
 * text, in a row on an ivory ground.
 */
import { palette } from '../../pictures/palette';
import { note, panel, row, subtitle } from '../build';
import type { Page } from '../page';

/**
 * `flex: 1` gives the columns equal widths. In a row 350 wide, the side padding leaves 330, so
 * each gets 110, and 94 for its text after 8 on either side.
 */
const promise = (title: string, text: string) =>
  panel(
    { advancedStyle: { flex: 1 } },
    subtitle(title, {
      fontSize: 14,
      alignment: 'center',
      paddingLeft: 8,
      paddingRight: 8,
      paddingTop: 0,
      paddingBottom: 4,
    }),
    note(text, { fontSize: 12, alignment: 'center', paddingLeft: 8, paddingRight: 8, paddingBottom: 0 }),
  );

/** What the shop promises, below a page that sells something. */
export const shippingNote: Page = () => ({
  title: 'Shipping note',
  blocks: [
    row(
      {
        bgColor: palette.ivory,
        paddingTop: 22,
        paddingBottom: 22,
        paddingLeft: 10,
        paddingRight: 10,
        alignment: 'flex-start',
      },
      promise('Nine days', 'from your order to your door, free of charge'),
      promise('First alteration free', 'in any of our stores, within thirty days'),
      promise('Thirty days', 'to change your mind, no questions asked'),
    ),
  ],
});
