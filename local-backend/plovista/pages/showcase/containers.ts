/*
 * Builds a page of examples for blocks that hold other blocks: rows, layouts, menus, repeaters,
 * timed blocks and slots. Nearly all are filled with the same small chips, so that what differs
 * between two examples is the container. The timed pair reckons its hours from the moment at which
 * the page is built.
 */
import { palette } from '../../../pictures/palette';
import { block, note, row, screen, space } from '../../build';
import type { Page } from '../../page';
import { example } from './example';

/**
 * The colour is a second, optional argument, so `chip` must not be handed straight to `map`, which
 * would pass the index as `bgColor`.
 */
const chip = (text: string, bgColor = palette.sand) =>
  block('heading', {
    text,
    bgColor,
    paddingTop: 12,
    paddingBottom: 12,
    paddingLeft: 16,
    paddingRight: 16,
    marginLeft: 4,
    marginRight: 4,
    marginTop: 4,
    marginBottom: 4,
  });

/**
 * Three records shared by many examples, and used three times over in the sideways one, which
 * makes nine chips. Treat them as read-only: a change made for one container would show in the
 * others.
 */
const chips = ['Collar', 'Cuff', 'Placket'].map((text) => chip(text));

/**
 * Gives an ISO time in UTC, counted from the server's clock; a negative number lies in the past.
 * At 12:00:00Z, `secondsFromNow(-60)` gives 11:59:00Z and `secondsFromNow(20)` gives 12:00:20Z.
 */
const secondsFromNow = (seconds: number) => new Date(Date.now() + seconds * 1000).toISOString();

/**
 * Has to stay a function, since the times must be worked out anew for each build; as a constant,
 * the twenty seconds would run from the start of the server. The first timed chip ends where the
 * second begins, at 20 seconds, and the second lasts until 86,400 seconds, a day after the build.
 */
export const containers: Page = () => ({
  title: 'Containers',
  attributes: screen,
  blocks: [
    example('A row', row({}, ...chips)),
    example(
      'A row that spreads its blocks',
      row({ justify: 'space-between', bgColor: palette.ivory, paddingLeft: 20, paddingRight: 20 }, ...chips),
    ),
    example(
      'A row whose own style stacks them',
      row({ advancedStyle: { flexDirection: 'column' } }, ...chips),
    ),
    example(
      'Side by side, and further than the screen',
      block(
        'layout-block',
        { displayType: { type: 'horizontal', attributes: { horizontalStyles: { paddingLeft: 20 } } } },
        [...chips, ...chips, ...chips],
      ),
    ),
    example(
      'Stacked in two columns',
      block('layout-block', { displayType: { type: 'stacked', attributes: { numColumns: 2 } } }, [
        ...chips,
        chip('Yoke'),
      ]),
    ),
    example('A menu', block('menu', {}, chips)),
    example(
      'Repeated for each element of a list, in two columns',
      block(
        'repeat-item',
        {
          data: [{ size: 38 }, { size: 40 }, { size: 42 }, { size: 44 }],
          numColumns: 2,
          itemStyle: { flex: 1 },
        },
        [chip('Size {{blockItem.size}}')],
      ),
    ),
    example(
      'Repeated sideways',
      block(
        'repeat-item',
        { data: ['Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday'], horizontal: true },
        [chip('{{blockItem}}', palette.ivory)],
      ),
    ),
    example(
      'For twenty seconds after this page was loaded',
      block(
        'schedule-block',
        { startTime: secondsFromNow(-60), endTime: secondsFromNow(20), refreshRequired: true },
        [chip('The iron is still warm', '#E3B9A6')],
      ),
      block(
        'schedule-block',
        { startTime: secondsFromNow(20), endTime: secondsFromNow(86_400), refreshRequired: true },
        [chip('The iron has cooled down', palette.mist)],
      ),
    ),
    example(
      'Places that plug-ins may fill; nobody fills these',
      block('slot', {}),
      block('slot-block', { key: 'demo' }),
    ),
    example(
      'The navigation menu, as its menu block gets it',
      block('core-menu', { menuBlock: 'plovista/sample-core-menu' }),
    ),
    example(
      'A menu item that shows page authors its attributes',
      block('sample-core-menu', { title: 'Shirts' }),
    ),
    note('The menu comes with the shop’s data.', { paddingTop: 12 }),
    space(24),
  ],
});
