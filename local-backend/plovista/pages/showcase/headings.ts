/*
 * Builds a page that shows one heading text in several dresses. Every example goes through
 * `heading`, which adds the shared text, so the attributes written in an example are just those it
 * demonstrates.
 */
import { palette } from '../../../pictures/palette';
import { block, paragraph, screen, space } from '../../build';
import type { Page } from '../../page';
import { example } from './example';

/**
 * Also the text that the last example copies, so the clipboard gets what the heading shows.
 */
const text = 'Wear it in, not out';
/**
 * The given attributes come after `text` and would win over it.
 */
const heading = (attributes: object) => block('heading', { text, ...attributes });

/**
 * The box rounds two opposite corners, top left and bottom right, and leaves the others square. In
 * the half transparent example the opacity sits in `advancedStyle`, so it fades the text along
 * with the box, which a transparent `bgColor` alone would not do.
 */
export const headings: Page = () => ({
  title: 'Headings',
  attributes: screen,
  blocks: [
    example('Only a text', heading({})),
    example(
      'Large and bold, in the middle',
      heading({ fontSize: 30, bold: true, alignment: 'center', paddingTop: 12, paddingBottom: 12 }),
    ),
    example(
      'Italic, underlined, struck through',
      heading({ italic: true }),
      heading({ underline: true }),
      heading({ lineThrough: true }),
    ),
    example(
      'In a box of its own',
      heading({
        color: palette.paper,
        bgColor: palette.ink,
        paddingTop: 20,
        paddingBottom: 20,
        paddingLeft: 24,
        paddingRight: 24,
        marginLeft: 24,
        marginRight: 24,
        borderTopLeftRadius: 24,
        borderBottomRightRadius: 24,
        borderWidth: 3,
        borderColor: palette.brass,
      }),
    ),
    example(
      'Half transparent, box and all',
      heading({
        bgColor: palette.sand,
        paddingTop: 12,
        paddingBottom: 12,
        paddingLeft: 24,
        advancedStyle: { opacity: 0.5 },
      }),
    ),
    example(
      'Copies its own text when it is tapped',
      heading({
        bold: true,
        underline: true,
        paddingTop: 14,
        paddingBottom: 14,
        paddingLeft: 24,
        plovistaAction: { action: 'COPY_TO_CLIPBOARD', params: { text } },
      }),
    ),
    space(20),
    paragraph('A colon keeps its place: “Fabric: linen”.'),
  ],
});
